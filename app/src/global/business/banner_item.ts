import { from, int, Model, one, text } from '@atrio/network';
import { AppJumpModel } from '../../common/jump/app_jump_model';

/** A banner: a picture that leads somewhere. */
export class BannerItem extends Model({
  id: int,
  title: text,
  text,
  type: text,
  cover: from('cover_img', text),
  image: from('image.url', text),
  smallImgUrl: from('small_img_url', text),
  verticalImgUrl: from('vertical_img_url', text),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {
  /** Address of the picture; advertisements carry theirs in another place. */
  get coverImg(): string {
    return this.type === 'ad_banner' ? this.image : this.cover;
  }
}
