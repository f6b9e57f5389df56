import { randomBytes } from 'node:crypto';
import { notFound } from '../core/api_error';
import { hour } from '../core/durations';
import { perRun, type Run } from '../core/run';

export const providers = { google: 'Google', facebook: 'Facebook' } as const;
export type Provider = keyof typeof providers;

export function asProvider(name: string): Provider {
  return Object.hasOwn(providers, name) ? (name as Provider) : notFound();
}

/** Somebody's account at an outside service, which is known there by its e-mail address. */
export type OutsideAccount = { provider: Provider; email: string; name: string };

/** People who have an account at every outside service. */
export const outsidePeople = [
  { email: 'yating.lin@example.com', name: '林雅婷' },
  { email: 'kuanyu.chen@example.com', name: '陳冠宇' },
];

const tokens = perRun(() => new Map<string, OutsideAccount & { endsAt: number }>());

export function giveOutsideToken(run: Run, account: OutsideAccount): string {
  const token = randomBytes(24).toString('base64url');
  tokens(run.outside).set(token, { ...account, endsAt: run.now() + hour });
  return token;
}

/** Whom the service gave this token to; nothing for a token that it never gave or took back. */
export function checkOutsideToken(run: Run, provider: Provider, token: string): OutsideAccount | undefined {
  const account = tokens(run.outside).get(token);
  return account?.provider === provider && account.endsAt > run.now() ? account : undefined;
}

export function revokeOutsideToken(run: Run, token: string): boolean {
  return tokens(run.outside).delete(token);
}
