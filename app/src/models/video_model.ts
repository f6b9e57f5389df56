import { from, type JsonMap, Model, one, shared, text, texts, toMap } from '@atrio/network';
import { observable } from 'mobx';
import { AppJumpModel } from './app_jump_model';
import { CompanyModel } from './company_model';
import { ImageModel } from './image_model';

export class VideoModel extends Model({
  id: text,
  title: text,
  labels: from('label_arr', texts),
  favorCount: shared('video', from('favor_count', text)),
  collectCount: shared('video', from('collect_count', text)),
  watchCount: from('watch_count', text),
  image: ({ image, cover_img }) => new ImageModel(image ?? cover_img),
  company: one(CompanyModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {
  /** Picked, in lists from which videos are chosen. */
  @observable accessor selected = false;

  /** Reads a video that comes wrapped: its picture and target stand outside of its `content`. */
  static fromContent({ content, image, cover_img, open_app_params }: JsonMap): VideoModel {
    return new VideoModel({ ...toMap(content), image, cover_img, open_app_params });
  }
}
