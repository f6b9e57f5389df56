import { flag, from, int, Model, one, shared, strict, text, toMap } from '@atrio/network';
import { observable } from 'mobx';
import { ESEventModel } from './es_event_model';
import { waterfallRatio } from './image_model';
import { ItemCompanyModel } from './item_company_model';
import { WorksDetailItem } from './works_detail_item';

/** A picture of the picture list, a search, a board or a history, with the whole work that it belongs to. */
export class ImageDetailModel extends Model({
  id: int,
  url: text,
  /** The large picture, to be looked at and to be saved. */
  watermarkUrl: from('watermark_url', text),
  shareUrl: from('share_url', text),
  aspectRatio: from('aspect_ratio', waterfallRatio),
  /** Its own width by height, which boards show. */
  ownRatio: ({ aspect_ratio }) => strict.double(aspect_ratio) || 1,
  styleCn: from('style_cn', text),
  spaceCn: from('space_cn', text),
  colorScheme: from('color_scheme', text),
  /** Kept in a board; some replies name it `isCollect`. */
  isCollect: shared('img', from('is_collect', flag)),
  company: one(ItemCompanyModel),
  work: one(WorksDetailItem),
  click: from('events.click', one(ESEventModel)),
  exposure: from('events.exposure', one(ESEventModel)),
}) {
  /** Picked, in lists from which pictures are chosen. */
  @observable accessor selected = false;

  constructor(json?: unknown) {
    super(withCollectMark(json));
  }

  /** What it shows, in one word after the other. */
  get label(): string {
    return this.spaceCn + this.styleCn + this.colorScheme;
  }
}

const withCollectMark = (json: unknown) => {
  const { isCollect, ...picture } = toMap(json);
  return { is_collect: isCollect, ...picture };
};

/** Where a list of pictures came from, which says how it goes on. */
export type PictureSource = 'pics' | 'search' | 'album' | 'history' | 'inspiration' | 'appJump' | 'homePage';
