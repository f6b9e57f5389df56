/*
 * Checks two rules: an answer lands on the comment that the list holds now, even if it was
 * reloaded meanwhile, and taking back a like never shows a count below zero.
 */
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { CommentItemModel, ReplyItemModel } from '../../models/comment_model';
import { CommentActions } from '../../widgets/comments';
import { CommentListController } from './comment_list_controller';

const ground = await startGround();

it('shows an answer also when the comments were loaded anew while it was written', async () => {
  // The spy keeps the real input from opening and records the callback, which the test calls
  // itself later on.
  const reply = vi.spyOn(CommentActions.prototype, 'reply').mockReturnValue();
  const place = { comment_resources_id: '2', comment_resources_type: 'article' } as const;
  const { list, onCommentReplyTap } = ground.open(
    'CommentListPage',
    place,
    () => new CommentListController(),
  );
  await list.refresh();
  onCommentReplyTap(list.items[0]);
  await list.refresh(); // as after a sign-in, for which the input had to wait
  // Read after the second refresh, because the answer has to be counted on the comment now in the
  // list, not on the one tapped.
  const { replyCount } = list.items[0];
  // The second argument of reply is the callback for a posted answer.
  const [, onPosted] = reply.mock.lastCall!;
  onPosted(new ReplyItemModel({ id: 'new' }));
  expect(list.items[0].replyList[0].id).toBe('new');
  expect(list.items[0].replyCount).toBe(replyCount + 1);
});

it('counts nothing below zero when a like is taken back that was not counted yet', async () => {
  await ground.order({ path: 'api/comments/:id/favorite', body: {} });
  // Liked, yet with a count of 0: subtracting one without a limit would give -1.
  const comment = new CommentItemModel({ id: 'new', is_favor: true, favorites_count: 0 });
  await new CommentActions({ type: 'article', id: '2' }).like(comment);
  // At zero the label is the word 讚 in place of a number.
  expect([comment.isFavor, comment.views]).toEqual([false, '讚']);
});
