import { InspirationSetItem } from '../../models/inspiration_set_item';
import { formClient, send } from '../../network';

/** A new board of this name; nothing after a failure, which is told. */
export async function makeBoard(name: string): Promise<InspirationSetItem | undefined> {
  const reply = await send(() => formClient.request('POST', '/v1/new_albums', { params: { name } }), {
    failed: '創建失敗',
  });
  return reply && new InspirationSetItem(reply);
}
