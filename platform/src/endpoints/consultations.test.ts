/*
 * Follows one question from the visitor who sends it to the company that answers it, over a
 * platform started for this file. The steps build on each other: the question is sent, read from
 * both sides, marked by the designer, and at last read again after its sender has signed in.
 */
import { expect, test } from 'vitest';
import type { SignedClient } from '../signed_client';
import { startPlatform } from '../start_platform';

const platform = await startPlatform();

test('a company sees what it is asked, marks it, and nobody else does', async () => {
  const visitor = platform.client();
  const designer = await platform.client('studio').signIn('designer');

  const json = {
    type: 'company',
    design_id: '1',
    work_id: '0',
    region_id: '1',
    house_type: '{"room":2,"hall":1,"bathroom":1}',
    kind: '2',
    size: '28',
    budget: '150',
    sender_name: '吳小姐',
    sender_contact: '0912000111',
    accepted: '1',
  };
  const ask = (changes = {}) => visitor.call('hyperf/clues/consult', { json: { ...json, ...changes } });
  expect((await ask()).status).toBe(204);
  expect((await ask()).status).toBe(204); // its answer was lost
  expect((await ask({ sender_contact: '123' })).status).toBe(422);
  // This text is not valid JSON, so reading the rooms fails and the question is refused.
  expect((await ask({ house_type: '{"room":}' })).status).toBe(422);

  const list = async (client: SignedClient, status = '') =>
    (await client.call(`hyperf/clues/messages/list?status=${status}`)).body.data;
  // The array must match in length too, which proves that the question sent twice was kept once.
  expect(await list(visitor)).toMatchObject([{ status_cn: '待回復', number: '0912000111' }]);
  const [first, second] = await list(designer);
  expect(first).toMatchObject({ name: '吳小姐', house_type: '2房1廳1衛', status_cn: '待跟進' });
  // The company's list does not show the full number, while the sender's own list does.
  expect(first.number).not.toContain('0912000111');
  expect(second.name).not.toBe('吳小姐');

  const mark = (client: SignedClient) =>
    client.call('hyperf/clues/messages/set/deal_status', { form: { id: first.id, deal_status: '3' } });
  expect((await mark(visitor)).status).toBe(401);
  await mark(designer);
  // The chosen deal status is neither the first nor the last, so it moves the question to
  // following_up.
  expect((await list(designer, 'following_up'))[0]).toMatchObject({
    id: first.id,
    deal_status_cn: '已約丈量',
  });
  expect((await list(visitor))[0].status_cn).toBe('已回復');

  await visitor.signIn('homeOwner');
  await visitor.call('api/newUserProfilesSync', { method: 'POST' });
  // After signing in and syncing, the question must still be found under the account, with the
  // same id and status.
  expect((await list(visitor))[0]).toMatchObject({ id: first.id, status_cn: '已回復' });
  expect((await visitor.call('hyperf/clues/last_message')).body.data.sender_name).toBe('吳小姐');
});
