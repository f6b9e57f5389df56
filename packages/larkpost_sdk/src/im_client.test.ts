/*
 * Drives the client through connecting, breaking and closing, with fake channels in place of
 * WebSockets and a clock that moves only when a test advances it. Each channel the client opens is
 * added to a list, so its length tells how often the client has tried. Every test begins with one
 * channel open and the status 'connecting'.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { IMClient } from './im_client';
import type { IMOptions } from './im_options';

const time = driveClock();

/** A line to the service that the test holds the other end of. */
class FakeChannel {
  onopen?: () => void;
  onclose?: () => void;
  onmessage?: (event: { data: string }) => void;
  bufferedAmount = 0;
  sent: string[] = [];

  constructor(readonly url: string) {}
  send(text: string) {
    this.sent.push(text);
  }
  /**
   * Doesn't call `onclose`: a test that wants a line to break calls that itself.
   */
  close() {}
  say(frame: object) {
    this.onopen?.();
    this.onmessage?.({ data: JSON.stringify(frame) });
  }
}

const options: IMOptions = {
  appId: 'app',
  appKey: 'key',
  baseUrl: 'https://im.example/v2/',
  socketUrl: 'wss://im.example/wss',
  token: 't',
  connectTimeout: 20,
  heartbeatInterval: 30,
  enableLog: false,
};

let channels: FakeChannel[];
let statuses: string[];
let client: IMClient;
const last = () => channels.at(-1)!;

beforeEach(() => {
  channels = [];
  statuses = [];
  client = new IMClient((url) => {
    channels.push(new FakeChannel(url));
    return last() as unknown as WebSocket;
  });
  client.eventListen(
    (status) => statuses.push(status),
    () => undefined,
  );
  // The listener is set before this, as `config` connects at once and 'connecting' would go
  // unheard.
  client.config(options);
});

// The clock is shared, so a heartbeat or planned try left running would reach into the next test.
afterEach(() => client.disconnect());

test('connects, says that it is there, and stops saying so when it is sent away', async () => {
  expect(last().url).toBe('wss://im.example/wss?token=t&EIO=4&transport=websocket');
  last().say({ type: 'Sys:Connect' });
  last().say({ type: 'Sys:Connect' });
  await time.advance(61_000);
  last().say({ type: 'Sys:Disconnect' });
  await time.advance(60_000);
  // Beats at 30 and 60 seconds, none in the minute after being sent away. The second 'Sys:Connect'
  // changes no status, so it neither restarts the beat nor is reported.
  expect(last().sent).toEqual(['heartbeat', 'heartbeat']);
  expect(statuses).toEqual(['connecting', 'connected', 'connectedError']);
});

test('waits longer after each failed try, and hardly after a line that only broke', async () => {
  const waits = async () => {
    const count = channels.length;
    let seconds = 0;
    last().onclose?.();
    // Advancing by 0 first lets a try without any wait happen, which then counts as 0 seconds.
    for (await time.advance(0); channels.length === count; seconds++) await time.advance(1000);
    return seconds;
  };
  last().say({ type: 'Sys:Connect' });
  const tries: number[] = [];
  for (let count = 0; count < 7; count++) tries.push(await waits());
  expect(tries).toEqual([0, 1, 2, 3, 4, 5, 7]);
  // Any frame counts as connected and cuts the wait, 9 seconds by now, down to 1.
  last().say({ type: 'Msg:Txt' });
  expect(await waits()).toBe(1);
});

test('a closed client stays closed, a planned try included', async () => {
  // This plans a try after 0 seconds, so it would come at the first advance if closing didn't
  // cancel it.
  last().onclose?.();
  client.disconnect();
  await time.advance(60_000);
  expect(channels).toHaveLength(1);
  client.connect();
  expect(channels).toHaveLength(2);
});

test('takes up a line anew on which nothing leaves any more', async () => {
  last().say({ type: 'Sys:Connect' });
  last().bufferedAmount = 9;
  // Exactly one heartbeat interval: the beat finds unsent bytes, and instead of sending it opens a
  // new channel without a wait.
  await time.advance(30_000);
  expect(channels).toHaveLength(2);
});
