import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { ListDepths } from './list_depths';
import { SnapPager, type SnapPagerProps } from './snap_pager';
import css from './tab_pages.module.css';

type TabPagesProps = Omit<SnapPagerProps, 'className'> & {
  /** The tab bar; it stays in view while the lists scroll. */
  bar: ReactNode;
  /** Places the bar, as `top` does below a floating app bar. */
  barClassName?: string;
};

/**
 * Tabs of long lists inside a page that scrolls as one. A swipe changes the list, and each list comes back as
 * deep as it was left. Stands directly in what scrolls, with the page's header above it.
 */
export function TabPages({ bar, barClassName = '', ...pager }: TabPagesProps) {
  const barBox = useRef<HTMLDivElement>(null);
  const depths = useRef<ListDepths>(null);

  useLayoutEffect(() => {
    const element = barBox.current!;
    depths.current = new ListDepths(element.nextElementSibling as HTMLElement, element, pager.index);
    return depths.current.watchHeight();
  }, []);

  return (
    <>
      <div ref={barBox} className={`${css.bar} ${barClassName}`}>
        {bar}
      </div>
      <SnapPager
        {...pager}
        className={css.pages}
        onStart={() => depths.current?.shiftOthers()}
        onRest={(index) => depths.current?.settle(index)}
      />
    </>
  );
}
