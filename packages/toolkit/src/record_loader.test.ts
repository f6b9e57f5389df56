/*
 * Drives a `RecordLoader` by hand through failures, answers, sign-ins and the end of its page.
 * `setUp` replaces the loader's surroundings: each request lands in `asked`, where the test
 * settles it by index, and the occasions it listens to are fired through `happen`. The length of
 * `asked` thus shows whether an occasion led to a request.
 */
import { expect, test, vi } from 'vitest';
import { occasions } from './occasions';
import { PageScope } from './page_scope';
import { RecordLoader } from './record_loader';

/** A server whose answers are given by hand, and a page that asks it. */
function setUp(kind?: { isPicked: boolean }) {
  const asked: { answer: (text: string) => void; fail: () => void; signal: AbortSignal }[] = [];
  const happen = { platformIsBack: () => {}, signedIn: () => {} };
  for (const occasion of ['platformIsBack', 'signedIn'] as const) {
    vi.spyOn(occasions, occasion).mockImplementation((act) => {
      happen[occasion] = act;
      // Stopping puts the empty function back, so firing an occasion that the loader no longer
      // listens to does nothing, as with the real one.
      return () => (happen[occasion] = () => {});
    });
  }
  const scope = new PageScope();
  const didLoad = vi.fn();
  // Made within the scope, since the constructor reads `PageScope.making` and listens to no
  // occasion without it.
  const loader = scope.make(
    () =>
      new RecordLoader<string>(
        (signal) =>
          new Promise((answer, reject) => {
            asked.push({ answer, fail: () => reject(new Error('no network')), signal });
          }),
        didLoad,
        kind,
      ),
  );
  // `refresh` calls `didLoad` or listens for the platform in the same turn that ends `isLoading`,
  // so waiting for this flag is enough for both.
  const settled = () => vi.waitFor(() => expect(loader.isLoading).toBe(false));
  return { asked, happen, scope, loader, didLoad, settled };
}

test('a failure is asked for again when the platform is back, a record only after a sign-in', async () => {
  const { asked, happen, loader, didLoad, settled } = setUp();
  happen.signedIn(); // nothing has been asked for yet
  expect(asked).toHaveLength(0);

  void loader.refresh();
  expect(occasions.platformIsBack).not.toHaveBeenCalled(); // it is there, as far as anybody knows
  asked[0].fail();
  await settled();
  expect(loader.status).toBe('error');

  happen.platformIsBack();
  // The first call started a refresh, which stopped listening before it asked, so this one finds
  // the empty function and `asked` grows by one only.
  happen.platformIsBack(); // it is on its way
  expect(loader.status).toBe('loading');
  asked[1].answer('as a guest');
  await settled();
  expect([loader.status, loader.record]).toEqual(['content', 'as a guest']);

  happen.platformIsBack();
  expect(asked).toHaveLength(2);
  happen.signedIn();
  expect(loader.record).toBe('as a guest'); // until the other is here
  // A failed reload leaves the guest's record in place, so the status stays `content`. The failure
  // is kept all the same, which is why the platform's return asks a fourth time.
  asked[2].fail();
  await settled();
  expect(loader.status).toBe('content');
  happen.platformIsBack();
  asked[3].answer('as oneself');
  await settled();
  expect(loader.record).toBe('as oneself');
  expect(didLoad.mock.calls).toEqual([
    ['as a guest', true],
    ['as oneself', false],
  ]);
});

test('suggestions stay after a sign-in, which asks only for those that could not be had', async () => {
  const { asked, happen, loader, settled } = setUp({ isPicked: true });
  void loader.refresh();
  asked[0].fail();
  await settled();
  happen.signedIn();
  asked[1].answer('a home');
  await settled();
  // With `isPicked` a sign-in only retries, and after an answer there is no failure left to retry.
  happen.signedIn();
  expect([asked.length, loader.record]).toEqual([2, 'a home']);
});

test('only the newest answer counts, and none after the page has gone', async () => {
  const { asked, scope, loader } = setUp();
  const older = loader.refresh();
  const newer = loader.refresh();
  asked[1].answer('newer');
  // The older request is answered last and still loses: what counts is the order of asking.
  asked[0].answer('older');
  expect(await older).toBe('superseded');
  expect(await newer).toEqual({ answer: 'newer' });
  const last = loader.refresh();
  scope.dispose();
  asked[2].answer('too late');
  expect(await last).toBe('superseded');
  expect([loader.record, asked[2].signal.aborted]).toEqual(['newer', true]);
});
