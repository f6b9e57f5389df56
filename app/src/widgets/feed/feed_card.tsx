/*
 * Chooses a card component by the type of an entry and passes the common props on. Most cards
 * report a tap with the model, but a survey reports a score and a keyword card the keyword with
 * its index, so those two get handlers of their own in place of `onTap`.
 */
import type { ReactNode } from 'react';
import type { ItemSourcePage, ItemWorkModel } from '../../models/item_work_model';
import type { SearchKeywordItem } from '../../models/search_keyword_item';
import { ItemArticle } from './item_article';
import { ItemCompanyFlow } from './item_company_flow';
import { ItemFind } from './item_find';
import { ItemImage } from './item_image';
import { ItemSurvey } from './item_survey';
import { ItemVideo } from './item_video';
import { ItemWork } from './item_work';

type FeedCardProps = {
  /**
   * The place in the list; `ItemVideo` picks its background colour by it.
   */
  index: number;
  model: ItemWorkModel;
  keyword?: string;
  sourcePage: ItemSourcePage;
  onTap: (model: ItemWorkModel) => void;
  onNotInterest?: (model: ItemWorkModel) => void;
  onSurveyTap?: (model: ItemWorkModel, score: number) => void;
  onKeywordTap?: (keyword: SearchKeywordItem, index: number) => void;
};

/** The card that an entry's `type` asks for; nothing for an unknown type, or one that only its page can show. */
export function FeedCard({
  onSurveyTap = () => {},
  onKeywordTap = () => {},
  onNotInterest,
  ...props
}: FeedCardProps): ReactNode {
  switch (props.model.type) {
    case 'work':
      // `onNotInterest` is kept out of `props`, so that no card but this one receives it.
      return <ItemWork {...props} onNotInterest={onNotInterest} />;
    case 'image':
      return <ItemImage {...props} />;
    case 'article':
      return <ItemArticle {...props} />;
    case 'video':
      return <ItemVideo {...props} />;
    case 'company':
      return <ItemCompanyFlow {...props} />;
    // `onTap` must come after the spread to replace the one in `props`, here and for the keywords
    // below.
    case 'survey':
      return <ItemSurvey {...props} onTap={onSurveyTap} />;
    case 'recommend_keyword':
      return <ItemFind {...props} onTap={onKeywordTap} />;
    default:
      return null;
  }
}
