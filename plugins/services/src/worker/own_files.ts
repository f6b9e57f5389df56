// The app's own files on the phone: it opens at once, also without a line, and an open one stays whole when a new
// release takes the place of its own on the server.
//
// Each release has a cache of its own, and is whole once its start page is there, too. A start takes that page without
// asking. When the app stands, it tells the newest worker, which brings its release to the phone for the next start.
//
// `unsettledStart` is there from a start until the app stands, and while the server has a release of which the worker
// doesn't know: a start that finds it asks the server first, and takes what is kept only if no sound answer comes.
import { clock } from '@atrio/basics';
import { unsettledStart, unsettleStart } from '../restart_app';

/** What a build has made. A name never stands for another content, so several can lie side by side. */
export interface Release {
  name: string;
  /** All code, styles and pictures, first the one that starts the app. */
  files: string[];
  /** What only some need: it is kept once it has been used. */
  others: string[];
}

/** Kept last: a release without it isn't whole, and never started. */
const startPage = '/';

const releasePrefix = 'app-release-';

/** Milliseconds that the server has for a newer release where one is kept. Who reloads still sees the app meanwhile. */
const startPatience = 4000;
const reloadPatience = 20_000;

/** So many answers in favour of another release: while it comes to several servers, the next may not have its files. */
const witnesses = 6;

/** Milliseconds without a call, after which the line is free. */
const restTime = 1000;

/** Bytes. Where there are less, they belong to what people do. */
const leastRoom = 30e6;

/** Hosts may say that an answer is for the same headers only; these files are the same for all. */
const anyHeaders = { ignoreVary: true };

export class OwnFiles {
  private readonly cacheName: string;
  private keeping?: Promise<boolean>;
  private busyUntil = 0;

  constructor(private readonly release: Release) {
    this.cacheName = releasePrefix + release.name;
  }

  /** The kept start page. The server goes first after a start that came to nothing, and when somebody reloads. */
  async start(request: Request): Promise<Response> {
    const kept = await this.findStartPage();
    if (!kept) return fetch(request);
    const isReload = request.cache === 'no-cache';
    const isNewestWanted = isReload || (await caches.has(unsettledStart));
    await unsettleStart();
    if (!isNewestWanted) return kept;
    const tooLate = clock.wait(isReload ? reloadPatience : startPatience).then(() => kept);
    return Promise.race([this.fetchNewest().catch(() => kept), tooLate]);
  }

  /**
   * The app stands, with this start file. Where an older release is kept than this one, it is for when there is no
   * line: the next start asks the server first.
   */
  async settle(startFile: string): Promise<void> {
    const kept = await this.findStartPage();
    if (!kept || (await kept.text()).includes(startFile)) await caches.delete(unsettledStart);
  }

  async file(request: Request): Promise<Response> {
    const kept = await caches.match(request, anyHeaders);
    if (kept) return kept;
    const reply = await fetch(request);
    const { pathname } = new URL(request.url);
    if (this.release.others.includes(pathname) && isFile(reply, pathname)) {
      const cache = await caches.open(this.cacheName);
      await cache.put(request, reply.clone()).catch(() => undefined);
    }
    return reply;
  }

  /** Somebody waits for an answer: until nobody has asked for a while, nothing is fetched ahead. */
  giveWay(): void {
    this.busyUntil = clock.now() + restTime;
  }

  /** Fetches what is missing, and answers whether the release is whole. What fails comes another time. */
  keep(): Promise<boolean> {
    this.keeping ??= this.fetchMissing()
      .catch(async (error) => {
        console.warn("The app's files can't be brought to this phone now:", error);
        if (isFull(error)) {
          // An older one stays for who has it open, and for when there is no line.
          await caches.delete(this.cacheName);
          await unsettleStart();
        }
        return false;
      })
      .finally(() => {
        this.keeping = undefined;
      });
    return this.keeping;
  }

  /** For when nobody has another release open. */
  async forgetOthers(): Promise<void> {
    for (const name of await releases()) if (name !== this.cacheName) await caches.delete(name);
  }

  private async findStartPage(): Promise<Response | undefined> {
    for (const cacheName of [this.cacheName, ...(await releases())]) {
      // What a full phone has kept may be unreadable.
      const page = await caches.match(startPage, { cacheName, ...anyHeaders }).catch(() => undefined);
      if (page) return page;
    }
  }

