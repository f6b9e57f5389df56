import type { InspirationSource } from '../../models/inspiration_item';
import { InspirationDialogManager } from './inspiration_dialog_manager';

/** What can be kept in a board; not every record counts how often it is. */
type Collectable = { isCollect: boolean; collectCount?: number };

/** Lets the user keep something in a board, and keeps its record up to date. True once it is there. */
export async function collect(record: Collectable, item: InspirationSource): Promise<boolean> {
  if (!(await InspirationDialogManager.showSelectDialog([item]))) return false;
  record.isCollect = true;
  if (record.collectCount !== undefined) record.collectCount++;
  return true;
}
