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
    const reply = await fetch(url, { ...posted, signal: AbortSignal.timeout(patience) });
    return finish(reply.status, await reply.text());
  } catch (error) {
    return finish(0, String(error));
  }
}
