import { describe, expect, it } from 'vitest';
import { PagedLoader } from './paged_loader';

/** A server whose answers a test gives by hand, in any order. */
function start() {
  const asked: { page: number; answer(items: string[]): void; fail(): void }[] = [];
  const list = new PagedLoader<string>(
    (page) =>
      new Promise((resolve, reject) => {
        asked.push({ page, answer: resolve, fail: () => reject(new Error('no answer')) });
      }),
  );
  return { list, asked, settle: () => new Promise((resolve) => setTimeout(resolve)) };
}

describe('a paged list', () => {
  it('drops an answer that arrives after a refresh', async () => {
    const { list, asked, settle } = start();
    void list.refresh();
    asked[0].answer(['a1']);
    await settle();
    void list.loadMore();
    void list.refresh();
    asked[2].answer(['b1']);
    asked[1].answer(['a2']);
    await settle();
    expect([...list.items]).toEqual(['b1']);
    expect(list.footer).toBe('idle');
  });

  it('asks for the same page again after a failure, and ends at an empty page only', async () => {
    const { list, asked, settle } = start();
    void list.refresh();
    asked[0].answer(['1']);
    await settle();
    void list.loadMore();
    void list.loadMore();
    asked[1].fail();
    await settle();
    expect(list.footer).toBe('failed');
    void list.loadMore();
    asked[2].answer([]);
    await settle();
    void list.loadMore();
    expect(asked.map(({ page }) => page)).toEqual([1, 2, 2]);
    expect(list.footer).toBe('ended');
  });

  it('keeps its items when a refresh fails', async () => {
    const { list, asked, settle } = start();
    void list.refresh();
    asked[0].answer(['1']);
    await settle();
    void list.refresh();
    asked[1].fail();
    await settle();
    expect([...list.items]).toEqual(['1']);
    expect(list.hasFailed).toBe(true);
  });
});
