import type { Board, BoardItem, Kind, Photo, User, World } from '../world';
import { image } from './image';

type Source = Pick<BoardItem, 'kind' | 'sourceId'>;

/** Whether a board holds this thing already. */
export const holds = ({ items }: Board, { kind, sourceId }: Source) =>
  items.some((item) => item.kind === kind && item.sourceId === sourceId);

/** Whether one of the reader's own boards holds it. */
export const isKept = ({ boards }: World, reader: User | undefined, kind: Kind, sourceId: number) =>
  boards.some((item) => item.ownerId === reader?.id && holds(item, { kind, sourceId }));

/** A board as its reader sees it, with a mark when it holds the thing asked about. */
export function board(world: World, item: Board, reader: User, origin: string, source?: Source) {
  const photos = item.items.flatMap((entry) => photoOf(world, entry) ?? []);
  return {
    id: item.id,
    name: item.name,
    share_url: `${origin}/album/${item.id}`,
    album_items_count: item.items.length,
    latest_images: photos.slice(0, 4).map(image),
    is_collect: source !== undefined && holds(item, source),
    is_creator: item.ownerId === reader.id,
    user: { avatar: world.users.find(({ id }) => id === item.ownerId)?.avatar ?? '' },
    collaborative_state: item.isCollaborative ? 1 : 0,
  };
}

function photoOf(world: World, { kind, sourceId }: Source): Photo | undefined {
  const find = <T extends { id: number }>(list: T[]) => list.find(({ id }) => id === sourceId);
  switch (kind) {
    case 'work':
      return find(world.works)?.cover;
    case 'article':
      return find(world.articles)?.cover;
    case 'video':
      return find(world.videos)?.cover;
    case 'topic':
      return find(world.themes)?.cover;
    case 'company':
      return find(world.companies)?.cover;
    default:
      return find(world.pictures);
  }
}
