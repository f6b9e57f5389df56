/*
 * Runs the players in a real browser: a file through a whole visit, an address that fails, and an
 * embedded frame. The first test lets a small page and a full-screen layer share one player, and
 * follows its element from one to the other and back. Media events come in their own time, so
 * their effects are polled. The last test speaks for the frame itself and needs no video.
 */
import { configure } from 'mobx';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { drawFinger } from '../../test/finger';
import { VideoController } from './video_controller';
import { VideoPlayWidgetIntact } from './video_play_widget_intact';
import { VideoView } from './video_view';
import { YoutubeController } from './youtube_controller';
import { youtubeSettings } from './youtube_settings';

// The players set their observables straight from event handlers, outside mobx actions, which mobx
// would otherwise warn about.
configure({ enforceActions: 'never' });

const tour = new URL('../../../../platform/src/stand_in/home_tour.mp4', import.meta.url).href;
let root: Root;

beforeEach(() => {
  root = createRoot(document.body.appendChild(document.createElement('div')));
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
});

const find = (selector: string) => document.querySelector<HTMLElement>(selector)!;

it('plays on over the whole screen, obeys the finger there and comes back mute', async () => {
  const player = new VideoController(tour);
  const show = (isOpen: boolean) =>
    root.render(
      <>
        <button id="page" type="button" onClick={() => show(true)}>
          <VideoView player={player} />
        </button>
        {isOpen && (
          <div id="screen" style={{ position: 'relative', height: 400 }}>
            <VideoPlayWidgetIntact player={player} title="" description="" onBack={() => show(false)} />
          </div>
        )}
      </>,
    );
  const gestures = () => find('#screen button');
  // Nobody has touched the page yet, and the browser may refuse to play with sound until then.
  player.setVolume(0);
  show(false);
  await player.initialize();
  player.play();
  await expect.poll(() => player.state).toBe('playing');

  await userEvent.click(find('#page'));
  // The layer's view is now the last in the player's list of places, so it holds the element; the
  // page's view waits beneath it.
  await expect.poll(() => find('#screen')?.contains(player.element)).toBe(true);
  await expect.poll(() => player.element.volume).toBe(0.3); // turned up once the frame is drawn
  expect(player.element.paused).toBe(false);

  await drawFinger(gestures(), [100, 300]); // only wakes the controls
  await expect.poll(() => player.element.paused).toBe(false);
  await drawFinger(gestures(), [100, 300]);
  await expect.poll(() => player.state).toBe('paused');

  player.seekTo(2);
  // 45 pixels at ten a second make 4 whole seconds, so 2 becomes 6.
  await drawFinger(gestures(), [100, 300], [120, 300], [145, 300], [145, 300]);
  await expect.poll(() => player.position).toBeCloseTo(6);
  await new Promise((resolve) => setTimeout(resolve)); // the drag's own click comes first
  expect(player.state).toBe('paused');

  await userEvent.click(find('[aria-label=返回]'));
  // Closing takes the layer's place off the list, which moves the element to the one before; the
  // widget's own cleanup mutes it.
  await expect.poll(() => find('#page').contains(player.element)).toBe(true);
  await expect.poll(() => player.element.muted).toBe(true);
  player.dispose();
});

it('says why it cannot play', async () => {
  const player = new VideoController('/missing.mp4');
  // Settles on an error as well and doesn't reject, so the reason can be read right after it.
  await player.initialize();
  expect(player.errorDescription).not.toBe('');
  expect(player.isInitialized).toBe(false);
  player.dispose();
});

it('keeps orders for a YouTube frame until it answers, and believes only that frame', async () => {
  // Set before the controller is made, which reads it once. The blank frame shares this page's
  // origin, so messages addressed to that origin reach it.
  youtubeSettings.origin = location.origin;
  const player = new YoutubeController('aaaaaaaaaaa');
  const orders: string[] = [];
  player.element.src = 'about:blank';
  document.body.append(player.element);
  const frame = player.element.contentWindow!;
  frame.addEventListener('message', ({ data }) =>
    orders.push(JSON.parse(data).func ?? JSON.parse(data).event),
  );
  // A made-up event can name any source, and it is handled before `dispatchEvent` returns, so the
  // checks after it needn't poll.
  const say = (source: Window, info: object) => {
    const data = JSON.stringify({ event: 'initialDelivery', info });
    dispatchEvent(new MessageEvent('message', { source, origin: location.origin, data }));
  };
  player.play();
  // Comes from the page and not from the frame, so it is ignored and the order to play goes on
  // waiting.
  say(window, { playerState: 1 });
  expect([player.isInitialized, player.isPlaying]).toEqual([false, false]);
  say(frame, { playerState: 1, currentTime: 3 });
  expect(player).toMatchObject({ isInitialized: true, isPlaying: true, position: 3 });
  // The frame's first answer sent the waiting orders, but `postMessage` delivers them later.
  await expect.poll(() => orders).toContain('playVideo');
  player.dispose();
});
