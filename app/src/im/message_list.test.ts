/*
 * Exercises how MessageList merges batches from the service with messages still being sent, then
 * how message contents turn into kinds, previews and card fields. The list tests each start from
 * an empty list and feed it in steps, so the sequence of calls is part of the case.
 */
import { expect, test } from 'vitest';
import { Message, writeMessage } from './message';
import { kindOf, placeholderText, readExtend, SentProfile } from './message_content';
import { MessageList } from './message_list';

const received = (id: number, content: object = {}) =>
  new Message({ id, msg_id: `m${id}`, type: 'Msg:Txt', send_time: '2026-03-08 21:30:00', content });
const ids = (list: MessageList) => list.items.map(({ id }) => id);

test('keeps each message once and in the order of the service, from wherever it comes', () => {
  const list = new MessageList();
  list.add([received(112), received(11)]);
  expect(list.add([received(12), received(112)])).toBe(1);
  list.add([received(113)]);
  expect(ids(list)).toEqual([113, 112, 12, 11]);
});

test('keeps what was here before only if nothing can be missing between it and the latest messages', () => {
  const list = new MessageList();
  list.add([received(5), received(4)]);
  const addLatest = (latest: Message[]) => {
    list.dropBeyondGap(latest);
    list.add(latest);
  };
  // The oldest of the batch, 5, is already held, so the two ranges touch and 4 may stay.
  addLatest([received(6), received(5)]);
  expect(ids(list)).toEqual([6, 5, 4]);
  list.add([received(12)]); // came in meanwhile
  // Nothing held has id 10, so 5 and 4 below it go along with 6, while 12 stays because it is
  // newer.
  addLatest([received(11), received(10)]);
  expect(ids(list)).toEqual([12, 11, 10]);
  // 6 can come back only because dropping it also removed its msgId from the known ones.
  list.add([received(9), received(6)]);
  expect(ids(list)).toEqual([12, 11, 10, 9, 6]);
});

test('knows its own message again when the answer to its sending was lost', () => {
  const list = new MessageList();
  const own = writeMessage('2001', 'Msg:Txt', { content: '你好' });
  list.add([own]);
  expect(list.oldest).toBeUndefined();
  // The content is all that ties this copy to the waiting message: add() lets that one accept the
  // copy's id and leaves the copy out.
  list.add([received(8), received(7, own.content)]);
  expect(list.items).toEqual([expect.objectContaining({ id: 8 }), own]);
  expect(own).toMatchObject({ id: 7, sendState: 'sent' });

  const next = writeMessage('2001', 'Msg:Txt', { content: '在嗎' });
  list.add([next]);
  expect(list.oldest?.id).toBe(7);
});

test('learns from what is loaded again how far the peer has read', () => {
  const own = (id: number, read: number) =>
    new Message({ id, msg_id: `m${id}`, type: 'Msg:Txt', message_direction: 1, read });
  const list = new MessageList();
  list.add([own(3, 0), own(2, 0), own(1, 0)]);
  // The second copy of 2 isn't added, but its read flag marks own messages up to id 2, so 3 stays
  // unread.
  list.add([received(4), own(2, 1)]);
  expect(list.items.map(({ read }) => read)).toEqual([0, 0, 1, 1]);
});

test.each([
  ['Msg:Txt', { content: '好' }, 'text', '好'],
  ['Msg:Img', {}, 'image', '[圖片]'],
  ['Msg:Customize', { 'customize:type': 'work' }, 'work', '[作品]'],
  ['Msg:Customize', { 'customize:type': 'info' }, 'info', '[裝修訊息]'],
  ['Msg:Customize', { 'customize:type': 'video' }, 'unknown', '[裝修訊息]'],
  ['Sys:New', {}, 'unknown', '未知消息'],
])('reads %s %o as %s, "%s" in lists', (type, content, kind, preview) => {
  expect(kindOf(type, content)).toBe(kind);
  expect(placeholderText(type, content)).toBe(preview);
});

test('reads what it can of a card and of a person', () => {
  // Slots count from 1; x gives NaN and 7 lies past the end, so both vanish.
  const card = new SentProfile({ plat_time: '2024-05', call_time: '1,x,7,4' });
  expect(card).toMatchObject({ planTime: '2024年05月', callTimes: ['上午9:00-12:00', '晚上18:00-21:00'] });
  expect(readExtend('{"role":"user","contact":"02-1"}')).toMatchObject({ userContact: '02-1' });
  expect(readExtend('[1')).toMatchObject({ role: '', companyID: '', userContact: '' });
});
