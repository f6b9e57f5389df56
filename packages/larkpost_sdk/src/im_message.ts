import { clock } from '@atrio/basics';
import { type JsonMap, loose, toList, toMap } from '@atrio/network';
import type { IMClient } from './im_client';
import { ImFailure, type ImHttp } from './im_http';
import { PictureInfo } from './im_models';
import { sign } from './signature';

/** Calls about single messages. */
export class IMMessage {
  constructor(
    private readonly http: ImHttp,
    private readonly im: IMClient,
  ) {}

  /** So many messages before the one with this id, or the last ones; newest first. */
  async history(linkUser: string, nodeMarker = ''): Promise<JsonMap[]> {
    const marker = nodeMarker && { node_marker: nodeMarker };
    const params = { link_user: linkUser, limit: '30', ...Object(marker) };
    const { data } = await this.http.ask('GET', 'message/historical', params);
    return toList(toMap(data).data).map(toMap);
  }

  /** Those written after a time ("yyyy-MM-dd HH:mm:ss"), newest first. */
  async newest(conversation: string, lastTime = ''): Promise<JsonMap[]> {
    const since = lastTime && { last_time: lastTime };
    const { data } = await this.http.ask('GET', 'message/newest', { conversation, ...Object(since) });
    return toList(data).map(toMap);
  }

  async uploadPicture(
    picture: Blob,
    onProgress: (sent: number, total: number) => void,
  ): Promise<PictureInfo> {
    const body = new FormData();
    body.set('picture', picture, `${clock.now()}.jpg`);
    const info = new PictureInfo(
      (await this.http.ask('POST', 'upload/picture', {}, { body, onProgress })).data,
    );
    if (!info.imgUrl) throw new ImFailure(0, '圖片上傳失敗');
    return info;
  }

  /** A visitor has signed in: the chats of this device become the user's. */
  migrate = (fromUid: string) => this.http.tell('message/migrate', { from_uid: fromUid });

  /** Sends a card without a chat being open. The service's copy of the message, or an `ImFailure`. */
  async send(content: string, targetUid: string): Promise<JsonMap> {
    const { baseUrl = '', appKey = '', appId = '' } = this.im.options ?? {};
    const address = `${baseUrl.split('://')[1] ?? ''}/message/send`.replaceAll('//', '/');
    const params = async (token: string) => {
      const fields = { token, type: 'Msg:Customize', target_uid: targetUid, content, device: 'android' };
      return { ...fields, ...sign(appKey, fields, address, await this.timestamp()), _appid: appId };
    };
    return toMap((await this.http.ask('POST', 'message/send', params)).data);
  }

  /** The service's clock; 0 when it can't be had. */
  private timestamp(): Promise<number> {
    return this.http.ask('GET', 'common/getTimestamp', {}).then(
      ({ data }) => loose.int(toMap(data)._timestamp),
      () => 0,
    );
  }
}
