/*
 * Plays through the life of a comment as one signed-in user on a started platform: writing,
 * answering, liking, deleting and hiding. The tests share the platform and the comments on article
 * 2, so totals are compared with a count read beforehand.
 */
import { expect, test } from 'vitest';
import { startPlatform } from '../start_platform';
import { testAccounts } from '../test_settings';

const platform = await startPlatform();
const client = await platform.client().signIn('homeOwner');

const about = 'actionType=comment&comment_type=article';
const firstComments = async () =>
  (await client.call(`api/comments?${about}&idValue=2&parentId=0&include=user,latestReplies`)).body.data;
/**
 * Reads the total shown with the article, which includes replies as well as comments.
 */
const count = async () => (await client.call('v1/app_article_detail/2')).body.comment_count;

test('a comment, its replies and their likes, until it is deleted with all of them', async () => {
  const before = await count();
  const form = { comment_type: 'article', id_value: '2', content: '請打 0912-345-678', include: 'user' };
  const { body: comment } = await client.call('api/comments', { form });
  expect(comment.content_matches.mobiles).toEqual(['0912-345-678']);

  const path = `api/comments/${comment.id}`;
  // The first argument is the path of what is answered, so the same helper replies to a comment
  // and to a reply.
  const reply = (to: string, content: string) =>
    client.call(`${to}/replies`, { form: { content, include: 'user,receiver' } });
  const { body: first } = await reply(path, '同問！');
  const { body: second } = await reply(`${path}/replies/${first.id}`, '謝謝');
  expect(second).toMatchObject({ reply_content: '同問！', receiver: { id: testAccounts.homeOwner.userID } });
  // The reply exists, but it doesn't hang under comment 1, so a path that joins the two must not
  // be found.
  expect((await reply(`api/comments/1/replies/${first.id}`, '別處')).status).toBe(404);

  const like = (method: string) => client.call(`${path}/favorite`, { method });
  await like('POST');
  // The second like must change nothing, which is why the count below is 1. The replies there come
  // newest first.
  await like('POST');
  expect((await firstComments())[0]).toMatchObject({
    id: comment.id,
    is_favor: true,
    favorites_count: 1,
    replies_count: 2,
    latestReplies: { data: [{ content: '謝謝' }, { content: '同問！' }] },
  });
  const { body: replies } = await client.call(`api/comments?${about}&id_value=2&ancestorId=${comment.id}`);
  expect(replies.data).toHaveLength(2);
  // One comment and two replies make three more. Deleting the comment must take all three away
  // again.
  expect(await count()).toBe(before + 3);

  expect((await client.call(path, { method: 'DELETE' })).status).toBe(204);
  expect(await count()).toBe(before);
});

test("others' comments can't be deleted, only hidden", async () => {
  // Passes over entries marked as deleted, to get a comment that is still there and belongs to
  // someone else.
  const { id } = (await firstComments()).find((item: { is_deleted: boolean }) => !item.is_deleted);
  expect((await client.call(`api/comments/${id}`, { method: 'DELETE' })).status).toBe(403);
  await client.call('api/shields', { form: { source_type: 'article', source_id: id } });
  expect((await firstComments()).map((item: { id: string }) => item.id)).not.toContain(id);
});
