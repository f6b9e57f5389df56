/** Names the live copies of each kind of page, so that logs and statistics can tell them apart. */
export class PageStack {
  private static readonly tags = new Map<string, string[]>();
  private static readonly tagsAutoIncrease = new Map<string, number>();

  static push(symbol: string): string {
    const tags = PageStack.tags.get(symbol) ?? [];
    const count = PageStack.tagsAutoIncrease.get(symbol) ?? 0;
    const tag = `${symbol}${count}${tags.length}`;
    PageStack.tags.set(symbol, [...tags, tag]);
    PageStack.tagsAutoIncrease.set(symbol, count + 1);
    return tag;
  }

  /** The newest live tag. */
  static current(symbol: string): string | undefined {
    return PageStack.tags.get(symbol)?.at(-1);
  }

  static pop(symbol: string, tag: string): void {
    const left = (PageStack.tags.get(symbol) ?? []).filter((one) => one !== tag);
    if (left.length) {
      PageStack.tags.set(symbol, left);
    } else {
      PageStack.tags.delete(symbol);
      PageStack.tagsAutoIncrease.delete(symbol);
    }
  }
}
