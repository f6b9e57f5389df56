import { from, int, loose, Model, maybe, one, text } from '@atrio/network';
import { AppJumpModel } from './app_jump_model';

/** The film of a banner: "link" for an address at YouTube, "local" for a file. */
export class BannerVideoModel extends Model({ url: text, from: text }, loose) {}

/** A banner: a picture that leads somewhere. Each position of the app has its own. */
export class ItemBannerModel extends Model(
  {
    id: int,
    title: text,
    text,
    type: text,
    cover: from('cover_img', text),
    image: from('image.url', text),
    smallImgUrl: from('small_img_url', text),
    verticalImgUrl: from('vertical_img_url', text),
    appJumpModel: from('open_app_params', one(AppJumpModel)),
    video: maybe(BannerVideoModel),
  },
  loose,
) {
  /** Address of the picture; advertisements carry theirs in another place. */
  get coverImg(): string {
    return this.type === 'ad_banner' ? this.image : this.cover;
  }
}
