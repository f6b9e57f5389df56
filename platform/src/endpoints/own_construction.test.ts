/*
 * Follows one post from a new building site through review, change and deletion, as the designer
 * who writes it and a home owner who looks on. The steps build on each other: the site's id goes
 * into the post, and the post's id into the calls that change and delete it.
 */
import { expect, test, vi } from 'vitest';
import { startPlatform } from '../start_platform';

const platform = await startPlatform();

test('a post is seen by home owners once it has been reviewed, and only its company changes it', async () => {
  const designer = await platform.client('studio').signIn('designer');
  const owner = await platform.client().signIn('homeOwner');
  const path = 'v1/construction_progresses';
  const [known] = (await designer.call(path)).body.data;
  const site = (
    await designer.call('v1/construction_cases', {
      form: { name: '新案場', region: '1', room: '2', hall: '1', bath: '1', size: '28.5' },
    })
  ).body;
  expect(site).toMatchObject({
    name: '新案場',
    room_pattern_cn: '2房1廳1衛',
    size_cn: '28.5坪',
    budget_cn: '',
  });

  // The photo comes from a post that the company already has, so nothing needs to be uploaded
  // first.
  const form = {
    content: '開工了',
    case_id: site.id,
    construction_stage: '1',
    'images[0][image_id]': `${known.content.images[0].id}`,
  };
  expect((await owner.call(path, { form })).status).toBe(403);
  // Homes and photos of others can't be used.
  expect((await designer.call(path, { form: { ...form, case_id: '9' } })).status).toBe(404);
  // Photo 1 is neither an upload of this designer nor part of the company's posts.
  expect((await designer.call(path, { form: { ...form, 'images[0][image_id]': '1' } })).status).toBe(404);

  const { id } = (await designer.call(path, { form })).body;
  const seen = async () =>
    (await owner.call(`${path}_list?company_id=1&construction_case_id=${site.id}`)).body.data;
  expect(await seen()).toEqual([]);
  expect((await designer.call(path)).body.data[0]).toMatchObject({ id, status: '0', status_cn: '審核中' });
  // The review takes 3 seconds on a real timer, so this asks again until the post appears.
  await vi.waitFor(async () => expect(await seen()).toMatchObject([{ content: '開工了' }]), 8000);

  // A long text travels in the address.
  const content = '字'.repeat(5000);
  // Each of these characters takes nine in an address (%E5%AD%97), so the text alone makes 45,000.
  const change = `${path}/${id}?${new URLSearchParams({ ...form, content })}`;
  expect((await owner.call(change, { method: 'PUT' })).status).toBe(403);
  expect((await designer.call(change, { method: 'PUT' })).status).toBe(200);
  expect((await designer.call(path)).body.data[0].content.content).toBe(content);
  expect((await designer.call(`${path}/${id}`, { method: 'DELETE' })).status).toBe(204);
  expect((await designer.call(`${path}/${id}`, { method: 'DELETE' })).status).toBe(404);
});
