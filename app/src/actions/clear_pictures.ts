import { ask, pictureMemory } from '@atrio/widgets';

/** Asks, then lets go of the pictures that can't be seen; true once that is done. */
export async function clearPictures(): Promise<boolean> {
  const isSure = await ask({ content: '確定清理所有暫存嗎？', yes: '清理', no: '取消', isSmall: true });
  if (!isSure) return false;
  pictureMemory.clear();
  return true;
}
