/*
 * Holds the choices that works and forms refer to by id, and turns them into the option lists of a
 * world. The generator of works reads the constants directly, finding styles, spaces and colours
 * by their `picture` name and storing the id. `makeOptions` builds new records from the same
 * constants, so the ids in works and in the options agree.
 */
import type { ColorName, SpaceName, StyleName } from '../pictures/picture_paths';
import { counties, regionGroups } from './taiwan_regions';
import type { Option, OptionListName } from './world_types';

/**
 * `picture` is the name used for picture paths and in `accents`, while `id` also selects the
 * sentences in `styleSentences`. A new style needs an entry in both places.
 */
export const styles: (Option & { picture: StyleName })[] = [
  { id: 1, name: '現代風', picture: 'modern' },
  { id: 2, name: '北歐風', picture: 'nordic' },
  { id: 3, name: '日式風', picture: 'japanese' },
  { id: 4, name: '無印風', picture: 'muji' },
  { id: 5, name: '工業風', picture: 'industrial' },
  { id: 6, name: '美式風', picture: 'american' },
  { id: 7, name: '法式風', picture: 'french' },
  { id: 8, name: '輕奢風', picture: 'luxury' },
  { id: 9, name: '新中式', picture: 'chinese' },
  { id: 10, name: '混搭風', picture: 'mixed' },
];

export const spaces: (Option & { picture: SpaceName })[] = [
  { id: 1, name: '客廳', picture: 'living' },
  { id: 2, name: '餐廳', picture: 'dining' },
  { id: 3, name: '廚房', picture: 'kitchen' },
  { id: 4, name: '臥室', picture: 'bedroom' },
  { id: 5, name: '書房', picture: 'study' },
  { id: 6, name: '衛浴', picture: 'bathroom' },
  { id: 7, name: '玄關', picture: 'entrance' },
  { id: 8, name: '陽台', picture: 'balcony' },
  { id: 9, name: '兒童房', picture: 'kids' },
];

export const colors: (Option & { picture: ColorName })[] = [
  { id: 1, name: '白色', rgb: '246,244,240', picture: 'white' },
  { id: 2, name: '米色', rgb: '228,214,193', picture: 'beige' },
  { id: 3, name: '灰色', rgb: '158,160,163', picture: 'grey' },
  { id: 4, name: '黑色', rgb: '52,50,49', picture: 'black' },
  { id: 5, name: '木色', rgb: '181,135,91', picture: 'wood' },
  { id: 6, name: '綠色', rgb: '116,142,116', picture: 'green' },
  { id: 7, name: '藍色', rgb: '94,124,152', picture: 'blue' },
  { id: 8, name: '粉色', rgb: '221,176,168', picture: 'pink' },
  { id: 9, name: '黃色', rgb: '222,180,92', picture: 'yellow' },
  { id: 10, name: '紅色', rgb: '168,74,62', picture: 'red' },
];

/**
 * The id is the position counted from 1, so a name inserted in the middle renumbers all that
 * follow. Add new names at the end.
 */
const named = (...names: string[]): Option[] => names.map((name, index) => ({ id: index + 1, name }));
/**
 * Bounds must rise, and at least one is needed. For 坪 with 15 and 25 the result is 15坪以下 [0, 15],
 * 15-25坪 [16, 25] and 25坪以上 [26, 99_999]. Names share a bound but ranges don't, so a whole number
 * falls into one option only. After `slice(1)`, `bounds[index]` is the bound before `high`.
 */
const ranged = (unit: string, ...bounds: number[]): Option[] => [
  { id: 1, name: `${bounds[0]}${unit}以下`, range: [0, bounds[0]] },
  ...bounds.slice(1).map(
    (high, index): Option => ({
      id: index + 2,
      name: `${bounds[index]}-${high}${unit}`,
      range: [bounds[index] + 1, high],
    }),
  ),
  { id: bounds.length + 1, name: `${bounds.at(-1)}${unit}以上`, range: [bounds.at(-1)! + 1, 99_999] },
];

// Ids 1 and 3 are the "new home" and "old home" of the quotation form.
export const kinds = named('新成屋', '預售屋', '老屋翻新', '透天別墅', '商業空間', '辦公空間');
/**
 * Up to 5 the id equals the number of rooms, which lets `countFor` supply it. 開放格局 has id 6, out
 * of reach for the four limits that works use.
 */
export const rooms = named('1房', '2房', '3房', '4房', '5房以上', '開放格局');
/**
 * Calls of `countFor` for a list may pass at most one limit fewer than the list has names, or
 * large homes get an id without an option. Four names here allow three limits.
 */
const halls = named('1廳', '2廳', '3廳', '4廳');
const baths = named('1衛', '2衛', '3衛', '4衛以上');

/** 1, and one more for each limit that a home's size reaches. */
export const countFor = (size: number, ...limits: number[]): number =>
  1 + limits.filter((limit) => size >= limit).length;

/** The rooms that somebody who plans a home of this size names. */
export const plannedRooms = (size: number) => ({
  roomId: countFor(size, 20, 32),
  hallId: countFor(size, 24),
  bathId: countFor(size, 28),
});
/**
 * `elementsOf` in make_works.ts refers to these by number, so their order must stay. A name added
 * at the end also becomes the fallback for rooms without elements of their own.
 */
export const elements = named(
  '電視牆',
  '餐櫃',
  '中島吧台',
  '臥榻',
  '書牆',
  '拱門',
  '玻璃隔間',
  '格柵',
  '大理石',
  '開放式衣櫃',
  '貓跳台',
  '天花板',
);
/**
 * Ids follow the course of the work, from 1 for preparation to 11 for the final inspection.
 * `decoration_stage` below is a separate list, about how far the owner is.
 */
const stages = named(
  '開工準備',
  '拆除工程',
  '水電工程',
  '泥作工程',
  '防水工程',
  '木作工程',
  '油漆工程',
  '系統櫃安裝',
  '燈具與廚具',
  '軟裝進場',
  '完工驗收',
);

/** Copies, since a run may change the world. */
export function makeOptions(): Record<OptionListName, Option[]> {
  // Leaves out `picture`, which is no part of an `Option`, and adds `rgb` and `range` only where
  // they exist. Any other field, `children` included, would be dropped.
  const plain = (list: Option[]) =>
    list.map(({ id, name, rgb, range }) => ({ id, name, ...(rgb && { rgb }), ...(range && { range }) }));
  // `region` lists the counties themselves; `service_region` lists their groups, with county ids
  // as children.
  return {
    decoration_stage: named('先看看靈感', '已買房，準備裝修', '正在找設計師', '裝修進行中', '已經入住'),
    style: plain(styles),
    space: plain(spaces),
    size: ranged('坪', 15, 25, 35, 45, 60, 90),
    budget: ranged('萬', 80, 150, 250, 400, 600, 900),
    kind: plain(kinds),
    room: plain(rooms),
    hall: plain(halls),
    bath: plain(baths),
    region: counties.map(({ id, name }) => ({ id, name })),
    element: plain(elements),
    img_colors: plain(colors),
    service_region: regionGroups.map((group) => ({
      id: group.id,
      name: group.name,
      children: group.counties.map((county) => county.id),
    })),
    construction_stage: plain(stages),
  };
}
