import type { Call } from '../core/call';
import { perRun, type Run } from '../core/run';

/** A message as a push service hands it to a device. */
type PushMessage = {
  notification?: { title: string; body: string };
  data: Record<string, string>;
};

type Mailbox = { messages: PushMessage[]; ring: () => void };

/** By the token under which a device can be reached. */
const mailboxes = perRun(() => new Map<string, Mailbox>());
/**
 * Who uses each device, and under which token it is reached. Its last word counts: who has signed out there, or has
 * got a new token, is no longer reached as before.
 */
const devices = perRun(() => new Map<string, { token: string; userID?: number }>());
/** Devices that want no messages. */
const silent = perRun(() => new Set<string>());

export function registerDevice(run: Run, device: string, token: string, userID?: number): void {
  devices(run.outside).set(device, { token, userID });
}

export function switchPushes(run: Run, device: string, isOn: boolean): void {
  if (isOn) silent(run.outside).delete(device);
  else silent(run.outside).add(device);
}

export const takesPushes = ({ run, device }: Pick<Call, 'run' | 'device'>): boolean =>
  !silent(run.outside).has(device);

/** To everybody, or to one user; answers how many devices it went to. */
export function sendPush(run: Run, message: PushMessage, userID?: number): number {
  const wanted = [...devices(run.outside)].filter(
    ([device, known]) => takesPushes({ run, device }) && (!userID || known.userID === userID),
  );
  const reached = new Set(wanted.map(([, { token }]) => token));
  for (const token of reached) {
    const mailbox = mailboxOf(run, token);
    mailbox.messages.push(message);
    mailbox.ring();
  }
  return reached.size;
}

/** Waits for messages, so that they arrive at once. The device says how many of the last answer it has got. */
export async function collectPushes(run: Run, token: string, got: number): Promise<PushMessage[]> {
  const mailbox = mailboxOf(run, token);
  mailbox.messages.splice(0, got);
  if (!mailbox.messages.length) {
    await new Promise<void>((resolve) => {
      mailbox.ring();
      mailbox.ring = resolve;
      setTimeout(resolve, 20_000).unref();
    });
  }
  return [...mailbox.messages];
}

function mailboxOf(run: Run, token: string): Mailbox {
  const all = mailboxes(run.outside);
  if (!all.has(token)) all.set(token, { messages: [], ring: () => {} });
  return all.get(token)!;
}
