import { perRun, type Run } from '../core/run';

/** A message as a push service hands it to a device. */
type PushMessage = {
  notification?: { title: string; body: string };
  data: Record<string, string>;
};

type Mailbox = { messages: PushMessage[]; ring: () => void };

/** By the token under which a device can be reached. */
const mailboxes = perRun(() => new Map<string, Mailbox>());
/** A device that has got a new token is no longer reached under the old one. */
const tokens = perRun(() => new Map<string, string>());

export function registerToken(run: Run, device: string, token: string): void {
  tokens(run.outside).set(device, token);
}

/** Answers how many devices it went to. */
export function sendPush(run: Run, message: PushMessage): number {
  const reached = new Set(tokens(run.outside).values());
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
