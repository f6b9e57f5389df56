/*
 * Exercises the services in a real browser, with platform calls swapped out where a dialog, a
 * window or a permission prompt would need a person. The tests then play that person's part, with
 * events, clicks or messages, and read what the service answers. The replacements sit on globals
 * and prototypes, so they have to come off again: `afterEach` sees to the spies, while stubbed
 * globals and the replaced `click` are put back inside their tests.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { cdp } from 'vitest/browser';
import { media, outsideSignIn, permissions, push, share } from './index';
import { keepLaunchAddress } from './launch_address';

afterEach(() => vi.restoreAllMocks());

test('a picture gets smaller and stays a picture; what is none gives nothing', async () => {
  const canvas = new OffscreenCanvas(3000, 2000);
  canvas.getContext('2d')!.fillRect(0, 0, 10, 10);
  const small = await media.compress(await canvas.convertToBlob());
  expect(small?.type).toBe('image/jpeg');
  const { width, height } = await createImageBitmap(small!);
  // The shorter side comes down to 1080 and the ratio stays: 2000 × 0.54 = 1080, and 3000 × 0.54 =
  // 1620.
  expect([width, height]).toEqual([1620, 1080]);
  expect(await media.compress(new Blob(['no picture'], { type: 'image/png' }))).toBeUndefined();
});

test('the choice of a picture arrives, however long it takes', async () => {
  const { click } = HTMLInputElement.prototype;
  let opened: WeakRef<HTMLInputElement> | undefined;
  HTMLInputElement.prototype.click = function () {
    // A strong reference here would keep the input alive by itself, and the collection below would
    // prove nothing.
    opened = new WeakRef(this);
  };
  const picking = media.pick();
  HTMLInputElement.prototype.click = click;
  await cdp().send('HeapProfiler.collectGarbage');
  opened!.deref()!.dispatchEvent(new Event('cancel'));
  expect(await picking).toEqual([]);
  expect(document.querySelector('input')).toBeNull();
});

test('sharing opens the form of the service, and says when it could not', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const answer = share({ platform: 'Facebook', text: '我家 https://home.tw/works/1?a=b&c=d' });
  expect(answer.state).toBe(0);
  const address = new URL(String(open.mock.calls[0]?.[0]));
  // The `&` in the link has to be escaped, or `u` would end at `a=b` and `d` would become a
  // parameter of the form.
  expect(address.searchParams.get('u')).toBe('https://home.tw/works/1?a=b&c=d');
});

test('the message that started the app is read once, and nonsense in its place is none', () => {
  const start = (hash: string) => {
    history.replaceState(null, '', hash);
    keepLaunchAddress();
    return push.takeLaunchMessage();
  };
  expect(start(`#push=${encodeURIComponent('{"type":"204"}')}`)).toEqual({ data: { type: '204' } });
  expect(push.takeLaunchMessage()).toBeUndefined();
  // The first two parse, but to no object; a lone `%` can't even be decoded.
  for (const hash of ['#push=null', '#push=7', '#push=%']) expect(start(hash)).toBeUndefined();
});

test('where nobody is asked without a tap, the question about notifications comes with the first one', async () => {
  const requestPermission = vi.fn(async () => 'denied');
  vi.stubGlobal('Notification', { permission: 'default', requestPermission });
  const answer = permissions.request('notification');
  await expect.poll(() => requestPermission.mock.settledResults).toHaveLength(1);
  requestPermission.mockResolvedValue('granted');
  // One turn of the event loop, in which a second question without a tap would show up in the
  // count.
  await new Promise((resolve) => setTimeout(resolve));
  expect(requestPermission).toHaveBeenCalledOnce();
  document.body.click();
  document.body.click();
  expect(await answer).toBe(true);
  expect(requestPermission).toHaveBeenCalledTimes(2);
  vi.unstubAllGlobals();
});

describe('sign-in in a window of the stand-in platform', () => {
  // A frame's window serves as the popup: its messages have a source of their own, and it counts
  // as closed once the frame is removed.
  function openFrame() {
    const frame = document.body.appendChild(document.createElement('iframe'));
    const popup = frame.contentWindow!;
    vi.spyOn(window, 'open').mockReturnValue(popup);
    return { frame, popup };
  }

  test('takes the token from that window only', async () => {
    const { popup } = openFrame();
    const signedIn = outsideSignIn.signIn('google');
    await Promise.resolve();
    // Comes from the page's own window, ahead of the frame's message: if the sender weren't
    // compared, the answer would be 'forged'.
    window.postMessage({ provider: 'google', token: 'forged' }, '*');
    const script = popup.document.createElement('script');
    script.textContent = `parent.postMessage({ provider: 'google', token: 'given' }, '*')`;
    setTimeout(() => popup.document.body.append(script), 50);
    expect(await signedIn).toBe('given');
  });

  test('a window that is closed means no', async () => {
    const { frame } = openFrame();
    const signedIn = outsideSignIn.signIn('google');
    setTimeout(() => frame.remove(), 50);
    expect(await signedIn).toBeUndefined();
  });
});
