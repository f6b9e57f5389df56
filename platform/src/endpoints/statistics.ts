// What the client tells about its use. It is kept where the outside services' notes are, for tests to read.

import { get, post } from '../core/endpoint';
import { findResource, readKind } from '../core/resources';
import { addNote } from '../stand_in/recorder';
import { officialId } from '../world';

const note = (path: string) => post(path, ({ run, fields }) => addNote(run, 'statistics', path, fields));

export const statisticsEndpoints = [
  note('api/user_behaviors'),
  note('api/shares'),
  note('api/pushes/open'),
  note('v1/channel_stat'),
  note('v1/events'),
  note('v1/visit_time'),

  post('api/visits', ({ run, world, user, fields }) => {
    const kind = readKind(fields.text('type'));
    const id = fields.int('source_id');
    if (kind === 'company' && id === officialId) return;
    const resource = findResource(world, kind, id);
    if (resource.viewCount !== undefined) resource.viewCount++;
    if (user) {
      const others = user.visits.filter((visit) => visit.kind !== kind || visit.id !== resource.id);
      user.visits = [{ kind, id: resource.id, at: run.now() }, ...others];
    }
    addNote(run, 'statistics', 'api/visits', fields);
  }),

  // Lets the platform work out what a user may like; the client doesn't read it.
  get('api/user_labels', () => []),
];
