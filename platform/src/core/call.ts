import type { IncomingHttpHeaders } from 'node:http';
import type { User, World } from '../world';
import { ApiError, notFound } from './api_error';
import type { Fields } from './call_fields';
import type { Run } from './run';
import { sessionUser } from './sessions';

/** The owner of what a user makes. No device can name itself so: its key has another form. */
export const userKey = ({ id }: User): string => `${id}`;

/** One call of a client, as an endpoint sees it. */
export class Call {
  constructor(
    readonly run: Run,
    readonly path: string,
    readonly fields: Fields,
    readonly headers: IncomingHttpHeaders,
    /** Where the client reaches this platform, without a "/" at the end. */
    readonly origin: string,
    readonly parameters: Record<string, string>,
  ) {}

  get world(): World {
    return this.run.world;
  }

  /** A whole number in the path; what isn't one can't name anything. */
  id(name: string): number {
    const text = this.parameters[name];
    return /^\d{1,15}$/.test(text) ? Number(text) : notFound();
  }

  get token(): string {
    return /^Bearer (\S+)$/.exec(this.headers.authorization ?? '')?.[1] ?? '';
  }

  /** The signed-in user, if any. */
  get user(): User | undefined {
    const id = sessionUser(this.run, this.token);
    return id === undefined ? undefined : this.world.users.find((user) => user.id === id);
  }

  /** The signed-in user; visitors are sent to the sign-in. */
  get member(): User {
    const { user } = this;
    if (!user) throw new ApiError(401, '請先登入');
    return user;
  }

  /** The id of the phone or browser, which keeps what a visitor makes. Testers choose their own, in any letters. */
  get device(): string {
    const [, id = ''] = /(?:^| )imei\/(\S+)/.exec(this.userAgent) ?? [];
    try {
      return decodeURIComponent(id);
    } catch {
      return id; // a "%" that encodes nothing
    }
  }

  /** Whose profiles and questions these are: a user, or the device of a visitor; "" when it names none. */
  get ownerKey(): string {
    return this.user ? userKey(this.user) : this.deviceKey;
  }

  /** Whose things are those that were made on this device without an account. */
  get deviceKey(): string {
    return this.device && `device:${this.device}`;
  }

  /** Browsers don't let a page set its own `User-Agent`; it then comes under another name. */
  get userAgent(): string {
    return `${this.headers['x-client-user-agent'] ?? this.headers['user-agent'] ?? ''}`;
  }
}
