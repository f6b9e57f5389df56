// What home owners ask of companies, and what the companies make of it.

import { isMobile } from '../accounts/accounts';
import { ApiError, refuse } from '../core/api_error';
import type { Call } from '../core/call';
import { Fields } from '../core/call_fields';
import { get, patch, post } from '../core/endpoint';
import { find } from '../core/find';
import { newId } from '../core/new_id';
import { pageOf } from '../core/paging';
import { consultationMessage, lastConsultation } from '../replies/consultation';
import type { Consultation } from '../world';
import { readCallTimes } from './profiles';

/** An answer can get lost: what comes again unchanged within so many milliseconds is the same question. */
const repeatTime = 600_000;

/**
 * These names serve twice: as values of a consultation's status and, with _count added, as keys of
 * the counts in the list's config.
 */
const states = ['no_follow_up', 'following_up', 'ignore'] as const;

export const consultationEndpoints = [
  post('hyperf/clues/consult', (call) => {
    const { world, user, ownerKey } = call;
    if (user?.role === 'designer') throw new ApiError(403, '當前帳號不支援此功能');
    // A question without an owner key could not be shown to its sender again, as ownConsultations
    // gives an empty list for such a caller.
    if (!ownerKey) refuse('無法辨識裝置，請登入後再試');
    // Bad input is refused here, before the company is looked up and before anything is stored.
    const asked = { senderKey: ownerKey, ...readQuestion(call.fields) };
    if (!find(world.companies, asked.companyId, '找不到這家公司').takesConsultations) {
      refuse('暫不支援諮詢服務');
    }
    // A repeat ends like a success, so a client that lost the first answer can send again without
    // an error or a second entry.
    if (world.consultations.some((item) => isRepeated(item, asked, call.run.now()))) return;
    // Adding at the front keeps the list newest first, which last_message relies on when it takes
    // the first match.
    world.consultations.unshift({
      id: newId(call.run),
      ...asked,
      status: 'no_follow_up',
      dealStatus: world.dealStatuses[0].id,
      isRead: false,
      createdAt: call.run.now(),
    });
  }),

  get('hyperf/clues/last_message', ({ world, ownerKey }) => {
    const last = world.consultations.find(({ senderKey }) => senderKey === ownerKey);
    return { data: last ? lastConsultation(last) : null };
  }),

  get('hyperf/clues/messages/list', (call) => {
    const status = call.fields.text('status');
    const chosen = ownConsultations(call).filter((item) => !status || item.status === status);
    return pageOf(call, chosen, (item) => consultationMessage(call, item));
  }),

  get('hyperf/clues/messages/list/config', (call) => {
    const own = ownConsultations(call);
    // Counted over all the caller's consultations, whatever status the list itself is narrowed to;
    // the counts go out as text.
    const counts = states.map((state) => [
      `${state}_count`,
      `${own.filter(({ status }) => status === state).length}`,
    ]);
    return { data: { ...Object.fromEntries(counts), deal_status: call.world.dealStatuses } };
  }),

  patch('api/messages/:consultID/readed', (call) => {
    received(call, call.id('consultID')).isRead = true;
  }),

  post('hyperf/clues/messages/set/deal_status', (call) => {
    const { dealStatuses } = call.world;
    const item = received(call, call.fields.int('id'));
    const place = dealStatuses.findIndex(({ id }) => id === call.fields.text('deal_status'));
    // An unknown id gives -1 and is refused before the item changes.
    if (place < 0) refuse('請選擇狀態');
    // With four deal statuses, place 0 gives no_follow_up, places 1 and 2 give following_up, and
    // place 3 gives ignore.
    item.dealStatus = dealStatuses[place].id;
    // The first says that nothing has been done yet, the last that nothing will be.
    item.status =
      place === 0 ? 'no_follow_up' : place === dealStatuses.length - 1 ? 'ignore' : 'following_up';
  }),
];

/** Newest first: a company's are those that it got, everybody else's those that they sent. */
function ownConsultations({ world, user, ownerKey }: Call): Consultation[] {
  if (user?.role === 'designer')
    return world.consultations.filter(({ companyId }) => companyId === user.companyId);
  return ownerKey ? world.consultations.filter(({ senderKey }) => senderKey === ownerKey) : [];
}

/** Only the company that got it may see to it. */
function received(call: Call, id: number): Consultation {
  // Reading member already stops a caller who isn't signed in, with a 401; a signed-in user who is
  // no designer gets the 403.
  if (call.member.role !== 'designer') throw new ApiError(403, '當前帳號不支援此功能');
  // The search covers only the company's own consultations, so the id of another company's
  // question is answered as not found.
  return find(ownConsultations(call), id, '找不到這則私訊');
}

/**
 * Derived from the reader, so a field added there is also compared by isRepeated.
 */
type Question = ReturnType<typeof readQuestion>;

function readQuestion(fields: Fields) {
  const name = fields.text('sender_name').trim();
  const contact = fields.text('sender_contact');
  if (!name) refuse('請填寫稱呼');
  if (!isMobile(contact)) refuse('請輸入正確的行動電話');
  if (!fields.flag('accepted')) refuse('請先同意服務條款');
  const rooms = readRooms(fields.text('house_type'));
  // The name is cut to 15 characters and the content to 500 before repeats are looked for, so an
  // overlong question still equals its stored copy. The work id counts only when the type is work;
  // otherwise it is 0.
  return {
    companyId: fields.int('design_id'),
    workId: fields.text('type') === 'work' ? fields.int('work_id') : 0,
    name: name.slice(0, 15),
    contact,
    content: fields.text('content').slice(0, 500),
    regionId: fields.int('region_id'),
    roomId: rooms.int('room'),
    hallId: rooms.int('hall'),
    bathId: rooms.int('bathroom'),
    kindId: fields.int('kind'),
    size: fields.int('size'),
    budget: fields.int('budget'),
    planTime: fields.text('plan_time'),
    callTimes: readCallTimes(fields),
    household: '',
    needs: '',
    line: '',
  };
}

/** They come as JSON in a text. */
function readRooms(text: string): Fields {
  // Text that can't be parsed ends in the same refusal as a missing layout, rather than in an
  // unhandled error.
  try {
    return new Fields(JSON.parse(text));
  } catch {
    return refuse('請選擇屋況格局');
  }
}

function isRepeated(item: Consultation, asked: Question, now: number): boolean {
  // At run time the entries include senderKey, though the type doesn't name it, so the same words
  // from another sender are a new question. Status and deal status are not among them: marking an
  // item doesn't stop it from matching.
  const answers = Object.entries(asked) as [keyof Question, unknown][];
  // Comparing as text lets two arrays with equal elements match. A copy after 599,999 ms is a
  // repeat, one after 600,000 ms is new.
  return (
    now - item.createdAt < repeatTime && answers.every(([key, answer]) => `${item[key]}` === `${answer}`)
  );
}
