import type { WaterfallLayout } from './waterfall_layout';

/** Tells the layout how high the drawn cards are: once when they are new, then whenever one changes. */
export class CardMeter<Item extends object> {
  private readonly drawn = new Map<Element, Item>();
  private fresh: HTMLElement[] = [];
  private readonly observer = new ResizeObserver((changes) =>
    this.measure(changes.map(({ target }) => target as HTMLElement)),
  );

  constructor(
    private readonly layout: WaterfallLayout<Item>,
    private readonly onChange: () => void,
  ) {}

  watch(card: HTMLElement, item: Item): () => void {
    this.drawn.set(card, item);
    this.fresh.push(card);
    this.observer.observe(card);
    return () => {
      this.drawn.delete(card);
      this.observer.unobserve(card);
    };
  }

  measureNew(): void {
    this.measure(this.fresh.splice(0));
  }

  private measure(cards: HTMLElement[]): void {
    let hasMoved = false;
    for (const card of cards) {
      const item = this.drawn.get(card);
      const isHidden = !card.offsetWidth; // with its page; its height then says nothing
      if (item && !isHidden && this.layout.measure(item, card.offsetHeight)) hasMoved = true;
    }
    if (hasMoved) this.onChange();
  }
}
