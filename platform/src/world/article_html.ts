// What articles are put together from, as the editors' tool writes it.
import { escapeHtml } from '../core/escape_html';
import type { Photo, Work } from './world_types';

/**
 * Escapes its text, so markup in it shows up as plain characters.
 */
export const paragraph = (text: string): string => `<p>${escapeHtml(text)}</p>`;

/** Below an empty line, as editors write them. */
export const heading = (text: string): string => `<p><br></p><h2>${escapeHtml(text)}</h2>`;

export const list = (items: string[]): string =>
  `<ul>${items.map((item) => `<li>${escapeHtml(item)}</li>`).join('')}</ul>`;

/**
 * The size goes into data attributes, not `width` and `height`. The caption serves as alternative
 * text only and isn't shown below the picture.
 */
export const figure = (photo: Photo, caption = ''): string =>
  `<p><img src="${photo.url}" data-width="${photo.width}" data-height="${photo.height}" alt="${escapeHtml(caption)}"></p>`;

/**
 * Cells are inserted as HTML, unlike the items of `list`, so a caller must escape plain text
 * beforehand.
 */
export function table({ head, rows }: { head: string[]; rows: string[][] }): string {
  const line = (cells: string[], tag: 'th' | 'td') =>
    `<tr>${cells.map((cell) => `<${tag}>${cell}</${tag}>`).join('')}</tr>`;
  return `<table><thead>${line(head, 'th')}</thead><tbody>${rows.map((row) => line(row, 'td')).join('')}</tbody></table>`;
}

export function workCard({ id, name, pictures }: Work): string {
  // Shows three pictures at most, while the count covers all: a work with 12 gives three images
  // and the number 12.
  const photos = pictures.slice(0, 3).map(({ url }) => `<div><img class="work-img" src="${url}"></div>`);
  const count = `<div><span class="num">${pictures.length}</span></div>`;
  return `<a class="article-work-view" href="/works/${id}"><div class="work-img-arr">${photos.join('')}${count}</div><div class="tip-view">${escapeHtml(name)}</div></a>`;
}

export const youtubeFrame = (id: string): string =>
  `<iframe src="https://www.youtube.com/embed/${id}" allowfullscreen></iframe>`;
