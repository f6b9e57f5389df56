/*
 * Takes the first step of a quotation request and tells how many people have asked today. Accepted
 * phone numbers go into a set kept per run, and the second endpoint adds that set's size to a
 * fixed start.
 */
import { isMobile } from '../accounts/accounts';
import { refuse } from '../core/api_error';
import { get, post } from '../core/endpoint';
import { perRun } from '../core/run';

/** Those who had asked today before the platform started. */
const earlier = 36;

/** The owners who have asked since, by their phone number. */
const askers = perRun(() => new Set<string>());

export const quotationEndpoints = [
  post('hyperf/clues/quoted_price/first_step', ({ run, fields, origin }) => {
    const contact = fields.text('sender_contact');
    const size = fields.int('size');
    if (!isMobile(contact)) refuse('請輸入正確的行動電話');
    if (size < 1) refuse('請填寫房屋坪數');
    if (!fields.flag('accepted')) refuse('請先同意服務條款');
    // In a set an owner who sends the form twice counts once: two different numbers give 36 + 2 =
    // 38.
    askers(run).add(contact);
    const home = new URLSearchParams({ size: `${size}`, kind: fields.text('kind') });
    return { data: { jump_url: `${origin}/decorationfrom?${home}` } };
  }),

  get('hyperf/clues/entrance/data', ({ run }) => ({
    data: {
      message_count_current_day: earlier + askers(run).size,
      show_text_message_count: 10,
      is_send_message_current_day: false,
    },
  })),
];
