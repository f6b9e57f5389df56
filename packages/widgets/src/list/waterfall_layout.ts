/** What is known about a card once it has been drawn. */
type Card = { readonly key: number; height?: number; column?: number };

export type PlacedCard<Item> = {
  item: Item;
  index: number;
  key: number;
  column: number;
  top: number;
};

/** The part of the list that is drawn, in pixels from its top. */
export type Range = { from: number; to: number };

/** The columns may differ by so much before a card changes sides. */
const farthestApart = 500;

/**
 * Works out where the cards of a list stand: each under the shortest column. A card is measured
 * when it first comes near; it then keeps its column while others come and go.
 */
export class WaterfallLayout<Item extends object> {
  private readonly cards = new WeakMap<Item, Card>();
  private lastKey = 0;
  private average = 300;
  private height = 0;

  constructor(private readonly columns: number) {}

  /** The cards that stand in the range, with all that must be measured first; and the list's height. */
  place(items: readonly Item[], { from, to }: Range): { shown: PlacedCard<Item>[]; height: number } {
    const bottoms = Array.from({ length: this.columns }, () => 0);
    const shown: PlacedCard<Item>[] = [];
    let isMeasured = true;
    items.forEach((item, index) => {
      const card = this.card(item);
      const shorter = bottoms.indexOf(Math.min(...bottoms));
      const { column = shorter } = card;
      const placed = bottoms[column] - bottoms[shorter] > farthestApart ? shorter : column;
      const top = bottoms[placed];
      const { height } = card;
      bottoms[placed] += height ?? this.average;
      if (height !== undefined) card.column = placed;
      const isNear = top < to && (height === undefined || bottoms[placed] > from);
      if (!isNear) return;
      shown.push({ item, index, key: card.key, column: placed, top });
      isMeasured &&= height !== undefined;
    });
    // A list that is loaded anew would shrink until its cards are measured, and whoever reads it lose the place.
    this.height = Math.max(...bottoms, isMeasured ? 0 : this.height);
    return { shown, height: this.height };
  }

  /** Takes a measured height; true when it moves other cards. */
  measure(item: Item, height: number): boolean {
    const card = this.card(item);
    if (card.height === height) return false;
    card.height = height;
    this.average += (height - this.average) / 10;
    return true;
  }

  private card(item: Item): Card {
    let card = this.cards.get(item);
    if (!card) this.cards.set(item, (card = { key: ++this.lastKey }));
    return card;
  }
}
