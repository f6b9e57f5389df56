import { from, int, loose, Model, map, one, text } from '@atrio/network';

export class PictureInfo extends Model(
  { imgUrl: from('img_url', text), thumbnailUrl: from('thumbnail_url', text) },
  loose,
) {}

/** Somebody who chats. `extend` is the app's own part, as JSON text. */
export class User extends Model(
  {
    id: int,
    appId: from('app_id', int),
    uid: text,
    nickname: text,
    avatar: text,
    createdAt: from('created_at', text),
    updatedAt: from('updated_at', text),
    extend: text,
  },
  loose,
) {}

class Conversation extends Model(
  {
    remark: text,
    isMuted: from('is_muted', int),
    isSticked: from('is_sticked', int),
    /** Its id. */
    conversation: text,
  },
  loose,
) {}

export class ConversationInfo extends Model(
  { user: one(User), target: one(User), conversation: one(Conversation) },
  loose,
) {}

/** A row of the conversation list. */
export class ContactConversation extends Model(
  {
    /** The peer's. */
    uid: text,
    nickname: text,
    avatar: text,
    extend: text,
    /** Of the last message. */
    type: from('last_message.type', text),
    content: from('last_message.content', map),
    conversation: text,
    remark: text,
    lastTime: from('last_time', text),
    newMsgCount: from('new_msg_count', int),
    unreadCount: from('unread_count', int),
    isSticked: from('is_sticked', int),
    isMuted: from('is_muted', int),
    isOnline: from('is_online', int),
    isDeleted: from('is_deleted', int),
    lastContactedAt: from('last_contacted_at', text),
    updateAt: from('update_at', text),
  },
  loose,
) {
  /** Lists tell rows apart by it. */
  get id(): string {
    return this.uid;
  }
}
