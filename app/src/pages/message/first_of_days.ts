/** The first of each day in a list: the date stands above it. */
export function firstOfDays<Item>(items: readonly Item[], dayOf: (item: Item) => string): ReadonlySet<Item> {
  const days = new Map<string, Item>();
  for (const item of items) if (!days.has(dayOf(item))) days.set(dayOf(item), item);
  return new Set(days.values());
}