  /** The server's start page, once all that it starts with is here, too: anew, as what was kept may be damaged. */
  private async fetchNewest(): Promise<Response> {
    const pages = await Promise.all(Array.from({ length: witnesses }, () => fetchFile(startPage, 'high')));
    const filesOf = async (page: Response) => (await page.clone().text()).match(/\/assets\/[^"]+/g);
    const [files, ...others] = await Promise.all(pages.map(filesOf));
    if (!files) throw new Error("This page isn't the app's"); // but that of a hotspot
    if (others.some((other) => `${other}` !== `${files}`)) throw new Error('The servers differ');
    const cache = await caches.open(this.cacheName);
    const fetchStart = async (file: string) => {
      const reply = await fetchFile(file, 'high');
      await Promise.all([reply.clone().blob(), cache.put(file, reply).catch(() => undefined)]);
    };
    await Promise.all(files.map(fetchStart));
    return pages[0]!;
  }

  /**
   * The server's start page, if it is of this release. If not, another worker is on its way, or never comes since the
   * server has none or an old one: the next start asks for the newest release.
   */
  private async fetchStartPage(): Promise<Response | undefined> {
    for (let answers = 0; answers < witnesses; answers++) {
      const page = await fetchFile(startPage);
      if ((await page.clone().text()).includes(this.release.files[0]!)) return page;
    }
    await unsettleStart();
  }

  private async fetchMissing(): Promise<boolean> {
    if (!(await this.fetchStartPage())) return false;
    const cache = await caches.open(this.cacheName);
    const kept = new Set((await cache.keys()).map(({ url }) => new URL(url).pathname));
    const left = this.release.files.filter((file) => !kept.has(file));
    if (!left.length && kept.has(startPage)) return true;
    if (!kept.has(startPage)) await checkRoom();
    const fetchNext = async () => {
      for (let file = left.shift(); file; file = left.shift()) {
        while (this.busyUntil > clock.now()) await clock.wait(this.busyUntil - clock.now());
        await cache.put(file, (await caches.match(file, anyHeaders)) ?? (await fetchFile(file)));
      }
    };
    await Promise.all([fetchNext(), fetchNext(), fetchNext(), fetchNext()]);
    const page = await this.fetchStartPage();
    if (!page) return false;
    await cache.put(startPage, page);
    if (!(await caches.has(this.cacheName))) return false; // somebody has cleared it away meanwhile
    // The old worker may still be at work at the next start, and has only this one to begin with.
    for (const name of await releases())
      if (name !== this.cacheName) await (await caches.open(name)).delete(startPage, anyHeaders);
    return true;
  }
}

/** The names of their caches, the newest first. */
const releases = async () => (await caches.keys()).filter((name) => name.startsWith(releasePrefix)).reverse();

/** Browsers have one name for too much, and another for a phone on which nothing has room any more. */
const isFull = ({ name }: Error) => name === 'QuotaExceededError' || name === 'UnknownError';

/** Older browsers don't tell. */
async function checkRoom(): Promise<void> {
  const { quota = Infinity, usage = 0 } = (await navigator.storage?.estimate?.()) ?? {};
  if (quota - usage < leastRoom) throw new DOMException('The phone is full', 'QuotaExceededError');
}

async function fetchFile(file: string, priority: RequestPriority = 'low'): Promise<Response> {
  const ask = (cache: RequestCache) => fetch(file, { redirect: 'error', priority, cache });
  const forFiles = priority === 'high' ? 'no-cache' : 'default';
  // Calls for a page that may be cached would wait for each other.
  let reply = await ask(file === startPage ? 'no-store' : forFiles);
  // The browser may have cached what a server answered that didn't have the file yet.
  if (!isFile(reply, file)) reply = await ask('reload');
  if (!isFile(reply, file)) throw new Error(`${file} can't be had: ${reply.status}`);
  return reply;
}

/** Where there is no such file, hosts may answer with a page, and hotspots do so with theirs. */
const isFile = ({ ok, headers }: Response, file: string) =>
  ok && /html/.test(headers.get('content-type') ?? '') === (file === startPage);
