/*
 * Gives every kind of thing that a board can hold its own card, inside a common frame of id, kind
 * and date. The kind picks the list in which sourceId is looked up, as ids are only meaningful
 * together with their kind. Companies have a smaller shape here than in other replies, and it is
 * used both for a kept company and for the owner of a kept work, article or video.
 */
import { notFound } from '../core/api_error';
import type { Call } from '../core/call';
import { find } from '../core/find';
import type { BoardItem, Company, Photo, World } from '../world';
import { to } from '../world/links';
import { uploadedPhoto } from './board';
import { companyOf, styleNames } from './company';
import { image, ratio } from './image';
import { jump } from './jump';
import { dayAndTime } from './taiwan_time';
import { workCard } from './work';
import { pictureDetail } from './work_detail';

/** Something that is kept in a board, with what its card shows. */
export const boardEntry = (call: Call, { id, kind, sourceId, createdAt }: BoardItem) => ({
  id,
  source_id: `${sourceId}`,
  source_type: kind,
  created_at: dayAndTime(createdAt),
  source: sourceOf(call, kind, sourceId),
});

function sourceOf(call: Call, kind: BoardItem['kind'], id: number) {
  const { run, world } = call;
  switch (kind) {
    case 'work': {
      const work = find(world.works, id);
      // The company comes after the spread so that the board's shape wins over any company the
      // work card brings along.
      return { ...workCard(world, work), company: boardCompany(world, companyOf(world, work.companyId)) };
    }
    case 'article': {
      const article = find(world.articles, id);
      return { ...titled(article), ...owned(world, article), open_app_params: jump(to.article(id)) };
    }
    case 'video': {
      const video = find(world.videos, id);
      return { ...titled(video), ...owned(world, video), open_app_params: jump(to.video(video)) };
    }
    case 'topic':
      return { ...titled(find(world.themes, id)), open_app_params: jump(to.theme(id)) };
    case 'company':
      // An unknown id yields the editorial company here, because companyOf falls back to it.
      return boardCompany(world, companyOf(world, id));
    case 'img':
      return pictureDetail(call, find(world.pictures, id));
    case 'image':
      // Uploads are kept by the run, not the world, and can be gone while the entry is still in
      // the board; that case ends in notFound.
      return image(uploadedPhoto(run, id) ?? notFound());
  }
}

/**
 * What articles, videos and themes have in common, so that one function can make the top of all
 * three cards.
 */
type Titled = { id: number; title: string; collectCount: number; cover: Photo };

const titled = ({ id, title, collectCount, cover }: Titled) => ({
  id: `${id}`,
  name: title,
  collect_count: `${collectCount}`,
  cover_img: image(cover),
});

const owned = (world: World, { companyId }: { companyId: number }) => ({
  company: boardCompany(world, companyOf(world, companyId)),
});

const boardCompany = (world: World, item: Company) => ({
  user_id: `${item.userId}`,
  name: item.name,
  logo_url: item.logo,
  background_url: item.cover.url,
  aspect_ratio: ratio(item.cover),
  style_cn: styleNames(world, item).join('、'),
  collect_count: `${item.collectCount}`,
  open_app_params: jump(to.company(item.id)),
});
