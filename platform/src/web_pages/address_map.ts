/*
 * Renders a page from a fixed SVG drawing, a name and one button. The drawing is the same for
 * every place; the position goes into a Google Maps search address. That address travels in the
 * button's `data-message` to the app's `openBrowser` channel, so the button is hidden outside the
 * app.
 */
import { escapeHtml } from '../core/escape_html';
import { webPage } from './web_page';

const style = `
  svg { display: block; width: 100%; height: 62vh; background: #f2efe8 }
  main { padding-top: 20px }`;

/** Shows a place, and leads to a map that knows the way. `position` is "latitude,longitude". */
export function addressMap(position: string, name: string) {
  // URLSearchParams encodes the comma, so "25.03,121.5" stays one query value. The button's
  // message encodes the whole address again.
  const map = `https://www.google.com/maps/search/?${new URLSearchParams({ api: '1', query: position })}`;
  return webPage({
    title: '地圖',
    style,
    content: `<svg viewBox="0 0 400 400" preserveAspectRatio="xMidYMid slice" aria-hidden="true">
  <path fill="#dcebd6" d="M-40 250h150v190H-40zM265-40h180v120H265z"/>
  <path fill="none" stroke="#cfe3ee" stroke-width="26" d="M-20 90c120 40 180-60 440 10"/>
  <g fill="none" stroke="#fff" stroke-width="16"><path d="M130-20v440M265-20v440M-20 170h440M-20 290h440"/>
    <path stroke-width="8" d="M60 170v250M200 170v120M330 80v340M130 230h135"/></g>
  <path fill="#25c489" stroke="#fff" stroke-width="3" d="M200 205c-22-30-34-42-34-62a34 34 0 0 1 68 0c0 20-12 32-34 62z"/>
  <circle cx="200" cy="142" r="12" fill="#fff"/></svg>
<main><h1>${escapeHtml(name)}</h1>
  <button class="main" data-app="openBrowser" data-message="${escapeHtml(encodeURIComponent(map))}">開啟導航</button>
</main>`,
  });
}
