/*
 * Makes the SVG text of a banner from its name and a shape. The name selects an entry of a fixed
 * table, the entry's room is drawn, and a title, if there is one, goes over it on a dark veil that
 * fades out. An unknown name gives `undefined` and draws nothing.
 */
import { drawRoom } from './draw_room';
import { type ColorName, type Shape, type SpaceName, type StyleName, shapes } from './picture_paths';
import { write } from './write';

type Banner = {
  style: StyleName;
  space: SpaceName;
  color: ColorName;
  home: number;
  title: string;
  line: string;
};

const banner = (
  style: StyleName,
  space: SpaceName,
  color: ColorName,
  home: number,
  title = '',
  line = '',
): Banner => ({ style, space, color, home, title, line });

/** The banners of the made-up world. Those without a title get their words from the page that shows them. */
const banners: Record<string, Banner> = {
  welcome: banner('nordic', 'living', 'green', 31, '把喜歡的家變成你的家', '三百個真實案例，慢慢逛'),
  small_home: banner('muji', 'study', 'wood', 32, '剛剛好的大小', '二十坪以下的好點子'),
  film: banner('modern', 'living', 'blue', 33, '跟著鏡頭逛別人家', '影音開箱'),
  splash: banner('muji', 'living', 'beige', 34, '今天也想早點回家', ''),
  designer: banner('american', 'dining', 'blue', 35, '找到懂你的設計師', '三分鐘，免費'),
  old_home: banner('mixed', 'living', 'red', 36, '老房子，新生活', '本週專題'),
  kitchen: banner('french', 'kitchen', 'pink', 37, '會煮飯的家最香', '廚房專題'),
  weekly: banner('luxury', 'bedroom', 'green', 38, '本週最多人收藏', '編輯精選'),
  cream: banner('french', 'living', 'beige', 39, '奶油色控集合', '慢慢看'),
  panorama: banner('modern', 'dining', 'wood', 40, '720° 走進別人家', '轉一圈看看'),
  quote: banner('nordic', 'kitchen', 'yellow', 41, '裝修要多少錢？', '三步驟，馬上估'),
  budget: banner('muji', 'dining', 'wood', 42),
  inspect: banner('nordic', 'entrance', 'green', 43),
  material: banner('luxury', 'bathroom', 'beige', 44),
};

export function drawBanner(name: string, shape: Shape): string | undefined {
  // Asks for own keys, as a plain lookup of a name like `constructor` would find what objects
  // inherit.
  if (!Object.hasOwn(banners, name)) return undefined;
  const { style, space, color, home, title, line } = banners[name];
  const room = drawRoom({ style, space, color, shape, home, view: 1 });
  // This skips the veil and `line` as well.
  if (!title) return room;
  const [width, height] = shapes[shape];
  const isWide = width > height;
  // A picture of 1000 by 400 compares 46 with 36 and takes 46. A square one counts as tall.
  const size = isWide ? Math.max(height * 0.115, width * 0.036) : width * 0.082;
  // Long phones cut off a tall picture's sides.
  const [x, y] = isWide ? [width * 0.07, height * 0.5] : [width * 0.15, height * 0.14];
  // Inserted before the closing tag, so that veil and words lie over the room. The id `veil` must
  // stay different from the ids the room defines.
  return room.replace(
    '</svg>',
    `<defs><linearGradient id="veil"${isWide ? '' : ' x2="0" y2="1"'}><stop stop-color="#2b2019" stop-opacity=".82"/><stop offset="${isWide ? 0.86 : 0.36}" stop-color="#2b2019" stop-opacity="0"/></linearGradient></defs>` +
      `<rect width="${width}" height="${height}" fill="url(#veil)"/><g fill="#fffaf0" stroke="#fffaf0">${write(title, x, y, size, 9)}${write(line, x, y + size * 1.3, size * 0.56)}</g></svg>`,
  );
}
