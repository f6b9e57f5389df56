/*
 * Keeps the homes that people describe for decoration, for members and visitors alike. Each
 * profile belongs to an `ownerKey`, and reading or changing goes through `ownProfiles`, so nobody
 * reaches another's. Creating and changing share `write`, which copies the sent fields. After a
 * sign-in, what was stored under the device key moves to the key of the member.
 */
import { isMobile } from '../accounts/accounts';
import { refuse } from '../core/api_error';
import { type Call, userKey } from '../core/call';
import type { Fields } from '../core/call_fields';
import { get, post, putBody } from '../core/endpoint';
import { find } from '../core/find';
import { newId } from '../core/new_id';
import { callSlots, profile } from '../replies/profile';
import type { DecorationProfile } from '../world';

export const profileEndpoints = [
  get('api/newUserProfiles', (call) => ({
    data: ownProfiles(call).map((item) => profile(call.world, item)),
  })),

  post('api/newUserProfiles', (call) => {
    const { profiles } = call.world;
    const { ownerKey } = call;
    if (!ownerKey) refuse('無法辨識裝置，請登入後再試');
    // Starts blank, with 0 and '' for what isn't chosen yet, since `write` touches only the fields
    // that were sent.
    const item: DecorationProfile = {
      id: newId(call.run),
      ownerKey,
      regionId: 0,
      roomId: 0,
      hallId: 0,
      bathId: 0,
      kindId: 0,
      styleId: 0,
      spaceId: 0,
      size: 0,
      budget: 0,
      nickname: '',
      contact: '',
      forwardingNumber: '',
      planTime: '',
      callTimes: [],
      detail: '',
    };
    // Before the `push`, so that a refused contact leaves no empty profile behind.
    write(item, call.fields);
    profiles.push(item);
  }),

  putBody('api/newUserProfiles/:id', (call) => {
    const item = find(ownProfiles(call), call.id('id'), '找不到這份裝修檔案');
    write(item, call.fields);
  }),

  // After a sign-in: homes that were described on this device as a visitor join the account, and what companies were
  // asked about them.
  post('api/newUserProfilesSync', ({ world, member, deviceKey }) => {
    // Without a device key there is nothing to take over.
    if (!deviceKey) return;
    const key = userKey(member);
    for (const item of world.profiles) if (item.ownerKey === deviceKey) item.ownerKey = key;
    for (const item of world.consultations) if (item.senderKey === deviceKey) item.senderKey = key;
  }),
];

/**
 * A caller without a key gets an empty list.
 */
function ownProfiles({ world, ownerKey }: Call): DecorationProfile[] {
  return ownerKey ? world.profiles.filter((item) => item.ownerKey === ownerKey) : [];
}

/**
 * From the name of the form field to the property it fills.
 */
const numbers = {
  region_id: 'regionId',
  room: 'roomId',
  hall: 'hallId',
  bath: 'bathId',
  kind: 'kindId',
  style: 'styleId',
  space: 'spaceId',
  size: 'size',
  budget_value: 'budget',
} as const;
const texts = { nickname: 'nickname', plan_time: 'planTime', detail: 'detail' } as const;

/** Fields that weren't sent keep their value; a refused one changes nothing. */
function write(item: DecorationProfile, fields: Fields): void {
  // Checked ahead of every assignment below; moved further down, a refusal would leave the profile
  // half changed.
  const contact = fields.text('contact').trim();
  if (contact && !isMobile(contact)) refuse('請輸入正確的行動電話');
  for (const [name, key] of Object.entries(numbers))
    if (fields.has(name)) item[key] = Math.max(0, fields.int(name));
  for (const [name, key] of Object.entries(texts))
    if (fields.has(name)) item[key] = fields.text(name).slice(0, 500);
  if (fields.has('call_time')) item.callTimes = readCallTimes(fields);
  if (fields.has('contact')) {
    item.contact = contact;
    // The extension follows from the id: profile 12 gets 10022. An empty contact clears the
    // forwarding number too.
    item.forwardingNumber = contact && `02-7700-0123 轉 ${10_010 + item.id}`;
  }
}

/** Places of times of day, from 1. */
export const readCallTimes = (fields: Fields): number[] =>
  fields
    .text('call_time')
    .split(',')
    .map(Number)
    .filter((slot) => callSlots[slot - 1]);
