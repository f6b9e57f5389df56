import { u } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import {
  type CSSProperties,
  memo,
  type ReactNode,
  type RefObject,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react';
import { CardMeter } from './card_meter';
import { useFirstAppearance } from './item_appear';
import { useNearRange } from './use_near_range';
import type { SeenShare } from './watch_appearance';
import css from './waterfall.module.css';
import { type PlacedCard, WaterfallLayout } from './waterfall_layout';

/** Where the focus was in a card that has gone. */
type LostFocus = { index: number; button: number };

const buttonsOf = (card: Element) => [...card.querySelectorAll<HTMLElement>('button, a, input')];

type RenderCard<Item> = (item: Item, index: number) => ReactNode;

export type WaterfallProps<Item> = {
  /** Told apart as objects: a card belongs to its object, wherever that stands in the list. */
  items: readonly Item[];
  /** Read once. */
  columns?: 1 | 2;
  children: RenderCard<Item>;
  /** An item has come into view for the first time, wholly or the share of it that is given. */
  onAppear?: (item: Item) => void;
  share?: SeenShare;
  /** Between the columns, and between the cards of a column. */
  gap?: string;
  rowGap?: string;
};

/**
 * Cards of any height in two columns, or rows in one. It stands anywhere inside what scrolls and draws only what
 * is near the screen, however long the list is.
 */
export const Waterfall = observer(WaterfallView) as typeof WaterfallView;

function WaterfallView<Item extends object>({
  items,
  columns = 2,
  children: render,
  onAppear,
  share,
  gap = columns === 1 ? '0px' : u(8),
  rowGap = gap,
}: WaterfallProps<Item>) {
  const root = useRef<HTMLDivElement>(null);
  const range = useNearRange(root, items.length);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const [layout] = useState(() => new WaterfallLayout<Item>(columns));
  const [meter] = useState(() => new CardMeter(layout, redraw));
  const { shown, height } = layout.place(items, range);
  const lostFocus = useRef<LostFocus>(undefined);

  // New cards are measured and put in their places before anything is painted.
  useLayoutEffect(() => {
    meter.measureNew();
    const lost = lostFocus.current;
    if (!lost) return;
    // A list that is loaded anew has other cards: who was in one finds the focus in its successor.
    lostFocus.current = undefined;
    const place = shown.findIndex(({ index }) => index === lost.index);
    const successor = root.current!.firstElementChild!.children[place];
    if (successor) buttonsOf(successor)[lost.button]?.focus({ preventScroll: true });
  });

  return (
    <div
      ref={root}
      className={css.waterfall}
      style={{ height, '--columns': columns, '--gap': gap, '--row-gap': rowGap } as CSSProperties}
    >
      <div className={css.cards}>
        {shown.map(({ key, ...card }) => (
          <Card
            key={key}
            {...card}
            meter={meter}
            lostFocus={lostFocus}
            render={render}
            onAppear={onAppear}
            share={share}
          />
        ))}
      </div>
    </div>
  );
}

type CardProps<Item extends object> = Omit<PlacedCard<Item>, 'key'> & {
  meter: CardMeter<Item>;
  lostFocus: RefObject<LostFocus | undefined>;
  render: RenderCard<Item>;
  onAppear?: (item: Item) => void;
  share?: SeenShare;
};

const Card = memo(CardView) as typeof CardView;

function CardView<Item extends object>(props: CardProps<Item>) {
  const { item, index, column, top, meter, lostFocus, render, onAppear, share } = props;
  const root = useRef<HTMLDivElement>(null);
  const place = useRef(index);
  place.current = index;
  useLayoutEffect(
    () => () => {
      const { activeElement } = document;
      if (!root.current!.contains(activeElement)) return;
      const button = buttonsOf(root.current!).indexOf(activeElement as HTMLElement);
      lostFocus.current = { index: place.current, button };
    },
    [lostFocus],
  );
  useFirstAppearance(root, item, onAppear && (() => onAppear(item)), share);
  useLayoutEffect(() => meter.watch(root.current!, item), [meter, item]);
  useLayoutEffect(() => {
    // A feed consists of articles.
    if (!root.current!.querySelector(':scope > article')) root.current!.role = 'article';
  }, []);
  return (
    <div ref={root} className={css.card} data-column={column} style={{ transform: `translateY(${top}px)` }}>
      <Content item={item} index={index} render={render} />
    </div>
  );
}

type ContentProps<Item> = { item: Item; index: number; render: RenderCard<Item> };

/** By itself, so that a card that only moves isn't drawn anew. */
const Content = observer(ContentView) as typeof ContentView;

function ContentView<Item>({ item, index, render }: ContentProps<Item>) {
  return render(item, index);
}
