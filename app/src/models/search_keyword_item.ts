import { from, int, loose, Model, one, text } from '@atrio/network';
import { AppJumpModel } from './app_jump_model';

/** The company that a keyword names, when it names one. */
class SearchKeywordInfo extends Model(
  {
    userId: from('user_id', int),
    styleCn: from('style_cn', text),
    costCn: from('cost_cn', text),
    constructionRegionCn: from('construction_region_cn', text),
    appJumpModel: from('open_app_params', one(AppJumpModel)),
  },
  loose,
) {}

/** A keyword that the platform suggests. */
export class SearchKeywordItem extends Model(
  {
    id: int,
    type: text,
    word: text,
    info: one(SearchKeywordInfo),
  },
  loose,
) {}
