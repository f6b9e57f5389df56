/*
 * Renders parsed HTML into one shared root and checks the markup that comes out, where link taps
 * go, and when players are paused. The tests run in order on the same `host`, and each replaces
 * what the one before rendered.
 */
import { LayersView, layers } from '@atrio/toolkit';
import { configure } from 'mobx';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { findDangers, tryAttacks } from '../../test/attacks';
import { HtmlView } from './html_view';
import { parseHtml } from './safe_html';

configure({ enforceActions: 'never' });

const host = document.body.appendChild(document.createElement('div'));
const root = createRoot(host);
const onLinkTap = vi.fn();

/**
 * `flushSync` puts the result into the DOM before `show` returns, so it can be read on the next
 * line.
 */
const show = (html: string) =>
  flushSync(() => root.render(<HtmlView html={parseHtml(html)} onLinkTap={onLinkTap} />));

test('what the editors write is shown, links lead through one door', () => {
  show(
    '<h2>標題</h2><p style="color: red; position: fixed; white-space: nowrap">字<b>粗</b><br>行</p><unknown>沒有</unknown>' +
      '<table><tr><td colspan="2" rowspan="0" width="300" height="50%">格</td></tr></table><p style="display:none">藏</p>' +
      '<a href="tel:02">電話</a><img src="https://x.test/1.jpg" width="5"><img src="//x.test/2.jpg">',
  );
  // `position`, the unknown element with its text, the hidden paragraph and the image without
  // `https:` are gone, `nowrap` has become `normal`, and a `rowspan` of 0 has become 1.
  expect(host.innerHTML).toBe(
    '<h2>標題</h2><p style="color: red; white-space: normal;">字<b>粗</b><br>行</p>' +
      '<table><tbody><tr><td colspan="2" rowspan="1" style="--width: 300px; height: 0px;">格</td></tr></tbody></table>' +
      '<a role="link" tabindex="0">電話</a><img src="https://x.test/1.jpg" alt="" loading="lazy">',
  );
  // The link was rendered without an `href`, so its address reaches the app only through
  // `onLinkTap`.
  host.querySelector('a')!.click();
  expect(onLinkTap).toHaveBeenCalledWith('tel:02');
});

test('films and sounds rest while another one is heard, or another page covers theirs', async () => {
  // The spy pauses nothing, but its contexts tell which element `pause` was called on.
  const pause = vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  const html = parseHtml(
    '<video src="https://x.test/1.mp4"></video><audio src="https://x.test/2.mp3"></audio>',
  );
  layers.show(() => <HtmlView html={html} onLinkTap={onLinkTap} />, { isOpaque: true });
  flushSync(() => root.render(<LayersView layers={layers} broken={() => null} />));
  const players = [...host.querySelectorAll('video, audio')];
  // The events stand in for real playback: when the second player starts, the first must be
  // paused, and only that one.
  for (const player of players) player.dispatchEvent(new Event('play'));
  expect(pause.mock.contexts).toEqual([players[0]]);
  pause.mockClear();
  layers.show(() => null, { isOpaque: true });
  await expect.poll(() => pause.mock.contexts).toContain(players[1]);
});

test('no published attack gets through', async () => {
  // A plain link must be reported first; otherwise the empty list below could come from a check
  // that finds nothing at all.
  const link = document.createElement('p');
  link.innerHTML = '<a href="x">x</a>';
  expect(findDangers(link)).toEqual(['a href="x"']);
  expect(await tryAttacks(host, show)).toEqual([]);
});
