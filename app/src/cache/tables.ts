// Forms that haven't been sent, and what the category tab knows already.
import { BaseTableModel, STInt, STText, secretText } from '@atrio/cache';
import { from, int, Model, text, texts } from '@atrio/network';

/** The table holds a single row. */
const onlyId = { ...STInt, defaultValue: 1 };

/**
 * The saved consultation form. Nobody fills `stage_item`, `style_item`, `space_item`, `budget_item` and
 * `phone_transfer`: they belong to the table as it is on people's phones.
 */
export class TableConsult extends BaseTableModel('TableConsult', {
  id: onlyId,
  sender_name: secretText,
  sender_contact: secretText,
  content: STText,
  size: STText,
  region_item: STText,
  room_item: STText,
  hall_item: STText,
  bath_item: STText,
  kind_item: STText,
  stage_item: STText,
  style_item: STText,
  space_item: STText,
  budget_item: STText,
  budget_num: STText,
  phone_transfer: STText,
  plat_time: STText,
  call_time: STText,
}) {
  /** The form as the server remembers it. */
  static fromJson(json: unknown): TableConsult {
    const { call_time, ...sent } = new SentConsult(json);
    return new TableConsult({ ...sent, call_time: call_time.join() });
  }
}

class SentConsult extends Model({
  id: from('message_id', int),
  sender_name: text,
  sender_contact: text,
  content: text,
  size: text,
  region_item: from('region_id', text),
  room_item: from('house_type.room', text),
  hall_item: from('house_type.hall', text),
  bath_item: from('house_type.bathroom', text),
  kind_item: from('kind', text),
  budget_num: from('budget', text),
  plat_time: from('plan_time', text),
  call_time: texts,
}) {}

/** What was last asked for in a quotation form. */
export class TableQuotation extends BaseTableModel('TableQuotation', {
  id: onlyId,
  region_item: STText,
  size: STText,
  phone: secretText,
  kind: STInt,
}) {}

export class TableCategoryMenu extends BaseTableModel('TableCategoryMenu', {
  parent_id: STInt,
  id: STInt,
  name: STText,
  highlight: STInt,
}) {}

export class TableCategoryBanner extends BaseTableModel('TableCategoryBanner', {
  id: STInt,
  title: STText,
  image: STText,
  page_type: STInt,
  page_id: STText,
  jump_url: STText,
}) {}

/** Categories that the user has opened, the latest last. */
export class TableCategoryHistory extends BaseTableModel('TableCategoryHistory', {
  id: STInt,
  name: STText,
  highlight: STInt,
}) {}
