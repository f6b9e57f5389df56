import type { WaterfallLayout } from './waterfall_layout';

/** Tells the layout how high the drawn cards are, now and whenever one of them changes. */
export class CardMeter<Item extends object> {
  private readonly drawn = new Map<HTMLElement, Item>();
  private readonly observer = new ResizeObserver(() => this.measure());

  constructor(
    private readonly layout: WaterfallLayout<Item>,
    private readonly onChange: () => void,
  ) {}

  watch(element: HTMLElement, item: Item): () => void {
    this.drawn.set(element, item);
    this.observer.observe(element);
    return () => {
      this.drawn.delete(element);
      this.observer.unobserve(element);
    };
  }

  measure(): void {
    let hasChanged = false;
    for (const [element, item] of this.drawn) {
      const isHidden = !element.offsetWidth; // with its page; its height then says nothing
      if (!isHidden && this.layout.measure(item, element.offsetHeight)) hasChanged = true;
    }
    if (hasChanged) this.onChange();
  }
}
