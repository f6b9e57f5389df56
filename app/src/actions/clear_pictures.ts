import { AlertManager, pictureMemory } from '@atrio/widgets';

/** Asks, then lets go of the pictures that can't be seen; true once that is done. */
export async function clearPictures(): Promise<boolean> {
  const question = { message: '確定清理所有暫存嗎？', confirmText: '清理', cancelText: '取消' };
  if (!(await AlertManager.show(question))) return false;
  pictureMemory.clear();
  return true;
}
