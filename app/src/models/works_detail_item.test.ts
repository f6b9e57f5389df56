/*
 * Checks how a work arranges its pictures by room, how it builds its label, and how a single
 * picture tells whether it is kept. The models are built straight from JSON, and a picture's id is
 * its place in that JSON, so the expected ids show how the order has changed.
 */
import { expect, it } from 'vitest';
import { ImageDetailModel } from './image_detail_model';
import { WorksDetailItem } from './works_detail_item';

const work = (...rooms: string[]) =>
  new WorksDetailItem({ images: rooms.map((space_cn, id) => ({ id, space_cn })) });
const ids = (pictures: { id: number }[]) => pictures.map(({ id }) => id);

it('shows its pictures room by room, and goes round', () => {
  const { roomPictures, sortImageList, sortSpaceList } = work('客廳', '廚房', '客廳', '書房', '廚房');
  expect(ids(roomPictures)).toEqual([0, 2, 1, 4, 3]);
  // Picture 3 is last and 0 is first, so each appears once more at the opposite end.
  expect(ids(sortImageList)).toEqual([3, 0, 2, 1, 4, 3, 0]);
  expect(sortSpaceList).toEqual([
    { name: '客廳', fromIndex: 0, toIndex: 1 },
    { name: '廚房', fromIndex: 2, toIndex: 3 },
    { name: '書房', fromIndex: 4, toIndex: 4 },
  ]);
});

it('counts pictures without a room, which has no name to go to', () => {
  // The two nameless pictures take places 0 and 1, so the kitchen starts at 2.
  expect(work('', '', '廚房', '廚房').sortSpaceList).toEqual([{ name: '廚房', fromIndex: 2, toIndex: 3 }]);
  expect(work().sortImageList).toEqual([]);
});

it('is labelled with what is known of it', () => {
  const known = { style_cn: '北歐風', region_cn: '', pattern_cn: '無', size_cn: '30坪' };
  expect(new WorksDetailItem(known).labelStr).toBe('北歐風 | 30坪');
});

// When both spellings are present `is_collect` decides, even if it is false.
it.each([
  [{ isCollect: true }, true],
  [{ is_collect: false, isCollect: true }, false],
  [{ is_collect: 1 }, true],
])('a picture %j is kept: %s', (json, isKept) => {
  expect(new ImageDetailModel(json).isCollect).toBe(isKept);
});
