import type { JsonMap } from '@atrio/network';

/** What is kept for browsers still to come: messages, and characters in all of them. */
const mostMessages = 1000;
const mostCharacters = 2 ** 24;
/** Browsers whose place is kept. */
const mostVisits = 1000;

/** Browsers can't be called: they ask for messages, and each gets every message once, but for its own. */
export class Visits {
  private readonly messages: { json: string; from?: string }[] = [];
  private characters = 0;
  /** How many messages have been dropped since the room was opened. */
  private dropped = 0;
  /** By visit, the number of the message that is next. */
  private readonly places = new Map<string, number>();

  /** `from` is the visit that said it. */
  add(message: JsonMap, from?: string): void {
    const json = JSON.stringify(message);
    this.messages.push({ json, from });
    this.characters += json.length;
    while (this.messages.length > mostMessages || this.characters > mostCharacters) {
      this.characters -= this.messages.shift()!.json.length;
      this.dropped++;
    }
  }

  begin(visit: string): void {
    if (!this.has(visit)) this.keepPlace(visit, 0);
  }

  has(visit: string): boolean {
    return this.places.has(visit);
  }

  /** The oldest message that this visit hasn't had, as JSON. */
  next(visit: string): string | undefined {
    let place = Math.max(this.places.get(visit) ?? 0, this.dropped) - this.dropped;
    while (this.messages[place]?.from === visit) place++;
    const message = this.messages[place];
    this.keepPlace(visit, this.dropped + place + (message ? 1 : 0));
    return message?.json;
  }

  private keepPlace(visit: string, place: number) {
    this.places.delete(visit); // who asked last is the last to be forgotten
    this.places.set(visit, place);
    if (this.places.size > mostVisits) this.places.delete(this.places.keys().next().value!);
  }
}
