// The chat service's own calls. Each carries the chat token; `code` in the answer says whether it worked.

import { createHash } from 'node:crypto';
import { ApiError } from '../core/api_error';
import type { Call } from '../core/call';
import { get, post } from '../core/endpoint';
import { isSameText } from '../core/signature';
import { keepPicture } from '../endpoints/pictures';
import { dayAndTime } from '../replies/taiwan_time';
import { testChatApp } from '../test_settings';
import { chatMessage, conversation } from './chat_replies';
import { cutConnections, isHere } from './chat_sockets';
import { chatsOf, currentUid, findChat, messagesFor, moveChats, openChat } from './conversations';
import { companyBehind, isVisitor, passUid, personBehind, visitorUid } from './people';
import { readConversation, sendMessage } from './send_message';

const pageSize = 20;

/** The caller by the chat token. */
export const passOwner = ({ run, fields }: Call): string =>
  passUid(run, fields.text('token')) ?? refuseToken();

/**
 * The return type `never` lets `passOwner` put this after `??` and still give a plain string.
 */
function refuseToken(): never {
  throw new ApiError(403, '連線已失效，請重新開啟對話');
}

const done = (data?: unknown) => ({ code: 200, message: '', data });

/** Takes only what a visitor has written: `from_uid` is the device's id, which nobody else knows. */
export function moveVisitorChats({ run, fields }: Call, user: string): void {
  const device = fields.text('from_uid');
  // Without a device id, `visitorUid` would hash the same text for every such caller and so name
  // them all alike. Chats move only to an account, so a visitor as the new owner ends here too.
  if (!device || isVisitor(user)) return;
  // Whoever has such a chat open learns the new name on coming back.
  cutConnections(run, moveChats(run, visitorUid(device), user));
}

/** Companies answer by themselves, so they are always there. */
const isOnline = ({ run, world }: Call, uid: string): boolean =>
  isHere(run, uid) || Boolean(companyBehind(world, uid)?.hasChat);

/**
 * Apart from the timestamp, each call resolves its caller with `passOwner` before it touches a
 * chat, so a token that stands for nobody ends in the 403.
 */
