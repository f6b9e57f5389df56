import { refuse } from '../core/api_error';
import { get, post } from '../core/endpoint';
import { find } from '../core/find';
import { newId } from '../core/new_id';
import { pageOf } from '../core/paging';
import { findResource, readKind } from '../core/resources';
import { board, holds } from '../replies/board';
import type { Board, User } from '../world';

const mayAdd = (member: User) => (item: Board) =>
  item.ownerId === member.id || (item.isCollaborative && item.collaboratorIds.includes(member.id));

export const boardEndpoints = [
  // The user's own boards and those shared with the user; with a source, whether each holds it.
  get('v1/new_albums', (call) => {
    const { world, member, fields, origin } = call;
    const source = fields.has('source_type')
      ? { kind: readKind(fields.text('source_type')), sourceId: fields.int('source_id') }
      : undefined;
    const boards = world.boards.filter(mayAdd(member));
    return pageOf(call, boards, (item) => board(world, item, member, origin, source));
  }),

  post('v1/new_albums', ({ run, world, member, fields, origin }) => {
    const name = fields.text('name').trim();
    if (!name) refuse('請輸入靈感集名稱');
    const item: Board = {
      id: newId(run),
      ownerId: member.id,
      name: name.slice(0, 50),
      items: [],
      isCollaborative: false,
      collaboratorIds: [],
      profileId: 0,
      createdAt: run.now(),
    };
    world.boards.unshift(item);
    return board(world, item, member, origin);
  }),

  post('v1/new_album_images', ({ run, world, member, fields }) => {
    const id = fields.int('album_id');
    const target = find(world.boards.filter(mayAdd(member)), id);
    const entries = fields.groups('data').map((entry) => {
      const kind = readKind(entry.text('source_type'));
      const resource: { id: number; collectCount?: number } = findResource(
        world,
        kind,
        entry.int('source_id'),
      );
      return { kind, resource };
    });
    for (const { kind, resource } of entries) {
      if (holds(target, { kind, sourceId: resource.id })) continue;
      target.items.unshift({ id: newId(run), kind, sourceId: resource.id, createdAt: run.now() });
      if (resource.collectCount !== undefined) resource.collectCount++;
    }
  }),
];
