import { readJson } from '@atrio/basics';
import { logE } from '@atrio/log_wrapper';
import { isJsonMap, type JsonMap, loose, toMap } from '@atrio/network';

/** What the service says over the socket: a message, or a note such as "Sys:MsgReaded". */
export class ImBaseModel {
  readonly data: JsonMap;

  constructor(readonly rawText: string) {
    this.data = parse(rawText, 'Im接收消息解析为Map失败');
  }

  get type(): string {
    return loose.text(this.data.type);
  }

  get isMessage(): boolean {
    return this.type.startsWith('Msg:');
  }

  /** A copy of what the same user wrote on another device comes as JSON text. */
  get contentMap(): JsonMap {
    const { content } = this.data;
    return this.type === 'Sys:Sync' ? parse(loose.text(content), 'Im同步消息解析为Map失败') : toMap(content);
  }
}

/** Chats are private: what can't be read is told by its length. */
function parse(text: string, complaint: string): JsonMap {
  const value = readJson(text);
  if (isJsonMap(value)) return value;
  logE(`${complaint}，长度：${text.length}`);
  return {};
}
