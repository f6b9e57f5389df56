import type { Call } from '../core/call';
import type { Run } from '../core/run';
import { uploads } from '../core/uploads';
import type { Board, BoardItem, Kind, Photo, User, World } from '../world';
import { companyOf } from './company';
import { image } from './image';

type Source = Pick<BoardItem, 'kind' | 'sourceId'>;

/** Whether a board holds this thing already. */
export const holds = ({ items }: Board, { kind, sourceId }: Source) =>
  items.some((item) => item.kind === kind && item.sourceId === sourceId);

/** Whether one of the reader's own boards holds it. */
export const isKept = ({ boards }: World, reader: User | undefined, kind: Kind, sourceId: number) =>
  boards.some((item) => item.ownerId === reader?.id && holds(item, { kind, sourceId }));

/** A board as its reader sees it, with a mark when it holds the thing asked about. */
export function board(call: Call, item: Board, source?: Source) {
  const { world, member, origin } = call;
  const entries = entriesOf(call, item);
  return {
    id: item.id,
    name: item.name,
    share_url: `${origin}/album/${item.id}`,
    album_items_count: entries.length,
    latest_images: entries.slice(0, 6).map((entry) => image(photoOf(call, entry)!)),
    is_collect: source !== undefined && holds(item, source),
    is_creator: item.ownerId === member.id,
    user: { avatar: world.users.find(({ id }) => id === item.ownerId)?.avatar ?? '' },
    collaborative_state: item.isCollaborative ? 1 : 0,
  };
}

/** What is in a board, without photos that the platform has no more. */
export const entriesOf = (call: Call, { items }: Board): BoardItem[] =>
  items.filter((entry) => photoOf(call, entry));

const photoLists = {
  work: 'works',
  article: 'articles',
  video: 'videos',
  topic: 'themes',
} as const;

function photoOf({ run, world }: Call, { kind, sourceId }: Source): Photo | undefined {
  if (kind === 'image') return uploadedPhoto(run, sourceId);
  if (kind === 'company') return companyOf(world, sourceId).cover;
  if (kind === 'img') return world.pictures.find(({ id }) => id === sourceId);
  const list: readonly { id: number; cover: Photo }[] = world[photoLists[kind]];
  return list.find(({ id }) => id === sourceId)?.cover;
}

/** A picture that somebody sent, as long as the platform keeps it. */
export function uploadedPhoto(run: Run, id: number): Photo | undefined {
  const upload = uploads(run).get(id);
  return upload && { id, url: `/uploads/${id}`, width: upload.width, height: upload.height };
}
