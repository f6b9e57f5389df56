// What a message holds, and how it reads in one line.
import { readJson } from '@atrio/basics';
import { from, type JsonMap, loose, Model, text, toMap } from '@atrio/network';
import { callSlots, type DecorationItem } from '../models/decoration_data';

export type MessageKind = 'text' | 'image' | 'work' | 'info' | 'unknown';

export function kindOf(type: string, content: JsonMap): MessageKind {
  if (type === 'Msg:Txt') return 'text';
  if (type === 'Msg:Img') return 'image';
  const card = type === 'Msg:Customize' && content['customize:type'];
  return card === 'work' || card === 'info' ? card : 'unknown';
}

/** The last message of a chat, as lists show it. */
export function placeholderText(type: string, content: JsonMap): string {
  if (type === 'Msg:Txt') return loose.text(content.content);
  if (type === 'Msg:Img') return '[圖片]';
  if (type !== 'Msg:Customize') return '未知消息';
  return content['customize:type'] === 'work' ? '[作品]' : '[裝修訊息]';
}

/** A work that was sent. */
export class SentWork extends Model({ id: text, title: text, label: text, cover: text }, loose) {}

type WorkToSend = { id: string; title: string; label: string; cover: string };
export const workContent = (work: WorkToSend): JsonMap => ({ 'customize:type': 'work', ...work });

/** What a home owner wants, as a card. */
export class SentProfile extends Model(
  {
    name: text,
    city: text,
    size: text,
    budget: text,
    pattern: text,
    remark: text,
    tel: text,
    /** The service's own spelling. */
    platTime: from('plat_time', text),
    callTime: from('call_time', text),
  },
  loose,
) {
  get planTime(): string {
    const parts = this.platTime.split('-');
    return parts.length > 1 ? `${parts[0]}年${parts.at(-1)}月` : this.platTime;
  }

  /** A number that stands for no time of day is passed over. */
  get callTimes(): string[] {
    return this.callTime.split(',').flatMap((slot) => callSlots[Number(slot) - 1] ?? []);
  }
}

export const infoContent = (item: DecorationItem): JsonMap => ({
  'customize:type': 'info',
  name: item.nickname,
  budget: item.budgetValue,
  size: item.size,
  city: item.regionCn,
  pattern: item.kindCn + item.roomCn + item.hallCn + item.bathCn,
  remark: item.detail,
  tel: item.phoneForward,
  plat_time: item.planTimeCn,
  call_time: item.callTime,
});

/** What the app keeps with a chat account, as JSON text. */
export function readExtend(extend: string) {
  const data = toMap(readJson(extend));
  const role = loose.text(data.role);
  return {
    role,
    companyID: loose.text(data.company_id),
    /** A home owner's number. */
    userContact: role === 'design' ? '' : loose.text(data.contact),
    /** A company's numbers. */
    contact: toMap(data.contact),
  };
}
