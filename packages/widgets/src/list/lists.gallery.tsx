/*
 * Builds a gallery entry whose demos show the list widgets at work on made-up homes. Three of them
 * call useHomes, which gives each its own PagedLoader fed by loadHomes, so removing a card in one
 * leaves the others alone. The rest need no loader.
 */
import { PagedLoader, u } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { BallPulseIndicator } from './ball_pulse_indicator';
import { Floats } from './floats';
import { PageStateFlowLoad } from './flow_skeleton';
import { ListView } from './list_view';
import css from './lists.gallery.module.css';
import { ScrollingList } from './scrolling_list';
import { Bone, Skeleton } from './skeleton';
import { Waterfall } from './waterfall';
import { WrapperEasyRefresh } from './wrapper_easy_refresh';

type Home = { name: string; ratio: number; color: string };

const colors = ['#cda685', '#b3bdbd', '#b1a390', '#a9a57e'];
const names = [
  '日光客廳',
  '老屋新生，把院子裡的樹留在窗前',
  '木質調的家',
  '給三隻貓的十五坪小宅，收納也能好看',
];

/** A thousand homes, then the end. */
async function loadHomes(page: number): Promise<Home[]> {
  await new Promise((resolve) => setTimeout(resolve, 800));
  // Pages 1 to 50 give 20 homes each; page 51 and later are empty, after the same 800 ms wait.
  if (page > 50) return [];
  // The multipliers keep neighbours from looking alike, yet a page comes out the same each time.
  // On page 1, index 1 gives "1-2" with names[3], ratio 0.8 ((3 + 1) % 5 = 4) and colors[2].
  return Array.from({ length: 20 }, (_, index) => ({
    name: `${page}-${index + 1} ${names[(index * 7) % 4]}`,
    ratio: [1, 0.75, 0.62, 1.2, 0.8][(index * 3 + page) % 5],
    color: colors[(index + page) % 4],
  }));
}

function useHomes() {
  // React runs this initialiser for the first render and keeps its result, so a rerender neither
  // replaces the loader nor loads again.
  const [homes] = useState(() => {
    const list = new PagedLoader<Home>(loadHomes);
    void list.refresh();
    return list;
  });
  return homes;
}

const Homes = observer(() => {
  const homes = useHomes();
  return (
    <WrapperEasyRefresh list={homes} className={css.ground}>
      <div className={css.above}>上方內容</div>
      <div className={css.bar}>分類標籤</div>
      <div style={{ padding: u(8) }}>
        <Waterfall items={homes.items}>
          {(home) => (
            <button
              type="button"
              className={css.home}
              onClick={() => homes.items.splice(homes.items.indexOf(home), 1)}
            >
              <i style={{ aspectRatio: home.ratio, backgroundColor: home.color }} />
              <span className="line2">{home.name}</span>
            </button>
          )}
        </Waterfall>
      </div>
    </WrapperEasyRefresh>
  );
});

/**
 * Picture heights are 120 / ratio: 160 design units for 0.75, 100 for 1.2.
 */
const Rows = () => (
  <WrapperEasyRefresh
    floats={
      <button type="button" className={css.float}>
        新增
      </button>
    }
  >
    <ListView
      list={useHomes()}
      skeleton={
        <Skeleton count={8}>
          <div className={css.row}>
            <Bone width={160} height={120} radius={12} />
            <Bone width={400} height={32} />
          </div>
        </Skeleton>
      }
    >
      {(home) => (
        <div className={css.row}>
          <i style={{ height: u(120 / home.ratio), backgroundColor: home.color }} />
          {home.name}
        </div>
      )}
    </ListView>
  </WrapperEasyRefresh>
);

/**
 * Without onRefresh or a skeleton, ScrollingList falls back to list.refresh() and its own loading
 * sign.
 */
const WholePage = () => (
  <ScrollingList list={useHomes()} header={<div className={css.bar}>上方內容</div>}>
    {({ name }) => <div className={css.row}>{name}</div>}
  </ScrollingList>
);

/**
 * The full height with overflow makes this div a scroller of its own.
 */
const FloatingButton = () => (
  <div style={{ height: '100%', overflow: 'auto' }}>
    {names.map((name) => (
      <div key={name} className={css.above}>
        {name}
      </div>
    ))}
    <Floats>
      <button type="button" className={css.float}>
        新增
      </button>
    </Floats>
  </div>
);

/**
 * Homes sits in an arrow because observer returns a memo object, not a plain function like Rows.
 */
export const gallery = {
  title: 'Lists',
  demos: {
    'WrapperEasyRefresh, Waterfall (a tap removes a card)': { height: 640, demo: () => <Homes /> },
    'ListView, Skeleton and Bone, with a floating button': { height: 420, demo: Rows },
    ScrollingList: { height: 420, demo: WholePage },
    Floats: { height: 240, demo: FloatingButton },
    PageStateFlowLoad,
    BallPulseIndicator: { height: 70, demo: BallPulseIndicator },
  },
};
