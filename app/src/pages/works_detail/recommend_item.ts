/*
 * Describes a recommended work as the platform sends it: most fields are read from snake_case
 * names, some by a dotted path out of nested objects, and the click event that comes with the item
 * is what the page sends back when the item is opened.
 */
import { double, flag, from, int, Model, one, text } from '@atrio/network';
import { CompanyModel } from '../../models/company_model';
import { ESEventModel } from '../../models/es_event_model';
import { hashLine } from '../../models/work_model';

/** A work like the one on the page. */
export class RecommendItem extends Model({
  id: int,
  name: text,
  styleCn: from('style_cn', text),
  sizeCn: from('size_cn', text),
  budgetCn: from('budget_cn', text),
  viewCount: from('view_count', text),
  isVr: from('is_vr', flag),
  coverUrl: from('cover_img.url', text),
  /** Width by height; 0 when the platform doesn't know. */
  coverRatio: from('cover_img.aspect_ratio', double),
  company: one(CompanyModel),
  exposure: from('events.exposure', one(ESEventModel)),
  click: from('events.click', one(ESEventModel)),
}) {
  get labelStr(): string {
    return hashLine([this.styleCn, this.sizeCn, this.budgetCn]);
  }
}
