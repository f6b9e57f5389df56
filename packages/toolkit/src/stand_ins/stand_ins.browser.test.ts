import { expect, it } from 'vitest';

it('stands in for AbortSignal.any', async () => {
  const own = AbortSignal.any;
  await import('./abort_signal_any');
  expect(AbortSignal.any).not.toBe(own);

  const [page, call] = [new AbortController(), new AbortController()];
  const any = AbortSignal.any([page.signal, call.signal]);
  expect(any.aborted).toBe(false);
  call.abort('late');
  // The first abort settles the reason, so "closed" comes too late to change "late".
  page.abort('closed');
  expect([any.aborted, any.reason]).toEqual([true, 'late']);
  expect(AbortSignal.any([AbortSignal.abort('gone'), new AbortController().signal]).reason).toBe('gone');
});

it('stands in for URL.parse and URL.canParse', async () => {
  const own = URL.parse;
  await import('./url_parse');
  expect(URL.parse).not.toBe(own);
  expect(URL.parse('/works?id=1', 'https://home.tw')?.href).toBe('https://home.tw/works?id=1');
  expect(URL.parse('/works')).toBeNull();
  expect([URL.canParse('https://home.tw'), URL.canParse('home')]).toEqual([true, false]);
});

it('stands in for checkVisibility', async () => {
  const own = Element.prototype.checkVisibility;
  await import('./check_visibility');
  expect(Element.prototype.checkVisibility).not.toBe(own);
  const box = document.body.appendChild(document.createElement('div'));
  expect(box.checkVisibility()).toBe(true);
  box.style.visibility = 'hidden';
  // Invisible elements still take up room, so they count as hidden only when `visibilityProperty`
  // asks for it.
  expect([box.checkVisibility(), box.checkVisibility({ visibilityProperty: true })]).toEqual([true, false]);
  box.style.display = 'none';
  expect(box.checkVisibility()).toBe(false);
  box.remove();
});

it('tells the end of a scroll once, when no finger holds it any more', async () => {
  await import('./scroll_end');
  const box = document.body.appendChild(document.createElement('div'));
  box.style.cssText = 'height: 100px; overflow: auto';
  box.innerHTML = '<p style="height: 900px"></p>';
  const paragraph = box.firstElementChild!;
  const ends: number[] = [];
  // The browser's own event, which it tells sooner, doesn't count.
  box.addEventListener('scrollend', ({ isTrusted }) => isTrusted || ends.push(box.scrollTop));
  const touch = (type: string) => paragraph.dispatchEvent(new TouchEvent(type, { bubbles: true }));
  const pause = () => new Promise((resolve) => setTimeout(resolve, 400));

  touch('touchstart');
  box.scrollTop = 100;
  await pause();
  expect(ends).toEqual([]);
  touch('touchend');
  // Letting go has started the timer, with the box still noted from the first scroll. The
  // movements of this one start it anew each time, so a single end is told, at 500 and not also at
  // 100.
  box.scrollTo({ top: 500, behavior: 'smooth' });
  await expect.poll(() => ends).toEqual([500]);
  await pause();
  expect(ends).toEqual([500]);
  box.remove();
});
