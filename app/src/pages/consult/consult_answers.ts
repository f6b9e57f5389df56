// What a home owner answers in the consultation form, and where such answers come from.
import { TableConsult } from '../../cache/tables';
import { callSlots, type DecorationItem } from '../../models/decoration_data';
import type { HomeIds } from '../../platform_settings/home_choices';

/** All but the home itself: see `HomeChoices`. */
export type ConsultAnswers = {
  /** In 坪. */
  size: string;
  /** In 萬. */
  budget: string;
  /**
   * As typed, spaces included. They are taken out when the name is checked and sent.
   */
  name: string;
  /**
   * Checked as a Taiwanese mobile number before anything is sent.
   */
  phone: string;
  /** "2025年3月" */
  planTime: string;
  /** Places of `callSlots`, from 1, in their order. */
  callTimes: number[];
  /**
   * Optional, so no check stops at it.
   */
  remark: string;
};

/**
 * Makes a new object with its own `callTimes` at each call, so that no two forms share one.
 */
export const noAnswers = (): ConsultAnswers => ({
  size: '',
  budget: '',
  name: '',
  phone: '',
  planTime: '',
  callTimes: [],
  remark: '',
});

/**
 * Columns without a value become empty strings. A `call_time` of "1,3" gives [1, 3], while an
 * empty one gives the number 0, for which there is no slot, and so an empty list.
 */
export const answersOfRow = (row: TableConsult): ConsultAnswers & HomeIds => ({
  size: row.size ?? '',
  budget: row.budget_num ?? '',
  name: row.sender_name ?? '',
  phone: row.sender_contact ?? '',
  planTime: shownMonth(row.plat_time ?? ''),
  callTimes: (row.call_time ?? '')
    .split(',')
    .map(Number)
    .filter((slot) => callSlots[slot - 1]),
  remark: row.content ?? '',
  region: row.region_item ?? '',
  room: row.room_item ?? '',
  hall: row.hall_item ?? '',
  bath: row.bath_item ?? '',
  kind: row.kind_item ?? '',
});

/**
 * The way back from `answersOfRow`: the month returns to "2025-03" and the times [1, 3] to "1,3".
 */
export const rowOfAnswers = (answers: ConsultAnswers, home: HomeIds): TableConsult =>
  new TableConsult({
    region_item: home.region,
    room_item: home.room,
    hall_item: home.hall,
    bath_item: home.bath,
    kind_item: home.kind,
    size: answers.size,
    budget_num: answers.budget,
    sender_name: answers.name,
    sender_contact: answers.phone,
    plat_time: sentMonth(answers.planTime),
    call_time: answers.callTimes.join(),
    content: answers.remark.trim(),
  });

/**
 * Gives no ids for the home, as those can't be told without the platform's lists. A size or budget
 * of 0 counts as not answered, and each slot found in `callTimeCn` becomes its place plus 1.
 */
export const answersOfProfile = (item: DecorationItem): ConsultAnswers => ({
  size: item.size ? `${item.size}` : '',
  budget: item.budgetValue ? `${item.budgetValue}` : '',
  name: item.nickname,
  phone: item.contact,
  planTime: shownMonth(item.planTime),
  callTimes: callSlots.flatMap((slot, place) => (item.callTimeCn.includes(slot) ? place + 1 : [])),
  remark: item.detail,
});

/** "2025-03" becomes "2025年03月". */
const shownMonth = (month: string) => month.replace(/^(\d{4})-(\d\d)$/, '$1年$2月');

/** "2025年3月" and "2025年03月" become "2025-03". */
export function sentMonth(shown: string): string {
  // "2025年3月" splits into 2025 and 3, and the month is padded to 03. An empty text has no numbers
  // and stays empty.
  const [year, month] = shown.match(/\d+/g) ?? [];
  return month ? `${year}-${month.padStart(2, '0')}` : '';
}
