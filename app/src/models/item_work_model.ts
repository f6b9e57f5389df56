import {
  from,
  int,
  type JsonMap,
  loose,
  Model,
  many,
  one,
  shared,
  strict,
  text,
  texts,
} from '@atrio/network';
import { observable } from 'mobx';
import { AppJumpModel } from './app_jump_model';
import { ESEventModel } from './es_event_model';
import { waterfallRatio } from './image_model';
import { SearchKeywordItem } from './search_keyword_item';

/** The page that shows a card, for cards that look different from page to page. */
export type ItemSourcePage = 'none' | 'home' | 'search' | 'find_style';

class ItemCoverImgModel extends Model(
  {
    id: int,
    url: text,
    aspectRatio: from('aspect_ratio', waterfallRatio),
  },
  loose,
) {}

/** The company named on a card. */
class ItemInlineCompanyModel extends Model(
  {
    id: int,
    name: text,
    logoUrl: from('logo_url', text),
    appJumpModel: from('open_app_params', one(AppJumpModel)),
  },
  loose,
) {}

/** A row of a ranking card. */
export class ItemRankingTopTenCompanyModel extends Model(
  { id: int, name: text, logoUrl: from('logo_url', text) },
  loose,
) {}

/** The feeds call a picture by its long name. */
const kindOfCard = ({ type }: JsonMap) => (type === 'image' ? 'img' : strict.text(type));

/**
 * An entry of the home feed, the find-style page or the search results. Its `type` says which card shows it;
 * each uses a few of the fields.
 */
export class ItemWorkModel extends Model(
  {
    id: int,
    type: text,
    name: text,
    /** The question of a survey. */
    title: text,
    /** The style of a work; a company has `styles`. */
    styleCn: from('style_cn', text),
    styles: from('style_cn', texts),
    sizeCn: from('size_cn', text),
    regionCn: from('region_cn', text),
    sectionCn: from('section_cn', text),
    patternCn: from('pattern_cn', text),
    roomCn: from('room_cn', text),
    budgetCn: from('budget_cn', text),
    collectCount: shared(kindOfCard, from('collect_count', text)),
    articleType: from('article_type', text),
    url: text,
    logoUrl: from('logo_url', text),
    backgroundUrl: from('background_url', text),
    coverImg: from('cover_img', one(ItemCoverImgModel)),
    company: one(ItemInlineCompanyModel),
    /** Suggested keywords. */
    words: many(SearchKeywordItem),
    /** Rows of a ranking card. */
    companies: from('data', many(ItemRankingTopTenCompanyModel)),
    appJumpModel: from('open_app_params', one(AppJumpModel)),
    click: from('event.click', one(ESEventModel)),
    exposure: from('event.exposure', one(ESEventModel)),
  },
  loose,
) {
  /** Its card asks why the user isn't interested. */
  @observable accessor showNotInterest = false;
}
