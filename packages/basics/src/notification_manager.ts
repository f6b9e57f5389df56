/** The argument of an event: none, one that may be left out, or one that must be given. */
type Argument<Event> = undefined extends Event ? [arg?: Event] : [arg: Event];
type Callback<Event> = (...arg: Argument<Event>) => void;

interface NotificationObject {
  bindObj: unknown;
  callback: (...arg: unknown[]) => void;
}

/**
 * A bus for events that have no natural owner. `Events` maps each name to its argument (`undefined`: none).
 * A subscriber has one registration for a name; asking for a second changes nothing.
 */
export class NotificationManager<Events extends object> {
  private registrations = new Map<keyof Events, NotificationObject[]>();
  private readonly waiting = new Map<keyof Events, unknown[]>();

  /** The newest event of each of these names waits until somebody hears it; others are lost where nobody does. */
  constructor(private readonly lasting: readonly (keyof Events)[] = []) {}

  /** Hears `name` on behalf of `bindObj`; the answer ends it, as `remove` does. */
  add<Name extends keyof Events>(name: Name, bindObj: unknown, callback: Callback<Events[Name]>): () => void {
    const list = this.registrations.get(name) ?? [];
    if (!list.some((each) => Object.is(each.bindObj, bindObj))) {
      this.registrations.set(name, [
        ...list,
        { bindObj, callback: callback as NotificationObject['callback'] },
      ]);
    }
    const missed = this.waiting.get(name);
    this.waiting.delete(name);
    if (missed) callback(...(missed as Argument<Events[Name]>));
    return () => this.remove(bindObj, name);
  }

  /** Calls everyone registered at this moment, in the order of registration, before it returns. */
  send<Name extends keyof Events>(name: Name, ...arg: Argument<Events[Name]>): void {
    const hearers = this.registrations.get(name) ?? [];
    if (!hearers.length && this.lasting.includes(name)) this.waiting.set(name, arg);
    for (const { callback } of hearers) {
      try {
        callback(...arg);
      } catch (error) {
        // One subscriber's fault must not keep the others, or the sender, from going on.
        queueMicrotask(() => {
          throw error;
        });
      }
    }
  }

  remove(bindObj: unknown, name: keyof Events): void {
    const list = this.registrations.get(name) ?? [];
    this.registrations.set(
      name,
      list.filter((each) => !Object.is(each.bindObj, bindObj)),
    );
  }
}
