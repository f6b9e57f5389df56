/*
 * Posts a new board and wraps the reply in its model, with findNew handed to sendOnce as the way
 * to look the board up.
 */
import { toList, toMap } from '@atrio/network';
import { InspirationSetItem } from '../../models/inspiration_set_item';
import { formClient, send, sendOnce } from '../../network';

const path = '/v1/new_albums';

/** A new board of this name; nothing after a failure, which is told. */
export async function makeBoard(name: string): Promise<InspirationSetItem | undefined> {
  const post = () => formClient.post(path, { params: { name } });
  const reply = await send(() => sendOnce([path, name], post, () => findNew(name)), { failed: '創建失敗' });
  return reply && new InspirationSetItem(reply);
}

async function findNew(name: string) {
  const { data } = await formClient.get(path, { params: { page: 1 } });
  return toList(data)
    .map(toMap)
    .find((json) => {
      const board = new InspirationSetItem(json);
      // A board counts as the new one if it is the user's own, still empty and named alike; " Loft
      // " finds "Loft".
      return board.isCreator && !board.albumItemsCount && board.name === name.trim();
    });
}
