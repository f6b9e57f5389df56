/*
 * Pins down the wire format of the transfer messages in both directions: the exact JSON that is
 * written, and how loosely incoming JSON is read. The last cases check which signs of a file's
 * path are escaped in its link.
 */
import { expect, it } from 'vitest';
import { FileMessage, JoinMessage, MessageFactory, TextMessage } from './messages';

it('messages have the form that other makes of rooms know', () => {
  const sender = { deviceId: 'a', deviceName: 'A', platform: 2 };
  const join = { ...sender, msgType: 0, address: ['10.0.0.1'], message_port: 12000, file_port: 13000 };
  // Compared as a string, so the order of the keys counts too: `msgType` comes out before
  // `platform`, though `join` names them the other way round.
  expect(JSON.stringify(new JoinMessage(join).toJson())).toBe(
    '{"deviceId":"a","deviceName":"A","msgType":0,"platform":2,"data":"","address":["10.0.0.1"],"message_port":12000,"file_port":13000}',
  );
  const file = {
    ...sender,
    msgType: 3,
    fileName: 'x',
    filePath: '/x',
    fileSize: '0Byte',
    address: [],
    port: 1,
  };
  // The first five keys are those of the shared `base`.
  expect(Object.keys(new FileMessage(file).toJson()).slice(5)).toEqual([
    'fileName',
    'filePath',
    'fileSize',
    'address',
    'port',
  ]);
});

it('reads what others write in their own way', () => {
  expect(MessageFactory.fromJson({})).toBeInstanceOf(JoinMessage);
  expect(MessageFactory.fromJson({ msgType: 'a' })).toBeInstanceOf(JoinMessage);
  // All three are read as 2, the index of `TextMessage` in `kinds`.
  for (const msgType of ['2', 2.7, '2.7'])
    expect(MessageFactory.fromJson({ msgType })).toBeInstanceOf(TextMessage);
  expect(MessageFactory.fromJson({ msgType: 3, address: [1, null, 'b'] })).toMatchObject({
    address: ['1', '', 'b'],
    platform: 0,
    port: 0,
  });
  for (const msgType of [4, -1]) expect(() => MessageFactory.fromJson({ msgType })).toThrow(RangeError);
});

// A percent sign stays when two hex digits follow it, so `%E7` is kept while the one in `50% `
// becomes `%25`. Spaces are left alone.
it.each([
  ['/sdcard/a b.txt', '/sdcard/a b.txt'],
  ['/50% #1?.txt', '/50%25 %231%3F.txt'],
  ['/%E7%85%A7.jpg', '/%E7%85%A7.jpg'],
])('a file at %s is fetched from %s', (filePath, link) =>
  expect(new FileMessage({ filePath }).link).toBe(link),
);
