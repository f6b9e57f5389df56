/*
 * Takes a user out of the world's lists one by one, then ends their ways in, their uploads and
 * their sessions. Some lists know people by numeric id and others by the text key from `userKey`,
 * so each filter has to use the right one.
 */
import { userKey } from '../core/call';
import type { Run } from '../core/run';
import { endSessionsOf } from '../core/sessions';
import { dropUploadsOf } from '../core/uploads';
import type { User } from '../world';
import { dropComments } from '../world/drop_comments';
import { forgetAccess } from './accounts';

/** Removes the user and all that is theirs. */
export function deleteUser(run: Run, user: User): void {
  const { world } = run;
  const key = userKey(user);
  const isKept = ({ userId }: { userId: number }) => userId !== user.id;
  world.users = world.users.filter((other) => other !== user);
  world.boards = world.boards.filter(({ ownerId }) => ownerId !== user.id);
  // Boards of other owners stay and lose just this collaborator; the user's own are already gone.
  for (const board of world.boards) {
    board.collaboratorIds = board.collaboratorIds.filter((id) => id !== user.id);
  }
  // Here the condition names what goes, whereas the filters name what stays.
  world.comments = dropComments(world.comments, ({ userId }) => userId === user.id);
  world.profiles = world.profiles.filter(({ ownerKey }) => ownerKey !== key);
  world.consultations = world.consultations.filter(({ senderKey }) => senderKey !== key);
  // The chat disappears for the other side too.
  world.chats = world.chats.filter(({ uids }) => !uids.includes(key));
  world.reviews = world.reviews.filter(isKept);
  world.notifications = world.notifications.filter(isKept);
  world.suggestions = world.suggestions.filter(isKept);
  forgetAccess(run, user);
  dropUploadsOf(run, user.id);
  endSessionsOf(run, user.id);
}
