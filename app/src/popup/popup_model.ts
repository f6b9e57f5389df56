import { flag, from, int, Model, many, one, text, texts } from '@atrio/network';
import { AppJumpModel } from '../models/app_jump_model';
import { ESEventModel } from '../models/es_event_model';

class PopupButtonModel extends Model({
  text,
  /** "cancel" closes; anything else follows the popup's link. */
  type: text,
}) {}

/** One of the platform's popups. */
export class PopupItemModel extends Model({
  id: int,
  title: text,
  img_url: text,
  content: text,
  closed_way: texts,
  /** 1 draws a close button; other values but 0 do so only beside texts. */
  is_closed: int,
  /** Where a tap on its picture or its button leads. */
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  button: many(PopupButtonModel),
  /** The page it belongs to, by the number in that page's record. */
  location: int,
  /** How often it appears: see `PopupRules`. */
  appear_rule: int,
  /** "image", "component" (texts with a picture), "form" or texts alone. */
  component: text,
  content_type: text,
  delay_seconds: int,
  click: from('events.click', one(ESEventModel)),
  exposure: from('events.exposure', one(ESEventModel)),
}) {
  get isQuotation() {
    return this.component === 'form' && this.content_type === 'valuation';
  }

  /** A tap beside it closes it. */
  get isDismissible() {
    return this.closed_way.some((way) => way.includes('blank'));
  }
}

/** Asks to install a newer version. The platform alone decides whom it asks. */
export class UpgradePopupModel extends Model({
  /** 0 when there is nothing to ask. */
  id: int,
  title: text,
  content: text,
  /** 1 lets the user put it off. */
  is_show_close_button: int,
  is_remind_upgrade: flag,
}) {}