export const imEndpoints = [
  get('im/v2/common/getTimestamp', ({ run }) => done({ _timestamp: Math.floor(run.now() / 1000) })),

  get('im/v2/conversation/list', (call) => {
    const uid = passOwner(call);
    // Pages count from 1, and a missing or negative one reads as 1. Page 3 starts at (3 - 1) * 20
    // = 40 and covers rows 40 to 59.
    const first = (Math.max(1, call.fields.int('page')) - 1) * pageSize;
    const chats = chatsOf(call.world, uid).slice(first, first + pageSize);
    return done(
      chats.map((chat) => {
        const peer = chat.uids.find((other) => other !== uid)!;
        return conversation(call.world, chat, uid, isOnline(call, peer));
      }),
    );
  }),

  post('im/v2/conversation/delete', (call) => {
    const uid = passOwner(call);
    const chat = findChat(call.world, uid, call.fields.text('target_uid'));
    // Hides the chat from the caller alone: the messages stay for the peer. If the last id is 57,
    // `messagesFor` shows the caller only ids above 57, so a new message brings the row back. An
    // empty chat stores 0, which counts as nothing deleted.
    if (chat) chat.deletedUntil[uid] = chat.messages.at(-1)?.id ?? 0;
    return done();
  }),

  post('im/v2/conversation/read', (call) => {
    readConversation(call.run, passOwner(call), call.fields.text('target_uid'));
    return done();
  }),

  get('im/v2/conversation/status', (call) => {
    passOwner(call);
    const uids: unknown = JSON.parse(call.fields.text('uids') || '[]');
    const states = (Array.isArray(uids) ? uids : []).map((uid) => [uid, isOnline(call, `${uid}`) ? 1 : 0]);
    return done(Object.fromEntries(states));
  }),

  get('im/v2/conversation/info', (call) => {
    const { run, world, fields } = call;
    const uid = passOwner(call);
    // The client may still hold the uid of a visitor who has since signed in; the chat now stands
    // under the account.
    const peer = currentUid(run, fields.text('target_uid'));
    const isToCompany = companyBehind(world, peer) && !companyBehind(world, uid);
    // Writing to a company opens the chat here, so it has an id before the first message;
    // `chatsOf` leaves it out while it is empty. Other pairs are only looked up, and get an empty
    // id if they have no chat.
    const chat = isToCompany ? openChat(run, uid, peer) : findChat(world, uid, peer);
    return done({
      user: personBehind(world, uid),
      target: personBehind(world, peer),
      conversation: { remark: '', is_muted: 0, is_sticked: 0, conversation: `${chat?.id ?? ''}` },
    });
  }),

  // Newest first, from the message that the caller holds already.
  get('im/v2/message/historical', (call) => {
    const { run, world, fields } = call;
    const uid = passOwner(call);
    const chat = findChat(world, uid, currentUid(run, fields.text('link_user')));
    const before = fields.int('node_marker') || Number.POSITIVE_INFINITY;
    // A limit of 0 must become 30, because `slice(-0)` would return the whole list. 500 is cut to
    // 100.
    const limit = Math.min(100, fields.int('limit') || 30);
    const older = chat ? messagesFor(chat, uid).filter(({ id }) => id < before) : [];
    // With ids 1 to 5, marker 5 and limit 2, the slice keeps 3 and 4, and the reversal answers 4,
    // 3.
    return done({
      data: older
        .slice(-limit)
        .toReversed()
        .map((item) => chatMessage(world, chat!, item, uid)),
    });
  }),

  get('im/v2/message/newest', (call) => {
    const { world, fields } = call;
    const uid = passOwner(call);
    const chat = world.chats.find(({ id, uids }) => id === fields.int('conversation') && uids.includes(uid));
    const since = fields.text('last_time');
    // Times are compared as text, so `last_time` has to come in the form that `send_time` has; an
    // empty one lets all messages through.
    const newer = chat ? messagesFor(chat, uid).filter(({ sentAt }) => dayAndTime(sentAt) > since) : [];
    return done(newer.toReversed().map((item) => chatMessage(world, chat!, item, uid)));
  }),

  post('im/v2/message/migrate', (call) => {
    moveVisitorChats(call, passOwner(call));
    return done();
  }),

  post('im/v2/message/send', (call) => {
    const uid = passOwner(call);
    checkChatSignature(call);
    const { fields } = call;
    const [target, type, content] = ['target_uid', 'type', 'content'].map((name) => fields.text(name));
    return done(sendMessage(call.run, uid, target, type, content));
  }),

  post('im/v2/upload/picture', async (call) => {
    const uid = passOwner(call);
    // A visitor's uid starts with "v" and so isn't a number; its pictures are kept under 0.
    const { url } = await keepPicture(call.run, call.fields.file('picture'), Number(uid) || 0);
    return done({ img_url: url, thumbnail_url: url });
  }),
];

function checkChatSignature({ fields, origin, path }: Call): void {
  // The order of these names is part of the signed text, and a missing field still adds its name
  // and "=".
  const signed = ['content', 'device', 'target_uid', 'token', 'type'];
  const text = [
    `POST${origin.replace(/^\w+:\/\//, '')}/${path}`,
    signed.map((name) => `${name}=${fields.text(name)}`).join('`'),
    testChatApp.key,
    fields.text('_timestamp'),
    fields.text('_randomstr'),
  ].join('');
  const hash = (kind: string, value: string) => createHash(kind).update(value).digest('hex');
  // The md5 is taken over the sha256's hex text, and base64 over the 32 hex characters of the md5
  // rather than its 16 bytes, so the result has 44 characters.
  const expected = Buffer.from(hash('md5', hash('sha256', text))).toString('base64');
  if (!isSameText(expected, fields.text('_signature'))) throw new ApiError(403, '簽名不正確');
}
