import type { StrategyController } from './strategy_controller';
import {
  appBarProgressAt,
  contentOffset,
  followContent,
  headerOffset,
  scrollTopOf,
  sectionAt,
} from './strategy_scroll_rules';

type StrategyElements = {
  /** Scrolls the page, and with it the items. */
  scroller: HTMLElement;
  header: HTMLElement;
  directory: HTMLElement;
  items: HTMLElement;
};

/** Keeps header, directory and items in step, whichever of them the finger moves. */
export function linkLists(elements: StrategyElements, strategy: StrategyController): () => void {
  const { scroller, header, directory, items } = elements;
  const endOf = (list: HTMLElement) => list.scrollHeight - list.clientHeight;
  const content = { offset: 0, end: 0 };
  /** Exact; the browser rounds what it is told. */
  let directoryOffset = 0;
  let stopMoving: (() => void) | undefined;

  const anchors = () => {
    const sections = Array.from(items.children, (section) => (section as HTMLElement).offsetTop);
    return sections.map((top) => top - sections[0]);
  };

  const slideHeader = () => {
    const height = header.offsetHeight;
    const offset = headerOffset(content.offset, directoryOffset, height);
    const ahead = offset - (scroller.scrollTop - content.offset);
    header.parentElement!.style.translate = `0 ${-offset}px`;
    items.style.translate = ahead > 0.5 ? `0 ${-ahead}px` : '';
    strategy.model.appBarProgress = appBarProgressAt(offset, height);
  };

  const onScroll = () => {
    const next = contentOffset(scroller.scrollTop, header.offsetHeight);
    content.end = contentOffset(endOf(scroller), header.offsetHeight);
    directoryOffset = followContent({ offset: directoryOffset, end: endOf(directory) }, content, next);
    content.offset = next;
    if (!stopMoving) strategy.select(sectionAt(anchors(), next));
    slideHeader();
    directory.scrollTop = directoryOffset;
  };

  const onDirectoryScroll = () => {
    if (Math.abs(directory.scrollTop - directoryOffset) < 1) return; // it followed the items
    directoryOffset = directory.scrollTop;
    slideHeader();
  };

  const stop = () => {
    stopMoving?.();
    stopMoving = undefined;
  };
  strategy.scrollToSection = (section) => {
    stop();
    const top = scrollTopOf(anchors()[section], header.offsetHeight);
    stopMoving = moveTo(scroller, Math.min(top, endOf(scroller)), () => (stopMoving = undefined));
  };

  const listening = new AbortController();
  const options = { signal: listening.signal, passive: true };
  scroller.addEventListener('scroll', onScroll, options);
  directory.addEventListener('scroll', onDirectoryScroll, options);
  for (const touch of ['touchstart', 'wheel']) scroller.addEventListener(touch, stop, options);
  return () => {
    listening.abort();
    stop();
  };
}

const moveTime = 260;

/** Scrolls there evenly, in the same short time from anywhere. */
function moveTo(scroller: HTMLElement, top: number, onEnd: () => void): () => void {
  const from = scroller.scrollTop;
  const start = performance.now();
  let frame = requestAnimationFrame(function move(now) {
    const time = Math.min(Math.max((now - start) / moveTime, 0), 1);
    scroller.scrollTop = from + (top - from) * (0.5 - Math.cos(time * Math.PI) / 2);
    // The last step's scroll event comes before the next frame.
    frame = requestAnimationFrame(time < 1 ? move : onEnd);
  });
  return () => cancelAnimationFrame(frame);
}
