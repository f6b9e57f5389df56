// Who somebody is in the chat.

import { createHash, randomBytes } from 'node:crypto';
import type { Call } from '../core/call';
import { perRun, type Run } from '../core/run';
import { sessionUser } from '../core/sessions';
import type { Company, DecorationProfile, World } from '../world';

/** A visitor's name in the chat. Whoever knows the device's own id can open its chats, so nobody else sees that. */
export const visitorUid = (device: string): string =>
  `v${createHash('sha256').update(`chat of ${device}`).digest('hex').slice(0, 20)}`;

/** The caller's name in the chat; '' for a visitor without a device id. */
export const callerUid = ({ user, device }: Call): string =>
  user ? `${user.id}` : device && visitorUid(device);

export const isVisitor = (uid: string): boolean => uid.startsWith('v');

/** What a chat token opens, and the session that it ends with. */
type Pass = { uid: string; session: string };

const passes = perRun(() => new Map<string, Pass>());

export function givePass(call: Call): string {
  const token = randomBytes(24).toString('base64url');
  passes(call.run).set(token, { uid: callerUid(call), session: call.user ? call.token : '' });
  return token;
}

/** Whom the chat token stands for; nobody once that user's session is over. */
export function passUid(run: Run, token: string): string | undefined {
  const pass = passes(run).get(token);
  const isOver = pass?.session && sessionUser(run, pass.session) === undefined;
  return isOver ? undefined : pass?.uid;
}

export const companyBehind = ({ companies, editorial }: World, uid: string): Company | undefined =>
  [editorial, ...companies].find(({ userId }) => `${userId}` === uid);

/** What somebody has told about the home; a visitor's profile belongs to the device. */
export const profileBehind = ({ profiles }: World, uid: string): DecorationProfile | undefined =>
  profiles.find(({ ownerKey }) => {
    const [, device] = ownerKey.split('device:');
    return uid === (device ? visitorUid(device) : ownerKey);
  });

/** How the others see somebody. `extend` is the app's own part, as JSON text. */
export function personBehind(world: World, uid: string) {
  const company = companyBehind(world, uid);
  if (company) {
    const { phone, name, logo, id } = company;
    const number = phone
      ? { [phone.isMobile ? 'mobile' : 'tel']: `${phone.hostTel},${phone.extension}` }
      : {};
    return person(uid, name, logo, { role: 'design', company_id: `${id}`, contact: number });
  }
  const user = world.users.find(({ id }) => `${id}` === uid);
  const name = user?.nickname ?? `訪客${uid.slice(1, 5)}`;
  return person(uid, name, user?.avatar ?? '', {
    role: 'user',
    contact: profileBehind(world, uid)?.forwardingNumber ?? '',
  });
}

const person = (uid: string, nickname: string, avatar: string, extend: object) => ({
  uid,
  nickname,
  avatar,
  extend: JSON.stringify(extend),
});
