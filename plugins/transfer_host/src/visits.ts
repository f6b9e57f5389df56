import type { JsonMap } from '@atrio/network';

/** Messages that are kept for browsers still to come. */
const longest = 1000;

/** Browsers can't be called: they ask for messages, and each gets every message once, but for its own. */
export class Visits {
  private readonly messages: { json: JsonMap; from?: string }[] = [];
  /** How many messages have been dropped since the room was opened. */
  private dropped = 0;
  /** By visit, the number of the message that is next. */
  private readonly places = new Map<string, number>();

  /** `from` is the visit that said it. */
  add(json: JsonMap, from?: string): void {
    this.messages.push({ json, from });
    if (this.messages.length <= longest) return;
    this.messages.shift();
    this.dropped++;
  }

  begin(visit: string): void {
    if (!this.has(visit)) this.places.set(visit, 0);
  }

  has(visit: string): boolean {
    return this.places.has(visit);
  }

  /** The oldest message that this visit hasn't had. */
  next(visit: string): JsonMap | undefined {
    let place = Math.max(this.places.get(visit) ?? 0, this.dropped) - this.dropped;
    while (this.messages[place]?.from === visit) place++;
    const message = this.messages[place];
    this.places.set(visit, this.dropped + place + (message ? 1 : 0));
    return message?.json;
  }
}
