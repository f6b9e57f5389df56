/*
 * Runs `OwnFiles` against the browser's real cache storage and a made-up server. A test sets what
 * the server has, calls `keep`, `start`, `settle` or `file`, and reads which release's start page
 * comes back or which files were asked for. Another `OwnFiles` stands for another worker: the two
 * share nothing but the caches, the mark `unsettledStart` among them. A `start` that finds a kept
 * page leaves that mark, and `settle` removes it only if the kept page names the given start file,
 * so the order of calls decides whether the server goes first.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { OwnFiles, type Release } from './own_files';

const releaseOf = (name: string): Release => ({
  name,
  files: [`/assets/start-${name}.js`, `/assets/page-${name}.js`, '/assets/style.css', '/assets/icon.webp'],
  others: ['/assets/engine.js'],
});
const first = releaseOf('first');
const second = releaseOf('second');

/** What the server has. Like many hosts, it answers with the start page where there is no file. */
let published = first;
let missing: string[] = [];
/** What it didn't have when the browser asked before. */
let cachedTooEarly: string[] = [];
const fetchFile = vi.fn(async (call: RequestInfo, { cache }: RequestInit = {}) => {
  const { pathname } = new URL(call instanceof Request ? call.url : call, location.href);
  const { files, others } = published;
  if (missing.includes(pathname)) throw new TypeError('No line');
  const isTooEarly = cachedTooEarly.includes(pathname) && cache !== 'reload';
  // With `vary`, a lookup that heeds headers could miss. The page names its release by the start
  // file in `src`, which both `start` below and `fetchNewest` read.
  return [...files, ...others].includes(pathname) && !isTooEarly
    ? new Response(pathname, { headers: { 'content-type': 'text/javascript', vary: 'accept' } })
    : new Response(`<script src="${files[0]}">`, { headers: { 'content-type': 'text/html' } });
});
/** The files that it was asked for, besides the start page. */
const asked = () => {
  // `splice(0)` empties the record as well, so each call tells what came since the one before, and
  // a bare `asked()` just forgets.
  const calls = fetchFile.mock.calls.splice(0).map(([call]) => (call instanceof Request ? call.url : call));
  return calls.filter((url) => url !== '/');
};

const start = async (files: OwnFiles, cache: RequestCache = 'default') => {
  const page = await files.start(new Request('/', { cache }));
  return (await page.text()).match(/start-(\w+)/)?.[1];
};
beforeEach(() => {
  vi.stubGlobal('fetch', fetchFile);
  published = first;
  missing = [];
  cachedTooEarly = [];
  fetchFile.mockClear();
});
afterEach(async () => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  for (const name of await caches.keys()) await caches.delete(name);
});

test('a release is started from the phone once it is whole; it goes on where it was cut off', async () => {
  const files = new OwnFiles(first);
  missing = [first.files[3]!];
  expect(await files.keep()).toBe(false);
  expect(await start(files)).toBe('first');
  asked();

  missing = [];
  expect(await files.keep()).toBe(true);
  expect(asked()).toEqual([first.files[3]]);
  missing = ['/', ...first.files];
  expect(await start(files)).toBe('first');
  // The file was stored without this `accept` header, so it is found only because `vary` is
  // ignored.
  const picture = await files.file(new Request(first.files[3]!, { headers: { accept: 'image/webp' } }));
  expect(await picture.text()).toBe(first.files[3]);
  expect(asked()).toEqual([]);
});

test('a new release takes over when it is whole, and leaves the old one its files', async () => {
  await new OwnFiles(first).keep();
  const files = new OwnFiles(second); // its worker comes from a server that hasn't got all files yet
  missing = second.files.slice(2);
  // The server still gives the first release's page: six answers without `start-second` end the
  // attempt before any file is fetched, and leave the mark.
  expect(await files.keep()).toBe(false);
  expect(await start(files)).toBe('first');
  await files.settle(first.files[0]!);

  asked();
  missing = [];
  published = second;
  expect(await files.keep()).toBe(true);
  expect(asked().sort()).toEqual(second.files.slice(0, 2).sort()); // what is the same is there
  expect(await start(files)).toBe('second');
  published = releaseOf('third');
  const page = new Request(first.files[1]!);
  // The server no longer has this file. It comes from the first release's cache, which has lost
  // only its start page.
  expect(await (await files.file(page)).text()).toBe(first.files[1]);

  await files.forgetOthers();
  expect(await (await files.file(page)).text()).toContain('third');
});

test('a release whose files are cleared away while they come leaves the old one in its place', async () => {
  const old = new OwnFiles(first);
  await old.keep();
  published = second;
  const answer = fetchFile.getMockImplementation()!;
  // The first call is the check of the start page, the second is for a file, and by then the new
  // cache is open. Puts into a deleted cache still succeed, so `keep` learns of the loss from
  // `caches.has`, before it would take the old start page away.
  fetchFile.mockImplementationOnce(answer).mockImplementationOnce(async (call) => {
    await old.forgetOthers();
    return answer(call);
  });
  const files = new OwnFiles(second);
  expect(await files.keep()).toBe(false);
  expect(await start(files)).toBe('first');
});

