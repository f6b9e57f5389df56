import { from, int, Model, one, text, texts } from '@atrio/network';
import { AppJumpModel } from './app_jump_model';
import { ImageModel } from './image_model';

/** An entry of a company's own video list. */
export class CompanyVideoModel extends Model({
  id: int,
  /** The item's kind, as the server gives it. */
  type: text,
  labels: from('label_arr', texts),
  title: text,
  watchCount: from('watch_count', int),
  collectCount: from('collect_count', int),
  favorCount: from('favor_count', int),
  link: text,
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  youtubeChannel: from('youtube_channel', text),
  youtubeChannelType: from('youtube_channel_type', text),
  coverImg: from('cover_img', one(ImageModel)),
}) {}
