import { observableRef } from 'mobx';
import type { Message } from './message';

/** The messages of one chat, each once, in the order in which the service has them. */
export class MessageList {
  /** Newest first. */
  @observableRef accessor items: readonly Message[] = [];
  private readonly ids = new Set<string>();

  /** Adds what isn't there yet, from wherever it comes; the answer is how many were new. */
  add(messages: readonly Message[]): number {
    const waiting = new Map(this.items.filter(({ id }) => !id).map((message) => [message.localId, message]));
    const fresh = messages.filter((message) => {
      if (!message.msgId) return !this.items.some(({ localId }) => localId === message.localId);
      if (this.ids.has(message.msgId)) return false;
      const own = message.localId ? waiting.get(message.localId) : undefined;
      this.ids.add(message.msgId);
      own?.accept(message);
      return !own;
    });
    this.items = [...fresh, ...this.items];
    this.settle();
    // Copies of messages that were here before may tell that they have been read meanwhile.
    this.markRead(Math.max(0, ...messages.filter(({ isOwn, read }) => isOwn && read).map(({ id }) => id)));
    return fresh.length;
  }

  /** Before the latest messages come in: drops older ones if others may be missing in between. */
  dropBeyondGap(latest: readonly Message[]): void {
    const oldest = Math.min(...latest.map(({ id }) => id));
    if (!latest.length || this.items.some(({ id }) => id === oldest)) return;
    const isBeyond = ({ id }: Message) => id > 0 && id < oldest;
    for (const { msgId } of this.items.filter(isBeyond)) this.ids.delete(msgId);
    this.items = this.items.filter((message) => !isBeyond(message));
  }

  clear(): void {
    this.items = [];
    this.ids.clear();
  }

  remove(message: Message): void {
    this.items = this.items.filter((item) => item !== message);
  }

  /** One's own message has got its number, and with it its place, or doesn't get through. */
  settle(): void {
    const last = Math.max(...this.items.map(({ id }) => id));
    for (const message of this.items) {
      if (message.msgId) this.ids.add(message.msgId);
      else message.writtenAfter ||= last;
    }
    const isNewer = (one: Message, other: Message) => place(one) - place(other);
    const isInOrder = this.items.every((item, index) => !index || isNewer(this.items[index - 1], item) >= 0);
    if (!isInOrder) this.items = this.items.toSorted((one, other) => isNewer(other, one));
  }

  /** Only what the service has can be a mark for what comes before it. */
  get oldest(): Message | undefined {
    return this.items.findLast(({ id }) => id);
  }

  /** The peer has read the chat, or all of it up to the message with this id. */
  markRead(until = Number.POSITIVE_INFINITY): void {
    for (const message of this.items) {
      if (message.isOwn && message.id && message.id <= until) message.read = 1;
    }
  }
}

/** What is on its way comes last; what doesn't get through stays where it was written. */
const place = ({ id, sendState, writtenAfter }: Message) =>
  id || (sendState === 'sending' ? Number.MAX_SAFE_INTEGER : writtenAfter + 0.5);
