import { once } from 'node:events';
import { type AddressInfo, connect, createServer } from 'node:net';
import { pipeline } from 'node:stream/promises';
import { setTimeout as pause } from 'node:timers/promises';

/** Milliseconds until a question arrives. */
const latency = 400;

/** Bytes a millisecond for all answers together: 400 kbit/s. */
const speed = 50;

const packet = 1500;

/** A line to a server, which can be slow. A browser that slows down its pages leaves out what their worker asks. */
export async function layLine(server: string): Promise<{ url: string; isSlow: boolean }> {
  const { hostname, port } = new URL(server);
  const line = { url: '', isSlow: false };
  let freeAt = 0;

  async function* toServer(questions: AsyncIterable<Buffer>) {
    for await (const question of questions) {
      if (line.isSlow) await pause(latency);
      yield question;
    }
  }
  async function* toBrowser(answers: AsyncIterable<Buffer>) {
    for await (const answer of answers) {
      for (let at = 0; at < answer.length; at += packet) {
        const part = answer.subarray(at, at + packet);
        if (line.isSlow) {
          freeAt = Math.max(freeAt, performance.now()) + part.length / speed;
          await pause(freeAt - performance.now());
        }
        yield part;
      }
    }
  }

  const door = createServer((browser) => {
    const host = connect(Number(port), hostname);
    // Who closes a page hangs up in the middle of an answer.
    Promise.all([pipeline(browser, toServer, host), pipeline(host, toBrowser, browser)]).catch(() => {});
  });
  await once(door.listen(0, '127.0.0.1'), 'listening');
  line.url = `http://127.0.0.1:${(door.address() as AddressInfo).port}/`;
  return line;
}
