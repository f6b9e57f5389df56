/*
 * Lays a hint over the tab page that points to certain tabs. TabPage shows the mark whose number
 * is in tabs.coachMark, and each mark gives the button its own handler from the controller. Mask
 * repeats the bar with a slot for each of tabs.items, empty ones included, so that the tabs
 * pointed to keep their position in the row, drawn as selected.
 */
import { useCover } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef } from 'react';
import css from './coach_marks.module.css';
import { TabBarItem } from './tab_bar_item';
import { collectionNickname } from './tab_model';
import type { TabsController } from './tabs_controller';

type MarkProps = { tabs: TabsController };

/** Points to learn-decoration and find-designer. */
export const CoachMark1 = observer(({ tabs }: MarkProps) => (
  <Mask tabs={tabs} highlighted={['Category', 'Designer']} onTap={tabs.onMask1Tap}>
    <img
      className={css.category}
      data-designer={tabs.isDesigner || undefined}
      src="/assets/images/mask/mask_tab_category.webp"
      alt="裝修的學問，這裡慢慢學"
    />
    <img
      className={css.designer}
      data-designer={tabs.isDesigner || undefined}
      src="/assets/images/mask/mask_tab_designer.webp"
      alt="好設計師在這裡"
    />
  </Mask>
));

/** Points to the boards. */
export const CoachMark2 = ({ tabs }: MarkProps) => (
  <Mask tabs={tabs} highlighted={['Collection']} onTap={tabs.onMask2Tap}>
    <img
      className={css.collection}
      src="/assets/images/mask/mask_tab_collection.webp"
      alt="喜歡的作品，都收在這裡"
    />
  </Mask>
);

/**
 * The names in highlighted are matched with the type of each of tabs.items. One that is not among
 * them lights nothing, as 'Collection' would with designerTabs.
 */
type MaskProps = MarkProps & { highlighted: string[]; onTap: () => void; children: ReactNode };

/** Darkens everything but the tabs that are pointed to. */
const Mask = observer(({ tabs, highlighted, onTap, children }: MaskProps) => {
  const mask = useRef<HTMLDivElement>(null);
  // Takes the first name only, so the order in highlighted counts: for CoachMark1 it is
  // 'Category'.
  useCover(mask, { shows: highlighted[0] });
  return (
    <div ref={mask} className={css.mask} role="dialog" aria-modal aria-label="使用提示" tabIndex={-1}>
      <button type="button" className={css.done} onClick={onTap}>
        我知道了
      </button>
      <div className={css.pointers}>{children}</div>
      <div className={css.bar}>
        {tabs.items.map((item) => (
          <div key={item.type} className={css.slot}>
            {highlighted.includes(item.type) && (
              <div className={css.spot}>
                <TabBarItem
                  item={item.type === 'Collection' ? { ...item, label: collectionNickname } : item}
                  isSelected
                />
              </div>
            )}
          </div>
        ))}
      </div>
    </div>
  );
});
