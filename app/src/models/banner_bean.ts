import { from, int, Model, many, one, text } from '@atrio/network';
import { AppJumpModel } from './app_jump_model';

/** A banner that the editors put over a list. */
export class BannerBean extends Model({
  id: int,
  title: text,
  imgUrl: from('img_url', text),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {}

export class BannerListBean extends Model({ data: many(BannerBean) }) {}
