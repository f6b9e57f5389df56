/*
 * Lets two whole apps, a home owner's and a designer's, chat through a platform that runs in this
 * process, over a line that can be spoiled at will. `startPhone` loads a separate set of modules,
 * signs in, restores the outbox and opens the chat; `kill` ends such an app and gives what it has
 * stored, from which the next one starts. Messages go through `ChatTraffic` and the outbox, and
 * the tests compare what both screens show in the end. The platform and its chats are shared by
 * all tests, so later ones look only at the last texts or at texts of their own.
 */
import { createPlatform } from '@atrio/platform';
import { testAccounts } from '@atrio/platform/test_settings';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';

// Node's tests get the socket of `ws` in place of the browser's.
vi.stubGlobal('WebSocket', WebSocket);
vi.stubGlobal('navigator', {}); // what a phone locks would stay locked after its end

const platform = createPlatform({ say: () => undefined });
let address: string;
beforeAll(async () => {
  const server = await platform.listen();
  address = server.address;
  afterAll(() => server.close());
});

type Account = keyof typeof testAccounts;
/**
 * Crossed on purpose: each account's peer is the other one.
 */
const peers = { homeOwner: testAccounts.designer, designer: testAccounts.homeOwner };

/** Pauses are so many times shorter than on a real phone. */
let haste = 10;
/**
 * Shared by all phones, so that their hastened clocks show the same time.
 */
const start = Date.now();
const pause = (length: number) => new Promise((resolve) => setTimeout(resolve, length));

/** An app of its own, with one chat open. `stored` is what an earlier run has left on the same phone. */
async function startPhone(account: Account, stored = '') {
  // Gives this phone its own outbox, user and clock; otherwise two phones in one process would
  // share them. All app modules must therefore be imported below this line.
  vi.resetModules();
  const { configure } = await import('mobx');
  configure({ enforceActions: 'never' });
  const { clock } = await import('@atrio/basics');
  const { SpManager } = await import('@atrio/cache');
  const { browserTransport, RequestFailure } = await import('@atrio/network');
  const { formClient } = await import('../network');
  const { VersionCacheManager, signIn, UserInfo } = await import('../user');
  const { IMConfig } = await import('./im_config');
  const { imManager } = await import('./im_manager');
  const { outbox } = await import('./outbox');
  const { ChatTraffic } = await import('./chat_traffic');
  const { writeMessage } = await import('./message');

  // The test turns these while the app runs: `isBad` loses some requests, `isGone` all of them,
  // `isOff` means that the app is dead, and `delay` holds requests back.
  const line = { isBad: false, isGone: false, isOff: false, count: 0, delay: 0 };
  // Time runs `haste` times faster for the app: at 10, a pause of 60 seconds takes 6. A timer that
  // comes due after the end does nothing.
  clock.use({
    now: () => start + (Date.now() - start) * haste,
    after(ms, task) {
      const timer = setTimeout(() => line.isOff || task(), ms / haste);
      return () => clearTimeout(timer);
    },
  });
  vi.spyOn(IMConfig, 'host', 'get').mockReturnValue(`${address}/im`);
  for (const client of [formClient, imManager.http.client]) {
    client.transport = async (request) => {
      // Of 15 requests on a bad line the third is lost before it leaves and the ninth only loses
      // its answer. The count is shared by both clients.
      const place = line.isBad ? ++line.count % 15 : 0;
      // Never settles, because a dead app hears neither an answer nor a failure.
      if (line.isOff) return new Promise(() => {});
      if (line.isGone || place === 3) throw new RequestFailure('connection', request);
      // Only the form client is sent to the test platform here; the chat client has its address
      // from the mocked `host`.
      const baseUrl = client === formClient ? `${address}/` : request.baseUrl;
      // A request that is waiting here still goes out after `kill`, as `isOff` is looked at only
      // before the pause.
      await pause(line.delay);
      const answer = await browserTransport({ ...request, baseUrl });
      if (place === 9) throw new RequestFailure('timeout', request); // it has arrived, but nobody says so
      return answer;
    };
  }

  await SpManager.init();
  // Must be there before `outbox.restore` reads it, further down, after the sign-in.
  SpManager.setString('ChatOutbox', stored);
  const { mobile, password } = testAccounts[account];
  const params = { login_type: 'password', username: mobile, password };
  const { access_token } = await formClient.post('v1/authorizations', { params });
  VersionCacheManager.setAccessToken(String(access_token));
  signIn(new UserInfo(await formClient.get('v1/user')));
  await outbox.restore();

  const peer = `${peers[account].userID}`;
  const traffic = new ChatTraffic(peer);
  const leave = traffic.follow();
  return {
    traffic,
    imManager,
    line,
    write: (text: string) => {
      const message = writeMessage(peer, 'Msg:Txt', { content: text, extra: '' });
      // Not awaited, so a test can write many messages in a row; the message comes back at once
      // and its `sendState` can be watched.
      void traffic.send(message);
      return message;
    },
    left: () => outbox.messages.length,
    /** The texts on the screen, oldest first. */
    texts: () => traffic.list.items.map(({ content }) => `${content.content}`).toReversed(),
    /** Ends the app in the middle of whatever it does; what it has stored is the answer. */
    kill: () => {
      // Comes first, so that nothing the disconnecting sets off can still send or run a timer.
      line.isOff = true;
      imManager.client.disconnect();
      leave();
      return SpManager.getString('ChatOutbox');
    },
  };
}

