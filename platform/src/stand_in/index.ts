// Controls that a real platform doesn't have: for tests, and for the outside services that it stands in for.

import { isEmail } from '../accounts/accounts';
import { sentCodes } from '../accounts/one_time_codes';
import { cutConnections } from '../chat/chat_sockets';
import { ApiError, refuse } from '../core/api_error';
import type { Fields } from '../core/call_fields';
import { get, post, remove } from '../core/endpoint';
import { geocoderEndpoints } from './geocoder';
import { addOrder, dropOrders, type Order, openOrders } from './orders';
import { asProvider, giveOutsideToken, revokeOutsideToken } from './outside_accounts';
import { collectPushes, sendPush } from './push_service';
import { addNote, dropNotes, notesOf } from './recorder';
import { signedInPage, signInPage } from './sign_in_page';
import { videoSiteEndpoints } from './video_site';

export const standInEndpoints = [
  post('_stand_in/reset', ({ run }) => run.restart()),

  // The body is an `Order`.
  post('_stand_in/orders', ({ run, fields }) => addOrder(run, readOrder(fields))),
  get('_stand_in/orders', ({ run }) => openOrders(run)),
  remove('_stand_in/orders', ({ run }) => dropOrders(run)),

  get('_stand_in/codes', ({ run }) => sentCodes(run)),

  // Cuts everybody off the chat, as a tunnel does. Clients come back by themselves.
  post('_stand_in/cut', ({ run }) => cutConnections(run)),

  // { service, event, data }, or a list of such records.
  post('_stand_in/record', ({ run, fields }) => {
    for (const note of fields.has('service') ? [fields] : fields.groups())
      addNote(run, note.text('service'), note.text('event'), note.value('data'));
  }),
  get('_stand_in/records', ({ run, fields }) => notesOf(run, fields.text('service'))),
  remove('_stand_in/records', ({ run }) => dropNotes(run)),

  // { title, body, type, push_id, options, user_id }: `type` and `options` say what a tap opens, as in a jump
  // description. Without a user it goes to every device.
  post('_stand_in/pushes', ({ run, fields }) => {
    const [title, body] = [fields.text('title'), fields.text('body')];
    const data = {
      type: fields.text('type'),
      push_id: fields.text('push_id'),
      options: JSON.stringify(fields.value('options') ?? {}),
    };
    const message = { data, ...(title && { notification: { title, body } }) };
    return { devices: sendPush(run, message, fields.int('user_id')) };
  }),
  get('_stand_in/pushes', ({ run, fields }) => collectPushes(run, fields.text('token'), fields.int('got'))),

  get('_stand_in/sign_in/:provider', ({ parameters }) => signInPage(asProvider(parameters.provider))),
  post('_stand_in/sign_in/:provider', ({ run, fields, parameters }) => {
    const provider = asProvider(parameters.provider);
    const [name, email] = [fields.text('name').trim(), fields.text('email').trim().toLowerCase()];
    if (!name || !isEmail(email)) return signInPage(provider, '請填寫姓名和正確的電子信箱');
    return signedInPage(provider, giveOutsideToken(run, { provider, name, email }));
  }),
  remove('_stand_in/graph/me/permissions', ({ run, fields }) => {
    if (!revokeOutsideToken(run, fields.text('access_token'))) throw new ApiError(400, '授權已失效');
    return { success: true };
  }),

  ...geocoderEndpoints,
  ...videoSiteEndpoints,
];

function readOrder(fields: Fields): Order {
  const order = fields.toJSON() as Order;
  return fields.text('path') ? order : refuse('An order needs a path');
}
