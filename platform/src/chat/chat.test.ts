/*
 * Runs the chat from end to end against one started platform that all the tests share. `openPhone`
 * plays a device, signed in or not, and gives each test the same few ways to read, write and list
 * chats. Tests mostly check what each side gets back over the network; the last one also looks
 * into the world and moves the clock.
 */
import { expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { startPlatform } from '../start_platform';
import { testAccounts } from '../test_settings';
import { goneIn } from './chat_sockets';

/**
 * The wrapper looks up `Date` at each call. Passing `Date.now` itself would hold on to the real
 * clock when a test fakes it.
 */
const platform = await startPlatform({ now: () => Date.now() }); // also a time that a test sets

async function openPhone(device: string, account?: keyof typeof testAccounts) {
  const client = platform.client(device);
  if (account) await client.signIn(account);
  // Asked for after the sign-in, so that the pass is given to the account and not just to the
  // device.
  const { token } = (await client.call('api/im/userRegister', { method: 'POST' })).body.data;
  const ask = async (path: string, fields: object = {}) =>
    (await client.call(`im/v2/${path}?${new URLSearchParams({ token, ...fields })}`)).body;
  return {
    token,
    client,
    ask,
    // `ask` and `tell` return the body alone, while `say` returns the whole response, because
    // tests need its status.
    tell: async (path: string, fields: object = {}) =>
      (await client.call(`im/v2/${path}`, { json: { token, ...fields } })).body,
    chats: async () => (await ask('conversation/list')).data.map(({ uid }: { uid: string }) => uid),
    say: (target_uid: string, text: string) => {
      // The content travels as JSON text inside a form field.
      const content = JSON.stringify({ content: text });
      return client.call('hyperf/im/send/message', { form: { token, target_uid, type: 'Msg:Txt', content } });
    },
  };
}

test('a message to a partner arrives; one to a stranger is refused', async () => {
  const owner = await openPhone('phone-1', 'homeOwner');
  const { body } = await owner.say('2001', '在嗎');
  expect(body).toMatchObject({ code: 200, data: { message_direction: 1, from_uid: '1001' } });
  expect((await owner.say('1003', '你好')).status).toBe(422);
  const designer = await openPhone('phone-2', 'designer');
  expect((await designer.say('1099', '要裝修嗎？')).status).toBe(422);
  expect((await designer.say('1001', '在的')).status).toBe(200);
});

test("a visitor's chats go along to the account; their device's name is never told", async () => {
  const visitor = await openPhone('phone-3');
  await visitor.say('2001', '可以只做廚房嗎？');
  const designer = await openPhone('phone-4', 'designer');
  const [{ uid, last_message }] = (await designer.ask('conversation/list')).data;
  // The visitor's chat is taken from the head of the designer's list, so this also checks that it
  // is the right one.
  expect(last_message.content.content).toBe('可以只做廚房嗎？');
  expect(uid).not.toContain('phone-3');

  const owner = await openPhone('phone-3', 'homeOwner');
  // The uid that the designer sees is tried as if it were the device's name, and must move
  // nothing.
  await owner.tell('message/migrate', { from_uid: uid }); // what the designer knows opens nothing
  expect(await visitor.chats()).toEqual(['2001']);
  await owner.tell('message/migrate', { from_uid: 'phone-3' });
  expect(await visitor.chats()).toEqual([]);
  const { data } = (await owner.ask('message/historical', { link_user: '2001' })).data;
  expect(data[0].content.content).toBe('可以只做廚房嗎？');
  // The old uid still leads to the same person, who is now the account 1001.
  expect((await designer.say(uid, '可以的')).body.data.target_uid).toBe('1001');
});

test('a deleted chat is gone for one side, and comes back with the next message', async () => {
  const owner = await openPhone('phone-1', 'homeOwner');
  const designer = await openPhone('phone-2', 'designer');
  await owner.tell('conversation/delete', { target_uid: '2001' });
  expect(await owner.chats()).not.toContain('2001');
  expect(await designer.chats()).toContain('1001');
  await designer.say('1001', '平面圖好了');
  const { data } = (await owner.ask('message/historical', { link_user: '2001' })).data;
  // Only the new message is there: the chat's return doesn't bring back what was deleted before.
  expect(data.map((item: { content: { content: string } }) => item.content.content)).toEqual(['平面圖好了']);
});

test("a designer sees the profiles of the company's own partners only", async () => {
  const designer = await openPhone('phone-2', 'designer');
  const profile = (id: number) => designer.client.call(`api/profileMessage?user_id=${id}`);
  expect((await profile(testAccounts.homeOwner.userID)).body.content).toMatchObject({ name: '小澄' });
  expect((await profile(1060)).status).toBe(403);
  const owner = await openPhone('phone-1', 'homeOwner');
  // A home owner is refused whomever they ask about, as this endpoint is for designers.
  expect((await owner.client.call('api/profileMessage?user_id=1002')).status).toBe(403);
});

test('a designer who has just left may come back; then the company answers by itself', async () => {
  const [visitor, designer] = [await openPhone('phone-8'), await openPhone('phone-9', 'designer')];
  const address = platform.address.replace('http', 'ws');
  const socket = new WebSocket(`${address}/im/wss?token=${designer.token}`);
  // The first message shows that the connection stands; closing earlier might not count as having
  // been there.
  await new Promise((resolve) => socket.on('message', resolve));
  socket.close();
  await vi.waitFor(() => expect(goneIn(platform.run, '2001')).toBeLessThan(60_001));

  // Faked before the message is sent, so that the timer it starts can be moved by hand.
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  const { data } = (await visitor.say('2001', '還在嗎？')).body;
  // Keeps the world's own array, in which the later checks see the changes.
  const { messages } = platform.run.world.chats.find(({ id }) => `${id}` === data.conversation)!;
  vi.advanceTimersByTime(50_000);
  // `toMatchObject` also compares the length, so at 50 seconds there is no answer yet. At 70, past
  // the minute of grace, the message is read and answered.
  expect(messages).toMatchObject([{ isRead: false }]);
  vi.advanceTimersByTime(20_000);
  expect(messages).toMatchObject([{ isRead: true }, { from: '2001' }]);
  vi.useRealTimers();
});