test('a thousand messages pass a line that breaks all the time, each once and in order', {
  timeout: 180_000,
}, async () => {
  let owner = await startPhone('homeOwner');
  const designer = await startPhone('designer');
  // Cuts the connections every 700 real milliseconds, on top of the requests that get lost.
  const tunnels = setInterval(() => fetch(`${address}/_stand_in/cut`, { method: 'POST' }), 700);
  owner.line.isBad = designer.line.isBad = true;

  // Fewer than 20 unsent messages on both phones together.
  const isQuiet = () => owner.left() + designer.left() < 20;
  for (let index = 0; index < 500; index++) {
    owner.write(`o${index}`);
    designer.write(`d${index}`);
    // After every 25 pairs the writing waits until the outboxes have nearly emptied, which bounds
    // the backlog but keeps some messages on their way.
    if (index % 25 === 24) await expect.poll(isQuiet, { timeout: 60_000, interval: 10 }).toBe(true);
    // The owner's app is ended and started again at 50, 175, 300 and 425, right after writing,
    // with messages possibly unsent.
    if (index % 125 === 50) {
      // The argument is worked out first, so the old app is dead before the new one starts. The
      // new line begins as a good one and has to be spoiled again.
      owner = await startPhone('homeOwner', owner.kill());
      owner.line.isBad = true;
    }
  }
  // Empty outboxes only say that the platform has taken everything; the screens are compared after
  // the history is loaded.
  await expect.poll(() => owner.left() + designer.left(), { timeout: 60_000 }).toBe(0);
  clearInterval(tunnels);
  owner.line.isBad = designer.line.isBad = false;

  const expected = (letter: string) => Array.from({ length: 500 }, (_, index) => `${letter}${index}`);
  const by = (letter: string, texts: string[]) =>
    texts.filter((text) => new RegExp(`^${letter}\\d`).test(text));
  for (const phone of [owner, designer]) {
    // Each try loads more of the history, until there is none left.
    const isWhole = () => phone.traffic.loadHistory().then(() => phone.traffic.noMoreHistory);
    await expect.poll(isWhole, { timeout: 60_000, interval: 10 }).toBe(true);
    await phone.traffic.catchUp();
  }
  // Equal lists prove three things at once: nothing is missing, nothing came twice and the order
  // held.
  expect(by('o', designer.texts())).toEqual(expected('o'));
  expect(by('d', owner.texts())).toEqual(expected('d'));
  // Beyond each writer's own order, both phones must also mix the two writers alike.
  expect(owner.texts()).toEqual(designer.texts());
});

test('what was written together waits together for the line, and then arrives in order', async () => {
  const [owner, designer] = [await startPhone('homeOwner'), await startPhone('designer')];
  owner.line.isGone = true;
  const written = ['一', '二', '三'].map(owner.write);
  const states = () => written.map(({ sendState }) => sendState);
  // At ten times the speed that minute takes about 6 seconds, well within the limit.
  await expect.poll(states, { timeout: 20_000 }).toEqual(['late', 'late', 'late']); // a minute has passed
  designer.write('在嗎');
  // While they wait, the three stay where they were written, above the answer that came later.
  // Once sent they move below it, as the next check shows.
  await expect.poll(() => owner.texts().slice(-4)).toEqual(['一', '二', '三', '在嗎']);
  owner.write('四');
  owner.line.isGone = false;
  const all = ['在嗎', '一', '二', '三', '四'];
  for (const phone of [designer, owner]) {
    await expect.poll(() => phone.texts().slice(-5), { timeout: 10_000 }).toEqual(all);
  }
});

test('what is refused stays where it was said, until it is sent again or taken away', async () => {
  const [owner, designer] = [await startPhone('homeOwner'), await startPhone('designer')];
  // Tells the platform to answer this path with 422, a refusal and not a broken line.
  const order = { path: 'hyperf/im/send/message', status: 422 };
  const headers = { 'content-type': 'application/json' };
  await fetch(`${address}/_stand_in/orders`, { method: 'POST', headers, body: JSON.stringify(order) });
  const [photo, question] = ['照片', '好看嗎'].map(owner.write);
  // The question fails along with the photo written before it, but the next message gets through.
  await expect.poll(() => [photo.sendState, question.sendState]).toEqual(['failed', 'failed']);
  owner.write('晚安');
  await expect.poll(() => designer.texts().at(-1)).toBe('晚安');
  await expect.poll(() => owner.texts().slice(-3)).toEqual(['照片', '好看嗎', '晚安']);
  owner.traffic.takeAway(photo);
  await owner.traffic.send(question);
  // Sent again, the question takes a new place at the end; the photo is gone from the list.
  expect(owner.texts().slice(-2)).toEqual(['晚安', '好看嗎']);
  await expect.poll(() => designer.texts().slice(-2)).toEqual(['晚安', '好看嗎']);
  await expect.poll(owner.left).toBe(0);
});

test('what is still on its way to the platform while the app starts anew arrives once', async () => {
  // Slower than in the other tests: the delay of 2000 below is real time and makes 8 seconds on
  // the app's clock.
  haste = 4;
  const [owner, designer] = [await startPhone('homeOwner'), await startPhone('designer')];
  await owner.traffic.send(owner.write('早安'));
  owner.line.delay = 2000;
  owner.write('有人嗎');
  // Long enough for the request to set out, far too short for it to arrive, so the app dies with
  // the message both stored and on its way.
  await pause(100);
  const again = await startPhone('homeOwner', owner.kill());
  await expect.poll(again.left, { timeout: 10_000 }).toBe(0);
  // Gives the held-back request of the dead app time to arrive too; counting earlier could miss a
  // second copy.
  await pause(2000);
  expect(designer.texts().filter((text) => text === '有人嗎')).toHaveLength(1);
});
