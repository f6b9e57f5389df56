import { afterFrame } from '@atrio/toolkit';
import {
  isValidElement,
  type ReactNode,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type Axis, offsetOf, pageAt, scrollTo, sizeOf } from './scroll_axis';
import css from './snap_pager.module.css';
import type { TabPosition } from './tab_position';
import { useOneTurn } from './use_one_turn';
import { type OnPull, usePull } from './use_pull';

type SnapPagerProps = {
  /** The page in view; a change from outside slides there. */
  index: number;
  /**
   * After a swipe has passed the middle between two pages, and when the page in view has got another place among
   * others that came or went. Where much follows from it, listen to `onRest`, so that nothing is drawn while the
   * pages move.
   */
  onPageChange?: (index: number) => void;
  /** When the pages have come to rest. */
  onRest?: (index: number) => void;
  /** `y` for pages below each other. */
  axis?: Axis;
  /** Lets a tab bar follow the finger. */
  position?: TabPosition;
  /** Draws a page only once it has come into view, and keeps it from then on. */
  isLazy?: boolean;
  /** Draws only so many pages to either side of the one in view: for lists without an end. */
  reach?: number;
  /** The pages change with `index` only, at once. */
  isLocked?: boolean;
  /** A change of `index` from outside shows the page at once. */
  jumps?: boolean;
  /** So much of a page moved, a finger that lets go turns it; half of it, unless said otherwise. */
  turnsAfter?: number;
  /** Lets the first and the last page be pulled beyond the ends. */
  onPull?: OnPull;
  className?: string;
  ref?: RefObject<HTMLDivElement | null>;
  /** With keys, the page in view stays there when others are put in front of it. */
  children: readonly ReactNode[];
};

/** Sizes are rounded: less than this of a page doesn't bring it into view. */
const hair = 0.02;

const keyOf = (page: ReactNode, index: number) => (isValidElement(page) ? page.key : undefined) ?? index;

/** Pages of full size side by side, or below each other; a swipe moves on by one. */
export function SnapPager(props: SnapPagerProps) {
  const { index, onPageChange, axis = 'x', position, isLazy, reach, isLocked, jumps, onPull } = props;
  const { className = '', children, onRest } = props;
  const ownRef = useRef<HTMLDivElement>(null);
  const pager = props.ref ?? ownRef;
  const keys = children.map(keyOf);
  const [, drawAgain] = useState(0);
  const [seen, setSeen] = useState<readonly unknown[]>([keys[index]]);
  // The page at rest: with `reach`, its neighbours are drawn, and it stays in use until another rests. Either takes
  // longer than a frame, so it waits until the first page is there, and the end of each turn.
  const [centre, setCentre] = useState<string | number>();
  // `known`: the page that the owner knows of. `isSliding`: the pages move there without a finger. `isAsked`: somebody
  // wants to see it, and no finger has come since.
  const start = { known: keys[index], pages: keys, isMoving: false, isSliding: false, isAsked: false };
  const state = useRef(start).current;
  usePull(pager, axis, onPull);
  useOneTurn(pager, axis, props.turnsAfter);

  // While the pages move, none comes or goes: the browser would take them from the finger.
  if (!state.isMoving) state.pages = keys;
  const { pages } = state;
  if (!pages.includes(state.known!)) state.known = keys[index];
  const current = pages.indexOf(keys[index]!);

  const see = (...places: number[]) =>
    setSeen((now) => {
      const others = places.map((place) => pages[place]).filter((key) => !now.includes(key));
      return others.length ? [...now, ...others] : now;
    });
  useEffect(() => (isLazy ? see(current) : undefined), [current]);

  useEffect(() => (state.isMoving ? undefined : afterFrame(() => setCentre(keys[index]))), [keys[index]]);

  // Pages that are put in front of the one in view don't move it.
  useLayoutEffect(() => {
    const offset = pages.indexOf(state.known!) * sizeOf(pager.current!, axis);
    scrollTo(pager.current!, axis, offset, 'instant');
  }, [pages.join()]);

  const goToKnown = () => {
    if (!pager.current) return;
    const offset = pages.indexOf(state.known!) * sizeOf(pager.current, axis);
    if (Math.abs(offset - offsetOf(pager.current, axis)) < 1) return;
    state.isMoving = state.isSliding = true;
    scrollTo(pager.current, axis, offset, isLocked || jumps ? 'instant' : 'smooth');
  };

  useLayoutEffect(() => {
    if (keys[index] === state.known || current < 0) return;
    state.known = keys[index];
    state.isAsked = true;
    goToKnown();
  }, [index]);

  // An owner that goes by places alone learns where the page in view is now: all others take no taps.
  useLayoutEffect(() => {
    if (keys[index] !== state.known) onPageChange?.(keys.indexOf(state.known!));
  }, [pages.join()]);

  // Who turns the pages by keys goes on in the next one, which is read out.
  useLayoutEffect(() => {
    const isLeft = document.activeElement?.closest('[inert]')?.parentElement === pager.current;
    if (isLeft) (pager.current!.children[current] as HTMLElement | undefined)?.focus({ preventScroll: true });
  }, [current, centre]);

  const report = (place: number) => {
    if (pages[place] === state.known) return;
    state.known = pages[place];
    onPageChange?.(keys.indexOf(state.known!));
  };

  const onScroll = () => {
    if (!pager.current) return; // closed while it moved
    const at = pageAt(pager.current!, axis);
    state.isMoving = true;
    position?.tell(at, !state.isSliding);
    if (state.isSliding) return;
    const inView = [Math.floor(at + hair), Math.ceil(at - hair)];
    if (isLazy) see(...inView);
    if (reach !== undefined && !inView.every(isDrawn)) setCentre(pages[Math.round(at)]); // a finger was faster
    report(Math.round(at));
  };

  const onScrollEnd = () => {
    if (!pager.current) return; // it has gone while its pages still slid
    const place = Math.round(pageAt(pager.current, axis));
    // The end of a swipe was in the way.
    if (state.isAsked && pages[place] !== state.known) return void afterFrame(goToKnown);
    state.isAsked = state.isMoving = state.isSliding = false;
    setCentre((now) => (now === undefined ? now : pages[place])); // the first frame comes before the neighbours
    onRest?.(keys.indexOf(pages[place]!));
    report(place);
    if (keys.join() !== pages.join()) drawAgain((count) => count + 1);
  };

  const isDrawn = (place: number) => {
    if (place === current) return true;
    if (reach !== undefined) return centre !== undefined && Math.abs(place - pages.indexOf(centre)) <= reach;
    return !isLazy || seen.includes(pages[place]);
  };

  return (
    <div
      ref={pager}
      className={`${css.pager} ${className}`}
      data-axis={axis}
      data-locked={isLocked || undefined}
      onPointerDown={() => {
        state.isAsked = false;
      }}
      onScroll={onScroll}
      onScrollEnd={onScrollEnd}
    >
      {pages.map((key, place) => (
        <div key={key} className={css.page} tabIndex={-1} inert={place !== current && key !== centre}>
          {isDrawn(place) && children[keys.indexOf(key)]}
        </div>
      ))}
    </div>
  );
}
