/*
 * Finds the board whose path equals the requested one and lays its entries out in two columns.
 * Each entry goes through `picture`, which takes the image from `photoOf` and the link and caption
 * from `describe`. Without a matching board the page still renders, with a message and no
 * pictures.
 */
import type { Call } from '../core/call';
import { escapeHtml } from '../core/escape_html';
import { findResource } from '../core/resources';
import { boardPath, entriesOf, photoOf } from '../replies/board';
import type { BoardItem } from '../world';
import { webPage } from './web_page';

const style = `
  section { columns: 2; column-gap: 10px; margin: 20px 0 28px }
  section > * { break-inside: avoid }
  img { display: block; width: 100%; height: auto; margin-bottom: 10px; border-radius: 10px; background: #eee }`;

/** Shows a board to whoever was sent its link. */
export function sharedBoard(call: Call) {
  const board = call.world.boards.find((item) => boardPath(call.run, item) === call.path);
  const entries = board ? entriesOf(call, board) : [];
  const name = board?.name ?? '找不到這個靈感集';
  return webPage({
    title: name,
    style,
    content: `<main><h1>${escapeHtml(name)}</h1>
  <p class="pale">${board ? `共${entries.length}個靈感` : '它可能已經刪除了。'}</p>
  <section>${entries.map((entry) => picture(call, entry)).join('')}</section>
  <a class="button main" href="/?page_type=900">打開我的靈感集</a></main>`,
  });
}

/** Leads to what it shows. */
function picture(call: Call, entry: BoardItem): string {
  // Each entry must have a photo: the `!` only quiets the compiler, and undefined would throw
  // here.
  const { url, width, height } = photoOf(call, entry)!;
  const { address, title } = describe(call, entry);
  const drawn = `<img src="${call.origin}${url}" width="${width}" height="${height}" alt="${escapeHtml(title)}" loading="lazy">`;
  return address ? `<a href="/${address}">${drawn}</a>` : drawn;
}

/**
 * First part of the address for each kind; `img` is absent because it leads to its work instead.
 */
const pages = { work: 'works', article: 'article', video: 'video', topic: 'theme', company: 'company' };

function describe({ world }: Call, { kind, sourceId }: BoardItem): { address?: string; title: string } {
  if (kind === 'image') return { title: '照片' };
  // The name wins, then the title, then the fallback. An `img` with `workId` 12 leads to
  // `works/12`.
  const { title, name = title ?? '圖片', workId } = findResource(world, kind, sourceId);
  return { address: kind === 'img' ? `works/${workId}` : `${pages[kind]}/${sourceId}`, title: name };
}
