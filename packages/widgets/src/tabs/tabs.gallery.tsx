/*
 * Shows the tab bars in their various looks, each with a state of its own so that it answers taps.
 * Bars without pages get their index and setter from `Choice`, and with no `TabPosition` they move
 * to the chosen tab by themselves. `Pages` joins a bar to a pager instead: both share one index
 * and one `TabPosition`, through which the pager tells the bar where it stands.
 */
import { type ReactNode, useState } from 'react';
import { ButtonsTabBar } from './buttons_tab_bar';
import { SnapPager } from './snap_pager';
import { ImageTabIndicator, RoundTabIndicator } from './tab_indicators';
import { TabPosition } from './tab_position';
import css from './tabs.gallery.module.css';
import { WrapperTabBar } from './wrapper_tab_bar';

/** Gives a bar its choice. */
function Choice({
  bar,
  start = 0,
}: {
  /**
   * A function, not an element, because the bar needs the current index at each render.
   */
  bar: (index: number, onTap: (i: number) => void) => ReactNode;
  start?: number;
}) {
  // `start` counts at the first render only; a later value changes nothing.
  const [index, setIndex] = useState(start);
  return bar(index, setIndex);
}

/**
 * The demos start at 1, the second room, and at 7, the last but one, which the row has to scroll
 * to where it is too narrow.
 */
const rooms = ['推薦', '客廳', '廚房', '臥室', '兒童房', '書房', '衛浴', '陽台', '玄關'];
/**
 * Gives both the tabs and the pages, so that an index means the same in either. The words also
 * serve as keys and must differ.
 */
const kinds = ['案例', '圖片', '文章', '專題', '影音'];

function Pages() {
  // The middle one of five, so there are two pages to swipe to at either side.
  const [index, setIndex] = useState(2);
  // Kept in state to stay the same object for bar and pager through all renders.
  const [position] = useState(() => new TabPosition());
  // `setIndex` serves taps here and `onPageChange` below, so both ways of turning end in the same
  // index.
  const bar = { index, position, onTap: setIndex };
  return (
    <div className={css.column}>
      <WrapperTabBar
        {...bar}
        tabs={kinds}
        labelPadding={0}
        labelStyle={{ weight: 400 }}
        indicator={
          <RoundTabIndicator width={140} height={60} radius={30} color="var(--ground)" alignment="center" />
        }
      />
      <SnapPager index={index} onPageChange={setIndex} position={position}>
        {kinds.map((kind) => (
          <div key={kind} className={css.page}>
            {kind}
          </div>
        ))}
      </SnapPager>
    </div>
  );
}

/**
 * A demo is a function that renders it, or an object that adds a height, as for the pages. The
 * growing labels go from 28 to 32, a `--growth` of 32 / 28 - 1, about 0.14. The
 * `RoundTabIndicator` without a width takes the tab's width less the label padding of 30 at both
 * sides.
 */
export const gallery = {
  title: 'Tabs',
  demos: {
    'scrolling row, drawing below': () => (
      <Choice
        start={1}
        bar={(index, onTap) => (
          <WrapperTabBar
            {...{ index, onTap }}
            tabs={rooms}
            isScrollable
            labelPadding={34}
            indicator={
              <ImageTabIndicator name="search/search_tab_indicator" width={60} height={16} bottomOffset={4} />
            }
          />
        )}
      />
    ),
    'growing labels on dark ground, gradient below': () => (
      <Choice
        bar={(index, onTap) => (
          <WrapperTabBar
            {...{ index, onTap }}
            className={css.dark}
            tabs={['人氣榜', '服務榜', '風格榜']}
            labelStyle={{ size: 32, color: '#fff' }}
            unselectedLabelStyle={{ size: 28, color: 'rgb(255 255 255 / 80%)' }}
            indicator={
              <RoundTabIndicator
                width={48}
                height={6}
                bottomOffset={6}
                color="linear-gradient(90deg, #ffef00, #ff771f)"
              />
            }
          />
        )}
      />
    ),
    'labels of one width, a bar as wide as the label': () => (
      <Choice
        bar={(index, onTap) => (
          <WrapperTabBar
            {...{ index, onTap }}
            tabs={['文章', '影音', '動態', '詳情']}
            isScrollable
            labelPadding={30}
            labelWidth={100}
            indicator={<RoundTabIndicator />}
          />
        )}
      />
    ),
    'buttons, far one chosen': () => (
      <Choice
        start={7}
        bar={(index, onTap) => (
          <ButtonsTabBar
            {...{ index, onTap }}
            tabs={rooms}
            height={64}
            radius={32}
            padding={32}
            gap={20}
            unselectedDecoration={{ background: '#f5f5f5', color: '#666' }}
          />
        )}
      />
    ),
    'buttons with a gradient': () => (
      <Choice
        bar={(index, onTap) => (
          <ButtonsTabBar
            {...{ index, onTap }}
            tabs={['北歐', '日式', '工業']}
            height={64}
            radius={32}
            padding={32}
            gap={20}
            selectedDecoration={{ background: 'linear-gradient(90deg, #ffdf9c, #fff)', color: '#82431b' }}
            unselectedDecoration={{ background: '#593173', color: '#fff' }}
          />
        )}
      />
    ),
    'pages that fill their place': { height: 160, demo: Pages },
  },
};
