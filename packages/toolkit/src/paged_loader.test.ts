/*
 * Drives the list loader through races, failures and removals, and checks what it asks for as well
 * as what it shows. In most cases requests pile up in `asked` in the order they were made, and the
 * test settles them by index, so an index counts requests and not pages. The two cases about
 * removal page through a changing array instead, because there the borders between pages matter.
 */
import { describe, expect, it, vi } from 'vitest';
import { occasions } from './occasions';
import { PageScope } from './page_scope';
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
  // A timer fires after the promise callbacks already queued, so the loader has taken in an answer
  // before the test looks.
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
    // The footer is already `loading`, so this asks nothing; otherwise `asked[2]` would not be the
    // retry.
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

  it('of a page asks again for what failed when the platform is back, until the page has gone', async () => {
    let platformIsBack = () => {};
    vi.spyOn(occasions, 'platformIsBack').mockImplementation((act) => {
      platformIsBack = act;
      // Clears whichever callback is stored, so the loader must end its old watch before it
      // registers the next.
      return () => (platformIsBack = () => {});
    });
    const scope = new PageScope();
    // The loader picks up its scope while it is constructed; made outside `make` it would not
    // watch the platform.
    const { list, asked, settle } = scope.make(start);
    void list.refresh();
    asked[0].fail();
    await settle();
    platformIsBack();
    asked[1].answer(['1']);
    await settle();
    void list.loadMore();
    asked[2].fail();
    await settle();
    platformIsBack();
    asked[3].fail();
    await settle();
    scope.dispose();
    platformIsBack();
    expect(asked.map(({ page }) => page)).toEqual([1, 1, 2, 2]);
  });

  it('renews all pages that are here at once, and goes on behind them', async () => {
    const { list, asked, settle } = start();
    for (const page of [1, 2]) {
      void (page === 1 ? list.refresh() : list.loadMore());
      asked[page - 1].answer([`old ${page}`]);
      await settle();
    }
    void list.renew();
    // Page 2 is answered first: the old items must stay until page 1 is there too.
    asked[3].answer(['new 2']);
    await settle();
    expect([...list.items]).toEqual(['old 1', 'old 2']);
    asked[2].answer(['new 1']);
    await settle();
    expect([...list.items]).toEqual(['new 1', 'new 2']);
    void list.loadMore();
    expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2, 3]);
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
    expect(list.failure).toBeDefined();
  });

  it('shows nothing of the last question when the next one fails', async () => {
    const { list, asked, settle } = start();
    void list.ask();
    asked[0].answer(['1']);
    await settle();
    expect(list.status).toBe('content');
    void list.ask();
    expect(list.status).toBe('loading');
    asked[1].fail();
    await settle();
    expect(list.status).toBe('error');
    expect([...list.items]).toEqual([]);
  });

  it('skips nothing after entries have gone, not even while a page is on its way', async () => {
    let stored = Array.from({ length: 30 }, (_, i) => `${i}`);
    const waiting: (() => void)[] = [];
    const list = new PagedLoader<string>(async (page) => {
      // Cut before the wait, so an answer on its way still shows the server as it was before a
      // later removal.
      const answer = stored.slice(page * 5 - 5, page * 5);
      await new Promise<void>((resolve) => waiting.push(resolve));
      return answer;
    });
    const answer = async () => {
      for (const go of waiting.splice(0)) go();
      await new Promise((resolve) => setTimeout(resolve));
    };
    const remove = (...gone: string[]) => {
      // The server's list changes first, since `list.remove` may send a request at once.
      stored = stored.filter((id) => !gone.includes(id));
      list.remove(gone);
    };
    void list.refresh();
    await answer();
    void list.loadMore();
    await answer();
    // With pages of five, the first removal moves the next page from 3 back to 2, and the sixth
    // moves it to 1: six entries reach over two borders.
    for (const id of ['0', '1', '2', '3', '4', '6']) remove(id);
    void list.loadMore();
    // Drops the request for page 1 and sends it again; the new answer 5, 8, 9, 10, 11 adds just 10
    // and 11.
    remove('7');
    while (list.footer !== 'ended') {
      await answer();
      void list.loadMore();
    }
    expect([...list.items]).toEqual(stored);

    // The list has ended, so emptying it starts no refresh and the status is `empty` at once.
    remove(...stored);
    expect(list.status).toBe('empty');
  });

  it('keeps the place when it is renewed after entries have gone, and still skips nothing', async () => {
    let stored = Array.from({ length: 12 }, (_, i) => `${i}`);
    const list = new PagedLoader<string>(async (page) => stored.slice(page * 5 - 5, page * 5));
    const toEnd = async () => {
      while (list.footer !== 'ended') await list.loadMore();
    };
    const remove = (gone: string) => {
      stored = stored.filter((id) => id !== gone);
      list.remove([gone]);
    };
    await list.refresh();
    await list.loadMore();
    remove('0');
    // Removing 0 set the next page to 2, yet pages 1 and 2 are both renewed, which brings 1 to 10.
    await list.renew();
    expect([...list.items]).toEqual(stored.slice(0, 10));
    // Page 2 is asked for again and now holds 7 to 11, of which 11 alone is new.
    remove('1');
    await toEnd();
    expect([...list.items]).toEqual(stored);
  });
});
