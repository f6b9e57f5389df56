import { type ImageItem, roomLabel, type WorksDetailItem } from '../../models/works_detail_item';

/** One page of the cover: a picture, or the way into the panorama. */
export type CoverPage = { picture: ImageItem; isPanorama?: boolean };

/** A tab under the cover, and the pages that belong to it. */
export type CoverRoom = { label: string; fromIndex: number; toIndex: number };

/** The pictures room by room; a work that one can turn around in begins with that. */
export function coverPages({ roomPictures, isVr }: WorksDetailItem): CoverPage[] {
  const pages = roomPictures.map((picture): CoverPage => ({ picture }));
  return isVr && pages.length ? [{ ...pages[0], isPanorama: true }, ...pages] : pages;
}

export function coverRooms({ sortSpaceList, isVr }: WorksDetailItem): CoverRoom[] {
  const shift = isVr ? 1 : 0;
  const rooms = sortSpaceList.map((room) => ({
    label: roomLabel(room),
    fromIndex: room.fromIndex + shift,
    toIndex: room.toIndex + shift,
  }));
  return isVr && rooms.length ? [{ label: '720°環景', fromIndex: 0, toIndex: 0 }, ...rooms] : rooms;
}
