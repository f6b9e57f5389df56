import { clock } from '@atrio/basics';
import type { JsonMap } from '@atrio/network';

/** What another room was asked, and what it said. */
export type RoomCall = {
  readonly url: string;
  readonly message?: JsonMap;
  /** 0 when nobody has answered in time. */
  readonly status: number;
  readonly answer: string;
  readonly startTime: number;
  readonly endTime: number;
};

/** Where the calls are shown to testers. */
export const roomCalls: { record?: (call: RoomCall) => void } = {};

type Options = {
  /** Posted; without one the room is only asked. */
  message?: JsonMap;
  headers?: Record<string, string>;
  /** Milliseconds. */
  patience: number;
};

/** Characters of an answer that are kept. */
const longestAnswer = 10_000;

/** Never fails. */
export async function callRoom(url: string, { message, headers, patience }: Options): Promise<RoomCall> {
  const startTime = clock.now();
  const finish = (status: number, answer: string): RoomCall => {
    const call = { url, message, status, answer, startTime, endTime: clock.now() };
    roomCalls.record?.(call);
    return call;
  };
  try {
    const posted = message && { method: 'POST', body: JSON.stringify(message), headers };
    // No room sends its callers elsewhere. Who does may mean what only this machine can reach.
    const options: RequestInit = { redirect: 'error', signal: AbortSignal.timeout(patience) };
    const reply = await fetch(url, { ...posted, ...options });
    return finish(reply.status, await beginningOf(reply));
  } catch (error) {
    return finish(0, String(error));
  }
}

/** Rooms answer with a word; others may never end. */
async function beginningOf({ body }: Response): Promise<string> {
  const reader = body?.getReader();
  const decoder = new TextDecoder();
  let text = '';
  while (reader && text.length < longestAnswer) {
    const { done, value } = await reader.read();
    if (done) return text;
    text += decoder.decode(value, { stream: true });
  }
  await reader?.cancel();
  return text.slice(0, longestAnswer);
}
