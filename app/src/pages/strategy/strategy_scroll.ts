import type { StrategyController } from './strategy_controller';
import { appBarProgressAt, followPage, headerOffset, pageOffset, sectionAt } from './strategy_scroll_rules';

type StrategyElements = {
  /** Scrolls the page, and with it the items. */
  scroller: HTMLElement;
  header: HTMLElement;
  directory: HTMLElement;
  items: HTMLElement;
};

/** Keeps header, directory and items in step, whichever of them the finger moves. */
export function linkLists(elements: StrategyElements, strategy: StrategyController): () => void {
  const { header, items } = elements;
  const page = new MovedList(elements.scroller);
  const directory = new MovedList(elements.directory);

  const anchors = () => {
    const sections = Array.from(items.children, (section) => (section as HTMLElement).offsetTop);
    return sections.map((top) => top - sections[0]);
  };
  const headerNow = () => headerOffset(page.offset, directory.offset, header.offsetHeight);
  const slideHeader = () => {
    const offset = headerNow();
    strategy.appBarProgress = appBarProgressAt(offset, header.offsetHeight);
    header.parentElement!.style.translate = `0 ${-offset}px`;
  };

  const onPageScroll = () => {
    const before = { offset: page.offset, end: page.end };
    if (!page.hasMoved()) return;
    directory.moveTo(followPage(directory, before, page.offset, header.offsetHeight));
    strategy.sections.pass(sectionAt(anchors(), page.offset - headerNow()));
    slideHeader();
  };

  const onDirectoryScroll = () => {
    const itemsOffset = page.offset - headerNow();
    if (!directory.hasMoved()) return;
    page.moveTo(pageOffset(itemsOffset, directory.offset, header.offsetHeight));
    slideHeader();
  };

  const detach = strategy.sections.attach({
    scroller: elements.scroller,
    topOf: (section) => Math.min(pageOffset(anchors()[section], 0, header.offsetHeight), page.end),
  });
  const listening = new AbortController();
  const options = { signal: listening.signal, passive: true };
  elements.scroller.addEventListener('scroll', onPageScroll, options);
  elements.directory.addEventListener('scroll', onDirectoryScroll, options);
  return () => {
    listening.abort();
    detach();
  };
}

/** A list that is moved by fingers and by us. Its offset is exact, where the browser rounds what it is told. */
class MovedList {
  offset = 0;
  private told = 0;

  constructor(private readonly element: HTMLElement) {}

  get end(): number {
    return this.element.scrollHeight - this.element.clientHeight;
  }

  moveTo(offset: number): void {
    this.offset = offset;
    this.element.scrollTop = offset;
    this.told = this.element.scrollTop;
  }

  /** Whether it stands elsewhere than we put it; takes over its offset then. */
  hasMoved(): boolean {
    const { scrollTop } = this.element;
    if (scrollTop === this.told) return false;
    this.offset = scrollTop;
    this.told = scrollTop;
    return true;
  }
}
