import { driveClock } from '@atrio/basics/test/driven_clock';
import { SpManager } from '@atrio/cache';
import { toMap } from '@atrio/network';
import { expect, test, vi } from 'vitest';
import { startGround } from '../../test/start_ground';
import { IMConfig } from './im_config';
import { imManager } from './im_manager';

/** The last socket; the test holds the other end. */
let socket: { onmessage?: (event: { data: string }) => void; onclose?: () => void; close: () => void };
let sockets = 0;
vi.stubGlobal(
  'WebSocket',
  class {
    close = () => {};
    constructor() {
      socket = this;
      sockets++;
    }
  },
);
const say = (type: string) => socket.onmessage?.({ data: JSON.stringify({ type }) });

const ground = await startGround();
const asked = (path: string) => ground.sent.filter((request) => request.path === path).length;
const register = 'api/im/userRegister';

async function connect() {
  await vi.waitFor(() => expect(imManager.client.status).toBe('connecting'));
  say('Sys:Connect');
  await vi.waitFor(() => expect(imManager.client.status).toBe('connected'));
}

test('sends a card that the service knows to be from this app', async () => {
  vi.spyOn(IMConfig, 'host', 'get').mockReturnValue(`${ground.address}/im`);
  await ground.signIn('homeOwner');
  await vi.waitFor(() => expect(imManager.imToken).not.toBe(''));
  const card = { 'customize:type': 'info', name: '小澄' };
  const sent = await imManager.message.send(JSON.stringify(card), '2001');
  expect(sent).toMatchObject({ from_uid: '1001', target_uid: '2001', content: card });
});

test('of two registrations the newest counts, however late the other is answered', async () => {
  await ground.order({ path: register, body: { data: { token: 'late' } }, delay: 300 });
  await ground.order({ path: register, body: { data: { token: 'new' } } });
  imManager.imToken = '';
  const before = asked(register);
  const late = imManager.start();
  await vi.waitFor(() => expect(asked(register)).toBe(before + 1));
  await imManager.restart({ syncData: false });
  await late;
  expect(imManager.imToken).toBe('new');
});

test('whoever needs the service while there is no token has it registered again, all at once', async () => {
  const time = driveClock(Date.now());
  imManager.imToken = '';
  ground.isOffline = true;
  const waiting = [imManager.ready(), imManager.ready()].map((ready) => ready.catch(({ name }) => name));
  for (let seconds = 0; seconds < 60; seconds++) await time.advance(1000);
  expect(await Promise.all(waiting)).toEqual(['ImFailure', 'ImFailure']);
  vi.stubGlobal('navigator', { onLine: false });
  await expect(imManager.ready()).rejects.toThrow('連線逾時'); // at once
  vi.stubGlobal('navigator', undefined);
  time.release();
  ground.isOffline = false;
  const before = asked(register);
  await Promise.all([imManager.ready(), imManager.ready()]);
  expect(asked(register)).toBe(before + 1);
});

test('a token that was turned away makes way for another one once there is one, but a new one doesn’t', async () => {
  const refuse = () => ground.order({ path: 'im/v2/conversation/list', status: 403, body: {} });
  const time = driveClock(Date.now());
  ground.isOffline = true;
  await refuse();
  const late = imManager.conversation.list().catch(({ message }) => message);
  await vi.waitFor(() => expect(imManager.imToken).toBe(''));
  for (let seconds = 0; seconds < 60; seconds++) await time.advance(1000);
  expect(await late).toMatch('連線逾時');
  time.release();
  ground.isOffline = false;
  const before = asked(register);
  await refuse();
  expect(await imManager.conversation.list()).not.toEqual([]);
  await refuse();
  await expect(imManager.conversation.list()).rejects.toMatchObject({ code: 403 });
  expect(asked(register)).toBe(before + 1);
});

test('a card goes with the token that follows an ended one', async () => {
  const time = driveClock(Date.now() + 60_000); // no sooner is another one asked for
  imManager.imToken = imManager.client.options!.token = 'ended';
  expect(await imManager.message.send('{}', '2001')).toMatchObject({ target_uid: '2001' });
  time.release();
});

test("moves a visitor's chats until it has worked, and then no more", async () => {
  const moves = vi.spyOn(imManager.http.client, 'request').mockImplementation(async (_method, path) => ({
    code: path === 'message/migrate' && moves.mock.calls.length < 2 ? 500 : 200,
  }));
  await ground.signIn('homeOwner');
  await connect();
  await vi.waitFor(() => expect(moves).toHaveBeenCalledTimes(1));
  await vi.waitFor(() => expect(asked('api/im/conversationsSync')).toBe(1));
  expect(SpManager.getBool('ChatsToMove')).toBe(true);
  for (const count of [2, 2]) {
    imManager.client.reconnect();
    await connect();
    await vi.waitFor(() => expect(moves).toHaveBeenCalledTimes(count));
    await vi.waitFor(() => expect(SpManager.getBool('ChatsToMove')).toBe(false));
  }
  expect(toMap(moves.mock.calls[0][2]?.params).from_uid).toBeDefined();
});

test('counts what came while the line was away', async () => {
  const count = () => asked('api/user/notifications/stats');
  const before = count();
  imManager.client.reconnect();
  await connect();
  await vi.waitFor(() => expect(count()).toBe(before + 1));
});

test('a long way without a network costs no token: the way back needs nobody else', async () => {
  const time = driveClock(Date.now());
  const token = imManager.imToken;
  ground.isOffline = true;
  for (let count = 0; count < 12; count++) {
    socket.onclose?.();
    await time.advance(30_000);
  }
  expect([imManager.imToken, imManager.client.status]).toEqual([token, 'connecting']);
  ground.isOffline = false;
  time.release();
});

test('two devices that send each other away do so ever more rarely, and not while nobody looks', async () => {
  const time = driveClock(Date.now());
  vi.spyOn(imManager, 'start').mockImplementation(async () => {
    imManager.client.config({ ...imManager.client.options! });
  });
  const waits: number[] = [];
  for (let count = 0; count < 4; count++) {
    const before = sockets;
    say('Sys:Connect');
    say('Sys:Disconnect');
    let seconds = 0;
    for (await time.advance(0); sockets === before; seconds++) await time.advance(1000);
    waits.push(seconds);
  }
  expect(waits).toEqual([0, 2, 4, 8]);

  vi.stubGlobal('document', { hidden: true });
  const before = sockets;
  say('Sys:Connect');
  say('Sys:Disconnect');
  await time.advance(120_000);
  time.release();
  expect([sockets, imManager.imToken]).toEqual([before, '']);
});
