import { from, int, Model, one, shared, text } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';
import { words } from '../../models/company_details_model';
import { ArticleWorkModel } from '../../models/work_model';

/** A home owner's article about the work of a company, in that company's list. */
export class UnboxDataItemModel extends Model({
  id: int,
  title: text,
  collectCount: shared('article', from('collect_count', int)),
  /** What the owner says about the company. */
  abstract: text,
  publishTime: from('publish_time', text),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  author: text,
  images: words,
  authorAvatar: from('author_avatar', text),
  work: one(ArticleWorkModel),
}) {}
