import { from, int, Model, one, text } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';
import { CompanyListItemModel } from '../../models/company_list_item_model';
import { ImageModel } from '../../models/image_model';

/** A label, and how much of each kind carries it. */
export class CategoryDetail extends Model({
  name: text,
  shareUrl: from('meta.share_url', text),
  workTotal: from('meta.total.work_total', int),
  companyTotal: from('meta.total.company_total', int),
  articleTotal: from('meta.total.article_total', int),
  videoTotal: from('meta.total.video_total', int),
}) {}

/** An article, work, video or topic that carries a label. */
export class CategoryItem extends Model({
  id: int,
  title: text,
  viewCount: from('view_count', text),
  watchCount: from('watch_count', text),
  image: one(ImageModel),
  company: one(CompanyListItemModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {
  get viewsCount(): string {
    return this.viewCount || this.watchCount;
  }
}
