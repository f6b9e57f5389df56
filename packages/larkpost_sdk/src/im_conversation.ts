import { toList, toMap } from '@atrio/network';
import type { ImHttp } from './im_http';
import { ContactConversation, ConversationInfo } from './im_models';

/** Calls about conversations as a whole. A peer is named by the `uid`. */
export class IMConversation {
  constructor(private readonly http: ImHttp) {}

  /** The most recent first. */
  async list(page?: number): Promise<ContactConversation[]> {
    const { data } = await this.http.ask('GET', 'conversation/list', page === undefined ? {} : { page });
    return toList(data).map((json) => new ContactConversation(json));
  }

  delete = (targetUid: string) => this.http.tell('conversation/delete', { target_uid: targetUid });

  /** Everything that the peer has written is read. */
  read = (targetUid: string) => this.http.tell('conversation/read', { target_uid: targetUid });

  /** Nothing when it can't be told. */
  async isOnline(uid: string): Promise<boolean | undefined> {
    const reply = await this.http
      .ask('GET', 'conversation/status', { uids: JSON.stringify([uid]) })
      .catch(() => undefined);
    return reply && Number(toMap(reply.data)[uid]) === 1;
  }

  async info(targetUid: string): Promise<ConversationInfo> {
    const { data } = await this.http.ask('GET', 'conversation/info', { target_uid: targetUid });
    return new ConversationInfo(data);
  }
}
