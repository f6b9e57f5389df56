// Boards, in which users keep what they love. Owners and the accounts they invite change what is in them; only
// owners say who these are.

import { findAccount } from '../accounts/accounts';
import { ApiError, refuse } from '../core/api_error';
import { type Call, userKey } from '../core/call';
import type { Fields } from '../core/call_fields';
import { get, patch, post, put, remove } from '../core/endpoint';
import { find } from '../core/find';
import { newId } from '../core/new_id';
import { pageOf } from '../core/paging';
import { findResource, readKind } from '../core/resources';
import { uploads } from '../core/uploads';
import { board, boardsOf, entriesOf, holds } from '../replies/board';
import { boardEntry } from '../replies/board_entry';
import { profile } from '../replies/profile';
import type { Board, BoardItem, User } from '../world';

/**
 * Which finder a handler uses decides who may call it. findBoard lets in anyone who sees the
 * board, while findOwnBoard and findSharedBoard also demand its owner.
 */
export const boardEndpoints = [
  // The user's own boards and those shared with the user; with a source, whether each holds it.
  get('v1/new_albums', (call) => {
    const { fields } = call;
    // Without a source_type no source is passed on, and the boards come back without being asked
    // about one.
    const source = fields.has('source_type')
      ? { kind: readBoardKind(fields), sourceId: fields.int('source_id') }
      : undefined;
    return pageOf(call, boardsOf(call.world, call.member), (item) => board(call, item, source));
  }),

  post('v1/new_albums', (call) => board(call, addBoard(call, readName(call.fields)))),

  put('v1/new_albums/:albumsId', (call) => {
    findBoard(call, call.id('albumsId')).name = readName(call.fields);
  }),

  remove('v1/new_albums/:albumsId', (call) => {
    const item = findOwnBoard(call, call.id('albumsId'), '只有建立者可以刪除靈感集');
    // The board is matched as an object, so only this one goes. Afterwards each of its entries
    // takes one off the count of the thing it held.
    call.world.boards = call.world.boards.filter((other) => other !== item);
    for (const entry of item.items) countKept(call, entry, -1);
  }),

  get('v1/new_album_detail/:albumsId', (call) => {
    const item = findBoard(call, call.id('albumsId'));
    // The field may name several kinds, so "img,image" lists pictures and uploaded photos
    // together, and "all" lets every kind through.
    const kinds = call.fields.text('source_type').split(',');
    const entries = entriesOf(call, item).filter(({ kind }) => kinds.includes('all') || kinds.includes(kind));
    const { data, meta } = pageOf(call, entries, (entry) => boardEntry(call, entry), 20);
    return { data, meta: { ...meta, album: { ...board(call, item), profile: linkedProfile(call, item) } } };
  }),

  post('v1/new_album_images', (call) => {
    const item = findBoard(call, call.fields.int('album_id'));
    // All sources are read before the first one is kept. If one of them is refused, the board
    // stays as it was instead of being half filled.
    const sources = call.fields.groups('data').map((entry) => readSource(call, entry));
    for (const source of sources) keep(call, item, source);
  }),

  post('v1/delete_from_new_album', (call) => {
    const item = findBoard(call, call.fields.int('album_id'));
    const ids = call.fields.text('ids').split(',').map(Number);
    // The counts go down while the entries are still in the list, because the next line removes
    // them. Ids that aren't in this board match nothing and change no count.
    for (const entry of item.items) if (ids.includes(entry.id)) countKept(call, entry, -1);
    item.items = item.items.filter(({ id }) => !ids.includes(id));
  }),

  post('v1/new_albums/:albumId/bind_profile', (call) => {
    const item = findBoard(call, call.id('albumId'));
    // Invited accounts may link a profile too, but the search covers only the caller's own
    // profiles. Another person's profile id is answered as not found.
    const own = call.world.profiles.filter(({ ownerKey }) => ownerKey === call.ownerKey);
    item.profileId = find(own, call.fields.int('profile_id'), '找不到這份裝修檔案').id;
  }),

  patch('v1/new_albums/:albumId/collaborative_state', (call) => {
    // Any state other than 1 turns collaboration off. The list of invited accounts stays as it is.
    findSharedBoard(call).isCollaborative = call.fields.int('state') === 1;
  }),

  get('v1/new_albums/:albumId/users', (call) => {
    const { collaboratorIds } = findSharedBoard(call);
    return { data: collaboratorIds.map((id) => collaborator(find(call.world.users, id))) };
  }),

  post('v1/new_albums/:albumId/users', (call) => {
    const item = findSharedBoard(call);
    const user = findAccount(call.run, call.fields.text('mobile').trim());
    // A refusal ends the call, so below this line the account is known to exist.
    if (!user) refuse('找不到使用此號碼的帳號');
    if (user === call.member) refuse('這是您自己的帳號');
    if (item.collaboratorIds.includes(user.id)) refuse('此帳號已在協作名單中');
    item.collaboratorIds.unshift(user.id);
    return collaborator(user);
  }),

  remove('v1/new_albums/:albumId/users', (call) => {
    const item = findSharedBoard(call);
    const id = call.fields.int('user_id');
    item.collaboratorIds = item.collaboratorIds.filter((other) => other !== id);
  }),

  // What was kept before there were boards moves into one.
  post('v1/new_albums/sync', (call) => {
    const { member } = call;
    // The old favorites are emptied once they have moved, so a second call is refused here and
    // creates no second board.
    if (!member.oldFavorites?.length) refuse('您無歷史收藏數據');
    const item = addBoard(call, '歷史收藏');
    // Each favorite goes to the front, so the last of the old list ends up first. Duplicates are
    // skipped by keep, and everything kept raises its count.
    for (const { kind, id } of member.oldFavorites) keep(call, item, { kind, sourceId: id });
    member.oldFavorites = [];
    return { message: '操作成功' };
  }),
];

