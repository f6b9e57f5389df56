import type { Target } from './target';

export type Place = { x: number; y: number; opacity: number; isReachable: boolean };

export type Probe = {
  look(name: 'list' | 'tap' | 'detail'): Place | undefined;
  watch(name: 'list' | 'detail'): void;
  start(seen: number): Promise<{ script: number; paint: number; content: number; blocked: number }>;
  follow(): Promise<{ gaps: number[]; way: number; isAtEnd: boolean }>;
  rest(): void;
};

declare global {
  /** Carries what the page sees out to the measuring program. */
  function __tell(message: string): void;
  var __probe: Probe;
}

/** Runs in every document of the target, before its own code; it can use nothing from outside itself. */
export function installProbe(target: Target) {
  if (self !== top || location.protocol === 'about:') return;
  for (const [name, value] of Object.entries(target.stored ?? {})) localStorage.setItem(name, value);

  const find = (selector?: string) => (selector ? document.querySelector(selector) : null);
  const list = () => (target.scroll ? find(target.scroll) : document.scrollingElement) ?? document.body;
  /** A detail page is there only while it is open. */
  const scroller = () => find(target.detailScroll) ?? list();
  const tell = (what: string, at: number) =>
    __tell(JSON.stringify({ what, at: performance.timeOrigin + at }));

  /** An element on the screen, if possible one that a finger can reach. */
  const look = (selector?: string): Place | undefined => {
    if (!selector) return undefined;
    let covered: Place | undefined;
    for (const element of document.querySelectorAll(selector)) {
      if (element instanceof HTMLImageElement && !(element.complete && element.naturalWidth)) continue;
      // First, since to measure something in a page that isn't drawn would make the browser draw it.
      if (!element.checkVisibility({ visibilityProperty: true })) continue;
      const box = element.getBoundingClientRect();
      const [left, right] = [Math.max(box.left, 0), Math.min(box.right, innerWidth)];
      const [upper, lower] = [Math.max(box.top, 0), Math.min(box.bottom, innerHeight)];
      if (right - left < 4 || lower - upper < 4) continue;
      let opacity = 1;
      for (let e: Element | null = element; e; e = e.parentElement) {
        opacity *= Number(getComputedStyle(e).opacity);
      }
      if (opacity < 0.1) continue;
      const [x, y] = [(left + right) / 2, (upper + lower) / 2];
      const isReachable = element.contains(document.elementFromPoint(x, y));
      const place = { x, y, opacity, isReachable };
      if (isReachable) return place;
      covered ??= place;
    }
    return covered;
  };

  const tasks: PerformanceEntry[] = [];
  new PerformanceObserver((list) => tasks.push(...list.getEntries())).observe({
    type: 'longtask',
    buffered: true,
  });
  addEventListener('touchend', (event) => tell('tap', event.timeStamp), true);

  let watching = {};
  globalThis.__probe = {
    look: (name) => look(target[name]),

    // Tells when it is first seen, and since when it stands still, opaque and within reach.
    watch(name) {
      const mine = (watching = {});
      let seen = 0;
      let since = 0;
      let frames = 0;
      let place: string | false | undefined;
      const drawn = new MessageChannel(); // a message sent in a frame arrives once that frame is painted
      drawn.port1.onmessage = () => {
        if (mine !== watching) return;
        const now = performance.now();
        const found = look(target[name]);
        if (found && !seen) tell(`${name} seen`, (seen = now));
        const at =
          found?.isReachable && found.opacity > 0.99 && `${Math.round(found.x)} ${Math.round(found.y)}`;
        if (at !== place) [place, since, frames] = [at, now, 0];
        if (at && frames++ === 3) tell(`${name} still`, since);
        else requestAnimationFrame(() => drawn.port2.postMessage(0));
      };
      drawn.port2.postMessage(0);
    },

    async start(seen) {
      const paint = () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime;
      while (!paint()) await new Promise(requestAnimationFrame);
      const content = Math.max(seen - performance.timeOrigin, paint());
      const waits = tasks.map((task) => Math.min(task.duration, content - task.startTime) - 50);
      const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      const scripts = files.filter(
        ({ name, responseEnd }) => new URL(name).pathname.endsWith('.js') && responseEnd <= content,
      );
      return {
        script: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000,
        paint: paint(),
        content,
        blocked: waits.filter((wait) => wait > 0).reduce((sum, wait) => sum + wait, 0),
      };
    },

    // Follows one swipe: the gaps between frames while the list moves, how far it went, whether it met an end.
    follow() {
      const list = scroller();
      const gaps: number[] = [];
      let [at, way, moving, idle, before] = [list.scrollTop, 0, 0, 0, 0];
      return new Promise((done) => {
        const frame = (now: number) => {
          if (before) gaps.push(now - before);
          before = now;
          const step = Math.abs(list.scrollTop - at);
          at = list.scrollTop;
          way += step;
          if (step) [moving, idle] = [gaps.length, 0];
          else if (!way) gaps.length = 0;
          if (idle++ < (way ? 10 : 60)) return requestAnimationFrame(frame);
          const depth = Math.abs(at); // a chat counts from its end, below 0
          const isAtEnd = depth < 2 || list.scrollHeight - list.clientHeight - depth < 2;
          done({ gaps: gaps.slice(0, moving), way, isAtEnd });
        };
        requestAnimationFrame(frame);
      });
    },

    rest() {
      scroller().scrollTop = target.offset ?? 0;
    },
  };
  __probe.watch('list');
}