test('a reload, and a start after one that came to nothing, bring the newest release, and it stays', async () => {
  const files = new OwnFiles(first);
  await files.keep();
  published = second;
  expect(await start(files)).toBe('first');
  expect(await start(files)).toBe('second');
  // The kept page is the first release's and doesn't name this file, so the mark stays and the
  // next start asks the server again.
  await files.settle(second.files[0]!);
  expect(await start(files)).toBe('second');
  expect(await start(new OwnFiles(second))).toBe('second');

  published = first;
  expect(await start(files)).toBe('first');
  // Now the names agree and the mark goes, so the last start asks the server only because it is a
  // reload.
  await files.settle(first.files[0]!);
  published = second;
  expect(await start(files, 'no-cache')).toBe('second');
});

test('a server that has a newer release, but no worker for it or an old one, is asked at the next start', async () => {
  const files = new OwnFiles(first);
  await files.keep();
  published = second;
  expect(await files.keep()).toBe(false);
  expect(await start(files)).toBe('second');
  await files.settle(second.files[0]!);
  expect(await start(files)).toBe('second');
});

test('a file for which the browser has cached a page is fetched anew', async () => {
  cachedTooEarly = [first.files[1]!];
  // The plain call gets a page, whose `text/html` doesn't suit a script; the second call, with
  // `reload`, gets past the browser's cache.
  expect(await new OwnFiles(first).keep()).toBe(true);
});

test('a start file that is damaged on the phone is brought anew after the start that came to nothing', async () => {
  const files = new OwnFiles(first);
  await files.keep();
  const [startFile] = first.files;
  const [name] = await caches.keys();
  await (await caches.open(name!)).put(startFile!, new Response('const'));
  // The kept page itself is sound and is taken, though its script is damaged. No `settle` follows,
  // so the second start fetches the script anew and puts it over the damaged one.
  expect(await start(files)).toBe('first');
  expect(await start(files)).toBe('first');
  expect(await (await files.file(new Request(startFile!))).text()).toBe(startFile);
});

test('a file that the browser has lost is brought again', async () => {
  const files = new OwnFiles(first);
  await files.keep();
  const lost = first.files[1]!;
  const [name] = await caches.keys();
  await (await caches.open(name!)).delete(lost);
  asked();
  expect(await files.keep()).toBe(true);
  expect(asked()).toEqual([lost]);
});

test('a release that only some of the servers have never takes the place of what is kept', async () => {
  const files = new OwnFiles(first);
  await files.keep();
  const answer = fetchFile.getMockImplementation()!;
  // `mockClear` leaves implementations alone, so this one would last into the next tests.
  onTestFinished(() => void fetchFile.mockImplementation(answer));
  fetchFile.mockImplementation((...call) => {
    // The six pages of `fetchNewest` alternate, and so differ. `keep` first gets the second
    // release's page, then its own, and stops after two of six possible answers.
    published = published === first ? second : first;
    return answer(...call);
  });
  expect(await start(files, 'no-cache')).toBe('first');
  expect(await files.keep()).toBe(true);
  expect(await files.keep()).toBe(true); // also when the other server answers first
  expect(await start(files)).toBe('first');
});

test('a newer release that is broken, or a page that is not the app, never takes the place of what is kept', async () => {
  const files = new OwnFiles(first);
  await files.keep();
  published = second;
  missing = [second.files[0]!];
  expect(await start(files, 'no-cache')).toBe('first');
  published = { name: 'a hotspot', files: ['/login.js'], others: [] };
  expect(await start(files, 'no-cache')).toBe('first');
  missing = ['/'];
  expect(await start(files, 'no-cache')).toBe('first');

  missing = [];
  published = second;
  expect(await start(files, 'no-cache')).toBe('second');
  // The second release was shown, but its page was never kept: without the server, the first is
  // what remains.
  missing = ['/', ...second.files];
  expect(await start(files)).toBe('first');
});

test('what only some need is kept once it has been used', async () => {
  const files = new OwnFiles(first);
  await files.keep();
  expect(asked()).not.toContain('/assets/engine.js');
  const engine = new Request('/assets/engine.js');
  await files.file(engine);
  missing = ['/assets/engine.js'];
  expect(await (await files.file(engine)).text()).toBe('/assets/engine.js');
});

test('a phone that is nearly full is left its room, and an open app its files', async () => {
  await new OwnFiles(first).keep();
  // This leaves 10 million bytes, less than the 30 million that `checkRoom` asks for.
  vi.spyOn(navigator.storage, 'estimate').mockResolvedValue({ quota: 1e9, usage: 0.99e9 });
  published = second;
  const files = new OwnFiles(second);
  expect(await files.keep()).toBe(false);
  const page = await files.file(new Request(first.files[1]!));
  expect(await page.text()).toBe(first.files[1]);
  // The failed `keep` has dropped its own cache and left the mark, so this start goes to the
  // server.
  expect(await start(files)).toBe('second');
  missing = ['/'];
  expect(await start(files)).toBe('first');
});
