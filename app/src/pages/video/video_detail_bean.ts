import { flag, from, int, live, Model, many, one, shared, text, texts } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';
import { ArticleModel } from '../../models/article_model';
import { CompanyModel } from '../../models/company_model';
import { ESEventModel } from '../../models/es_event_model';
import { ImageModel } from '../../models/image_model';
import { OldWorkModel } from '../../models/work_model';

/** A video with all that belongs to it. */
export class VideoBean extends Model({
  id: text,
  /** Its id at the video platform; without one it plays on the page of its `link`. */
  youtubeVideoId: from('video_id', text),
  title: text,
  intro: text,
  link: text,
  labels: from('label_arr', texts),
  watchCount: from('watch_count', text),
  commentCount: live(from('comment_count', int)),
  isFavor: shared('video', flag),
  favorCount: shared('video', from('favor_count', int)),
  isCollect: shared('video', from('is_collect', flag)),
  collectCount: shared('video', from('collect_count', int)),
  shareUrl: from('share_app_url', text),
  createdAt: from('created_at', text),
  company: one(CompanyModel),
  /** The home that it shows, and what was written about it; without an id there is none. */
  work: one(OldWorkModel),
  article: one(ArticleModel),
}) {
  get labelStr(): string {
    return this.labels.length ? `# ${this.labels.join(' ')}` : '';
  }

  /** For the statistics, which want a comma after each. */
  get labelStrs(): string {
    return this.labels.map((label) => `${label},`).join('');
  }
}

export class VideoRecommendItem extends Model({
  id: int,
  title: text,
  image: one(ImageModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  exposure: from('event.exposure', one(ESEventModel)),
  click: from('event.click', one(ESEventModel)),
}) {}

export class VideoRecommendList extends Model({ data: many(VideoRecommendItem) }) {}
