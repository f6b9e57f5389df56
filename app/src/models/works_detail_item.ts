import { double, flag, from, int, Model, many, one, shared, text } from '@atrio/network';
import { AppJumpModel } from './app_jump_model';
import { CompanyModel } from './company_model';
import { ImageModel } from './image_model';
import { WorkHonorsModel } from './work_model';

/** A picture of a work. */
export class ImageItem extends Model({
  id: int,
  /** The room it shows, in words. */
  spaceCn: from('space_cn', text),
  url: text,
  /** The large picture, to be looked at and to be saved. */
  watermarkUrl: from('watermark_url', text),
  shareUrl: from('share_url', text),
  /** Width by height. */
  aspectRatio: from('aspect_ratio', double),
  /** Kept in a board. */
  isCollect: shared('img', from('is_collect', flag)),
}) {}

/** An article about a work. */
export class ArticleItem extends Model({
  id: int,
  title: text,
  publishTime: from('publish_time', text),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  coverImg: from('cover_img', one(ImageModel)),
}) {}

/** The pictures of one room: their places in `roomPictures`, the last one included. */
type SpaceRangeItem = { name: string; fromIndex: number; toIndex: number };

/** Which of the rooms this picture belongs to; -1 for a picture without one. */
export const roomOf = (picture: number, rooms: readonly Omit<SpaceRangeItem, 'name'>[]): number =>
  rooms.findIndex(({ fromIndex, toIndex }) => fromIndex <= picture && picture <= toIndex);

/** A room with the number of its pictures. */
export const roomLabel = ({ name, fromIndex, toIndex }: SpaceRangeItem): string =>
  `${name}(${toIndex - fromIndex + 1})`;

/** A work with all its pictures. */
export class WorksDetailItem extends Model({
  id: int,
  name: text,
  styleCn: from('style_cn', text),
  kindCn: from('kind_cn', text),
  sizeCn: from('size_cn', text),
  roomCn: from('room_cn', text),
  regionCn: from('region_cn', text),
  budgetCn: from('budget_cn', text),
  patternCn: from('pattern_cn', text),
  shareUrl: from('share_url', text),
  workConcept: from('work_concept', text),
  isVr: from('is_vr', flag),
  /** Where one can turn around in it. */
  vrLink: from('vr_link', text),
  collectCount: shared('work', from('collect_count', int)),
  favorCount: shared('work', from('favor_count', int)),
  isCollect: shared('work', from('is_collect', flag)),
  isFavor: shared('work', from('is_favor', flag)),
  honors: many(WorkHonorsModel),
  company: one(CompanyModel),
  /** As the platform sends them; they are shown room by room. */
  images: many(ImageItem),
  articles: many(ArticleItem),
}) {
  /** The pictures room by room, the rooms in the order in which they first appear. */
  readonly roomPictures = roomByRoom(this.images);

  /** The rooms that have a name, each with the places of its pictures. */
  readonly sortSpaceList = findRooms(this.roomPictures);

  /** For pages that go round: the last picture stands in front once more, the first one at the end. */
  get sortImageList(): ImageItem[] {
    const pictures = this.roomPictures;
    return pictures.length ? [pictures.at(-1)!, ...pictures, pictures[0]] : [];
  }

  get labelStr(): string {
    const labels = [this.styleCn, this.regionCn, this.patternCn, this.sizeCn];
    return labels.filter((label) => label && label !== '無').join(' | ');
  }
}

function roomByRoom(pictures: readonly ImageItem[]): ImageItem[] {
  const rooms = new Map<string, ImageItem[]>();
  for (const picture of pictures) {
    const room = rooms.get(picture.spaceCn);
    if (room) room.push(picture);
    else rooms.set(picture.spaceCn, [picture]);
  }
  return [...rooms.values()].flat();
}

function findRooms(pictures: readonly ImageItem[]): SpaceRangeItem[] {
  const rooms: SpaceRangeItem[] = [];
  pictures.forEach(({ spaceCn: name }, index) => {
    const room = rooms.at(-1);
    if (room?.name === name) room.toIndex = index;
    else if (name) rooms.push({ name, fromIndex: index, toIndex: index });
  });
  return rooms;
}