/**
 * Searches only the boards this member sees, so the board of a stranger looks the same as one that
 * doesn't exist.
 */
const findBoard = ({ world, member }: Call, id: number) =>
  find(boardsOf(world, member), id, '找不到這個靈感集');

function findOwnBoard(call: Call, id: number, refusal: string): Board {
  const item = findBoard(call, id);
  // Whoever gets here already sees the board, so 403 tells them nothing new about its existence.
  if (item.ownerId !== call.member.id) throw new ApiError(403, refusal);
  return item;
}

const findSharedBoard = (call: Call) => findOwnBoard(call, call.id('albumId'), '只有建立者可以管理協作');

/**
 * Trims first, then cuts to 50 characters, so a name of only spaces becomes empty and is refused.
 */
const readName = (fields: Fields) => fields.text('name').trim().slice(0, 50) || refuse('請輸入靈感集名稱');

function addBoard({ run, world, member }: Call, name: string): Board {
  const item: Board = {
    id: newId(run),
    ownerId: member.id,
    name,
    items: [],
    isCollaborative: false,
    collaboratorIds: [],
    profileId: 0,
    createdAt: run.now(),
  };
  // New boards go to the front of the shared list.
  world.boards.unshift(item);
  return item;
}

type Source = Pick<BoardItem, 'kind' | 'sourceId'>;

/** Boards also hold photos that users have sent. */
function readBoardKind(fields: Fields): BoardItem['kind'] {
  // "image" stands for an uploaded photo and isn't looked up by readKind, so it has to be caught
  // first.
  const name = fields.text('source_type');
  return name === 'image' ? name : readKind(name);
}

/** Only what is there can be kept, and only photos of the user's own or from a board that the user sees. */
function readSource(call: Call, entry: Fields): Source {
  const source = { kind: readBoardKind(entry), sourceId: entry.int('source_id') };
  if (source.kind !== 'image') {
    return { ...source, sourceId: findResource(call.world, source.kind, source.sourceId).id };
  }
  // An upload that doesn't exist has no uploader and so isn't the member's own. Such an id can
  // then pass only through a board that already holds it.
  const isOwn = uploads(call.run).get(source.sourceId)?.uploadedBy === call.member.id;
  if (!isOwn && !boardsOf(call.world, call.member).some((item) => holds(item, source)))
    refuse('找不到這張圖片，請重新上傳');
  return source;
}

function keep(call: Call, item: Board, source: Source): void {
  // Returning before the count changes keeps the tally at one per board. Adding a topic twice to
  // one board raises it by 1, adding it to two boards by 2.
  if (holds(item, source)) return;
  item.items.unshift({ ...source, id: newId(call.run), createdAt: call.run.now() });
  countKept(call, source, 1);
}

function countKept({ world }: Call, { kind, sourceId }: Source, change: 1 | -1): void {
  // Photos have no collect count. For other kinds the count changes only where the resource has
  // one.
  if (kind === 'image') return;
  const resource = findResource(world, kind, sourceId);
  if (resource.collectCount !== undefined) resource.collectCount += change;
}

/** Others who see the board learn about the home, not how to reach its owner. */
function linkedProfile({ world, member }: Call, { profileId }: Board) {
  const item = world.profiles.find(({ id }) => id === profileId);
  if (!item) return undefined;
  // Ownership is that of the profile, not of the board. An invited account that linked its own
  // profile sees it in full, while the owner of the board gets the blanked copy. The stored
  // profile isn't changed.
  const isOwn = item.ownerKey === userKey(member);
  return profile(
    world,
    isOwn ? item : { ...item, nickname: '', contact: '', forwardingNumber: '', detail: '' },
  );
}

/**
 * The mobile number is shown when there is one, otherwise the nickname.
 */
const collaborator = ({ id, avatar, nickname, mobile }: User) => ({
  user_id: id,
  avatar,
  contact: mobile || nickname,
});
