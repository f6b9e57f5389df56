import { DateManager, random } from '@atrio/basics';
import { from, int, type JsonMap, live, loose, Model, map, text } from '@atrio/network';
import { appInfo } from '@atrio/plugins';
import { observable } from 'mobx';
import { kindOf, type MessageKind } from './message_content';

/** `late`: its writer sees that it hasn't gone yet; `failed`: it waits for its writer. */
type SendState = 'sending' | 'late' | 'sent' | 'failed';

type MessageType = 'Msg:Txt' | 'Msg:Img' | 'Msg:Customize';

/** A chat message, as the service has it or on its way there. */
export class Message extends Model(
  {
    /** Grows from message to message; 0 until the service has it. */
    id: int,
    msgId: from('msg_id', text),
    fromUid: from('from_uid', text),
    targetUid: from('target_uid', text),
    conversation: text,
    type: text,
    sendTime: live(from('send_time', text)),
    updatedAt: from('updated_at', text),
    content: map,
    messageDirection: from('message_direction', int),
    read: live(int),
  },
  loose,
) {
  @observable accessor sendState: SendState = 'sent';
  /** The id of the last message there was when this one was written. */
  writtenAfter = 0;
  /** A picture on its way, and how much of it has arrived, from 0 to 1. */
  localFile?: Blob;
  @observable accessor progress = 0;

  get isOwn(): boolean {
    return this.messageDirection === 1;
  }

  /** It goes as soon as it can. */
  get isWaiting(): boolean {
    return this.sendState === 'sending' || this.sendState === 'late';
  }

  get isSent(): boolean {
    return this.sendState === 'sent';
  }

  get kind(): MessageKind {
    return kindOf(this.type, this.content);
  }

  /** The sender's own number for it: by this a copy is known, also where the answer to its sending was lost. */
  get localId(): string {
    return loose.text(this.content.local_id);
  }

  /** The service has it, and says so with a copy. */
  accept(copy: Message): void {
    this.id = copy.id;
    this.msgId = copy.msgId;
    this.sendTime = copy.sendTime;
    this.updatedAt = copy.updatedAt || copy.sendTime;
    this.read = Math.max(this.read, copy.read);
    this.sendState = 'sent';
  }
}

/** A message of one's own that nobody has yet. */
export function writeMessage(targetUid: string, type: MessageType, content: JsonMap): Message {
  const now = DateManager.currentTime();
  const message = new Message({
    type,
    target_uid: targetUid,
    message_direction: 1,
    send_time: now,
    updated_at: now,
    // By `imei` the user's other devices know where it was written; it opens nothing.
    content: { ...content, imei: appInfo.appImei, local_id: random.id() },
  });
  message.sendState = 'sending';
  return message;
}
