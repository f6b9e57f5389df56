import { ToastManager } from '@atrio/toolkit';
import type { InspirationSource } from '../../models/inspiration_item';
import { HistoryController } from './history_controller';
import type { HistoryKind } from './history_lists';

/** Lets the user pick from what was looked at; closes with what is ticked, in the order of the tabs. */
export class HistoryPickerController extends HistoryController {
  override readonly kinds: readonly HistoryKind[] = ['work', 'img', 'article', 'topic', 'video', 'company'];
  override readonly isSelectMode = true;
  /** Not counted here. */
  override onTabBarClick = this.onPageChanged;

  onFinishTap = (): void => {
    const picked = this.kinds.flatMap((source_type): InspirationSource[] => {
      const entries: { id: string | number; selected: boolean }[] = this.lists[source_type].items;
      return entries
        .filter(({ selected }) => selected)
        .map(({ id }) => ({ source_type, source_id: `${id}` }));
    });
    if (picked.length) this.pop(picked);
    else ToastManager.show('請選擇添加的瀏覽記錄');
  };
}
