/*
 * Puts a greeting from the editors into the chat between them and the caller, opening that chat if
 * there is none yet. Both ends named in the call are checked first, and the greeting is written
 * once per chat.
 */
import { ApiError } from '../core/api_error';
import { post } from '../core/endpoint';
import { newId } from '../core/new_id';

export const greetingEndpoints = [
  // The editors greet whoever is about to write to them. The call names both ends: neither is taken on trust.
  post('api/im/autoReply', ({ run, world, user, device, ownerKey, fields }) => {
    const editors = `${world.editorial.userId}`;
    // A signed-in caller must name the user id, anyone else the device.
    const isOwnCall = ownerKey !== '' && fields.text('target_uid') === `${user?.id ?? device}`;
    if (fields.text('from_user_id') !== editors || !isOwnCall) throw new ApiError(403, '無法發送訊息');

    const { chats } = world;
    let chat = chats.find(({ uids }) => uids.includes(ownerKey) && uids.includes(editors));
    if (!chat) {
      chat = { id: newId(run), uids: [ownerKey, editors], messages: [] };
      chats.unshift(chat);
    }
    const text =
      '您好，這裡是 Atrio 編輯部。對專題裡的家有任何疑問，或想找類似風格的設計師，都可以告訴我們。';
    // Calling again is harmless to the chat: the same text anywhere in it ends the call without a
    // second message.
    if (chat.messages.some(({ content }) => content.type === 'Msg:Txt' && content.text === text)) return;
    chat.messages.push({
      id: newId(run),
      from: editors,
      to: ownerKey,
      content: { type: 'Msg:Txt', text, isFromSystem: true },
      isRead: false,
      sentAt: run.now(),
    });
  }),
];
