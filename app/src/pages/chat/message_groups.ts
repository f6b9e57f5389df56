import type { Message } from '../../im/message';

export type MessageGroup = { key: number; messages: readonly Message[] };

const size = 8;

/**
 * Cuts a chat into groups that stay as they are when messages come in at either end, so that only the group
 * concerned is drawn anew.
 */
export class MessageGroups {
  private numbers = new WeakMap<Message, number>();
  private groups: readonly MessageGroup[] = [];

  /** Newest first, as are the messages. */
  of(items: readonly Message[]): readonly MessageGroup[] {
    const first = Math.max(
      0,
      items.findIndex((item) => this.numbers.has(item)),
    );
    const lists = new Map<number, Message[]>();
    const put = (item: Message, wanted: number, step: number) => {
      const isFull = !this.numbers.has(item) && (lists.get(wanted)?.length ?? 0) >= size;
      const number = isFull ? wanted + step : wanted;
      this.numbers.set(item, number);
      const list = lists.get(number) ?? [];
      lists.set(number, list);
      if (step > 0) list.unshift(item);
      else list.push(item);
      return number;
    };

    let number = this.numbers.get(items[first]) ?? 0;
    const newest = number;
    for (const item of items.slice(first)) {
      // One's own message may have moved to its place among others: groups follow each other all the same.
      number = put(item, Math.min(number, this.numbers.get(item) ?? number), -1);
    }
    number = newest;
    for (const item of items.slice(0, first).toReversed()) number = put(item, number, 1);

    const before = new Map(this.groups.map((group) => [group.key, group]));
    this.groups = [...lists]
      .sort(([one], [other]) => other - one)
      .map(([key, messages]) => {
        const old = before.get(key);
        const isSame =
          old?.messages.length === messages.length &&
          messages.every((item, index) => item === old.messages[index]);
        return isSame ? old : { key, messages };
      });
    return this.groups;
  }
}
