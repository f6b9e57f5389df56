import { ToastManager } from '@atrio/toolkit';
import type { InspirationSource } from '../../models/inspiration_item';
import type { InspirationSetItem } from '../../models/inspiration_set_item';
import { formClient, send } from '../../network';

/** Puts things into a board, and says so; true once the platform has them there. */
export async function addToBoard(
  { id, name }: InspirationSetItem,
  sources: readonly InspirationSource[],
  done = `已加入到靈感集 ${name}`,
): Promise<boolean> {
  const data = sources.map(({ source_id, source_type }) => ({ source_id, source_type }));
  const params = { data, album_id: id };
  const reply = await send(() => formClient.post('/v1/new_album_images', { params }), {
    failed: '添加失敗',
  });
  if (reply) ToastManager.show(done);
  return Boolean(reply);
}
