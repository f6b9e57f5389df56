/*
 * Describes one work as the list receives it, mapping the platform's field names to those used
 * here, and builds its label from four of them.
 */
import { from, int, Model, one, text } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';
import { CompanyModel } from '../../models/company_model';
import { ImageModel } from '../../models/image_model';

/** A work of an aggregation page: `strategyName` tells statistics which selection it was found in. */
export class AggregationItemModel extends Model({
  id: int,
  name: text,
  styleCn: from('style_cn', text),
  sizeCn: from('size_cn', text),
  regionCn: from('region_cn', text),
  patternCn: from('pattern_cn', text),
  strategyName: from('strategy_name', text),
  coverImg: from('cover_img', one(ImageModel)),
  company: one(CompanyModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {
  /**
   * Empty parts drop out with their separators: region 'A' and size 'B' alone give 'A | B', and no
   * part at all gives ''.
   */
  get labelText(): string {
    return [this.regionCn, this.styleCn, this.sizeCn, this.patternCn].filter(Boolean).join(' | ');
  }
}
