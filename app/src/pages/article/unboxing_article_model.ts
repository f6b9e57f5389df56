/*
 * Describes how an article about a finished home is read from the server's JSON, with its company,
 * house, cover, jump target and ready-made log events as nested models.
 */
import { from, int, Model, many, one, shared, text } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';
import { CompanyModel } from '../../models/company_model';
import { ESEventModel } from '../../models/es_event_model';
import { HouseInfo } from '../../models/house_info_model';
import { ImageModel } from '../../models/image_model';

/** An owner's account of a finished home, as lists show it. */
export class UnboxingArticleModel extends Model({
  id: int,
  name: text,
  firstSentence: from('first_sentence', text),
  collectCount: shared('article', from('collect_count', text)),
  company: one(CompanyModel),
  houseInfo: from('house_info', one(HouseInfo)),
  coverImg: from('cover_img', one(ImageModel)),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  exposure: from('events.exposure', one(ESEventModel)),
  click: from('events.click', one(ESEventModel)),
}) {
  /**
   * Empty values are dropped, so a home with only size and region known gives two labels, in that
   * order, and one with nothing known gives an empty list.
   */
  get labels(): string[] {
    const { kindCn, roomCn, sizeCn, typeCn, regionCn } = this.houseInfo;
    return [kindCn, roomCn, sizeCn, typeCn, regionCn].filter(Boolean);
  }
}

export class UnboxingArticleList extends Model({ data: many(UnboxingArticleModel) }) {}
