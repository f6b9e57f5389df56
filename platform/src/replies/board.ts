import type { Call } from '../core/call';
import type { Run } from '../core/run';
import { shareKey } from '../core/share_key';
import { uploads } from '../core/uploads';
import type { Board, BoardItem, Kind, Photo, User, Work, World } from '../world';
import { companyOf } from './company';
import { image } from './image';

type Source = Pick<BoardItem, 'kind' | 'sourceId'>;

/** Whether a board holds this thing already. */
export const holds = ({ items }: Board, { kind, sourceId }: Source) =>
  items.some((item) => item.kind === kind && item.sourceId === sourceId);

/** The user's own boards and those shared with the user. */
export const boardsOf = ({ boards }: World, user: User | undefined): Board[] =>
  boards.filter(
    ({ ownerId, isCollaborative, collaboratorIds }) =>
      user && (ownerId === user.id || (isCollaborative && collaboratorIds.includes(user.id))),
  );

/** Whether one of the reader's boards holds it. */
export const isKept = (world: World, reader: User | undefined, kind: Kind, sourceId: number) =>
  boardsOf(world, reader).some((item) => holds(item, { kind, sourceId }));

/** The works in somebody's boards, the latest first. Visitors have none. */
export function keptWorks(world: World, uid: string): Work[] {
  const user = world.users.find(({ id }) => `${id}` === uid);
  const kept = boardsOf(world, user)
    .flatMap(({ items }) => items)
    .filter(({ kind }) => kind === 'work')
    .sort((one, other) => other.createdAt - one.createdAt);
  return [...new Set(kept.map(({ sourceId }) => sourceId))].flatMap((workId) =>
    world.works.filter((item) => item.id === workId),
  );
}

/** Where the web site shows it, also to strangers: only whoever was sent the address can know it. */
export const boardPath = (run: Run, { id }: Board): string => `album/${id}/${shareKey(run, `album/${id}`)}`;

/** A board as its reader sees it, with a mark when it holds the thing asked about. */
export function board(call: Call, item: Board, source?: Source) {
  const { run, world, member, origin } = call;
  const entries = entriesOf(call, item);
  return {
    id: item.id,
    name: item.name,
    share_url: `${origin}/${boardPath(run, item)}`,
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

export function photoOf({ run, world }: Call, { kind, sourceId }: Source): Photo | undefined {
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
