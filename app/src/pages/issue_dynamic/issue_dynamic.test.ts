/*
 * Drives the controllers of the post and case forms without their pages, against the ground that
 * startGround gives, and checks what the platform holds afterwards. Toasts and image compression
 * are replaced; requests go out through formClient. The tests share one ground and one sign-in, so
 * posts made by one are seen by the next. The last two tests need posts to be there: one with a
 * photo, then two to delete.
 */
import { media } from '@atrio/plugins';
import { layers, ToastManager } from '@atrio/toolkit';
import sharp from 'sharp';
import { beforeAll, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { DynamicCaseModel, DynamicContentModel } from '../../models/dynamic_content_model';
import { DynamicMeItemModel } from '../../models/dynamic_me_item_model';
import { formClient } from '../../network';
import { AddConstructionsController } from './add_constructions_controller';
import { IssueDynamicController } from './issue_dynamic_controller';
import { deletePost } from './send_post';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockImplementation(() => {});
/**
 * A real picture of 8 by 6 pixels, because the files made below contain nothing but the letter x.
 */
const jpeg = await sharp({ create: { width: 8, height: 6, channels: 3, background: 'teal' } })
  .jpeg()
  .toBuffer();
// Goes by the declared type alone: image types give the JPEG, others undefined, which
// PostPhotos.add counts as no picture.
vi.spyOn(media, 'compress').mockImplementation(async ({ type }) =>
  type.startsWith('image/') ? new Blob([new Uint8Array(jpeg)], { type: 'image/jpeg' }) : undefined,
);

const files = (...types: string[]) => types.map((type) => new File(['x'], 'site', { type }));
/**
 * Matches a part of the path and counts over everything in ground.sent, including what earlier
 * tests sent.
 */
const calls = (method: string, path: string) =>
  ground.sent.filter((request) => request.method === method && request.path.includes(path)).length;

const ownPosts = async () => {
  const { data } = await formClient.get('v1/construction_progresses');
  return (data as { content: object }[]).map(({ content }) => new DynamicContentModel(content));
};

beforeAll(() => ground.signIn('designer'));

/** A post that lacks nothing but photos. */
async function write(text: string): Promise<IssueDynamicController> {
  const page = ground.open('IssueDynamicPage', {}, () => new IssueDynamicController());
  const { data } = await formClient.get('v1/construction_cases');
  page.text = text;
  page.constructionCase = new DynamicCaseModel((data as object[])[0]);
  // The stage is private to the controller, so it is set by way of the sheet. The tap can't be
  // awaited first: it ends only when the sheet is closed, and the sheet opens only after the
  // options have come.
  const choosing = page.tapSelectConstructionStage();
  await vi.waitFor(() => expect(layers.top?.kind).toBe('sheet'));
  layers.top!.close({ id: '3', value: '水電工程' });
  await choosing;
  return page;
}

it('asks for what is missing, one thing at a time; a case without an id is none', async () => {
  const page = ground.open('IssueDynamicPage', {}, () => new IssueDynamicController());
  const missing = async () => {
    await page.tapIssueDynamic();
    return toast.mock.lastCall?.[0];
  };
  expect(await missing()).toBe('請輸入分享內容');
  page.text = '開工';
  expect(await missing()).toBe('請選擇分享圖片');
  // One of the two is no picture, hence false, yet the other is taken. That is why the next thing
  // asked for is the case and not the photos.
  expect(await page.photos.add(files('text/plain', 'image/png'))).toBe(false);
  page.constructionCase = new DynamicCaseModel({ name: '林宅' });
  expect(await missing()).toBe('請選擇施工案場');
  page.constructionCase = new DynamicCaseModel({ id: 1 });
  expect(await missing()).toBe('請選擇施工階段');
  layers.top!.close();
});

it('names the photos that failed by where they stand now, and sends only these again', async () => {
  const page = await write('三張照片');
  // Twelve are offered and nine find room.
  await page.photos.add(files(...Array(12).fill('image/png')));
  expect(page.photos.list).toHaveLength(9);
  // Leaves the first three. Each remove puts a new array in place of the list, so the loop over
  // the slice isn't disturbed.
  for (const photo of page.photos.list.slice(3)) page.photos.remove(photo);
  page.photos.remove(page.photos.list[0]);

  // Two photos are left, and the one at index 1 was third at first. Its send now resolves without
  // setting an address, so it is still unsent after the last pass and is reported by its present
  // place, 2.
  const broken = vi.spyOn(page.photos.list[1], 'send').mockResolvedValue();
  await page.tapIssueDynamic();
  expect(toast).toHaveBeenLastCalledWith('圖片上傳失敗，請重試 / 2、');
  // Holds only if no earlier test has published a post.
  expect(calls('POST', 'construction_progresses')).toBe(0);

  broken.mockRestore();
  // The photo that arrived in the first try has its address and is skipped, so the second try adds
  // one upload, not two.
  const before = calls('POST', 'api/images');
  await page.tapIssueDynamic();
  expect(calls('POST', 'api/images') - before).toBe(1);
  expect((await ownPosts())[0].images).toHaveLength(2);
  expect(ground.pages).not.toContain('IssueDynamicPage');
});

it('publishes once, whatever becomes of the answers', async () => {
  const page = await write('只有一則');
  await page.photos.add(files('image/png'));
  const path = 'v1/construction_progresses';
  // The answer to the post is lost and the list can't be read either, so the first try can't find
  // out whether the post exists. The page must stay open.
  await ground.order({ path, method: 'POST', isCut: true });
  await ground.order({ path, method: 'GET', status: 500, body: {} });
  await page.tapIssueDynamic();
  expect(ground.pages).toContain('IssueDynamicPage');

  // Changed between the tries: the platform must end up with the new text alone, not with a post
  // for each try.
  page.text = '只有一則，改過的';
  await page.tapIssueDynamic();
  expect(toast).toHaveBeenLastCalledWith('發佈成功');
  const texts = (await ownPosts()).map(({ content }) => content);
  expect(texts.filter((text) => text.startsWith('只有一則'))).toEqual(['只有一則，改過的']);
});

it('makes one case of a home, though the answers are lost', async () => {
  const page = ground.open('AddConstructionsPage', {}, () => new AddConstructionsController());
  // The trailing zero matters: the lookup must recognise the home by the number 32.5, however the
  // platform writes the size.
  Object.assign(page, { name: '安和路張宅', region: { id: '2', value: '新北市' }, size: '32.50' });
  const choosing = page.onSelectPatternTap();
  await vi.waitFor(() => expect(layers.top?.kind).toBe('sheet'));
  layers.top!.close([1, 0, 0]);
  await choosing;

  const path = 'v1/construction_cases';
  await ground.order({ path, method: 'POST', isCut: true });
  await ground.order({ path, method: 'GET', status: 500, body: {} });
  await page.onFinishTap();
  expect(ground.pages).toContain('AddConstructionsPage');
  await page.onFinishTap();
  expect(toast).toHaveBeenLastCalledWith('新增案場成功');
  const { data } = await formClient.get(path);
  expect((data as { name: string }[]).filter(({ name }) => name === '安和路張宅')).toHaveLength(1);
});

it('asks before what was changed in a published post is lost', async () => {
  const [content] = await ownPosts();
  const dynamicMeItemModel = Object.assign(new DynamicMeItemModel({ id: 1 }), { content });
  const page = ground.open('IssueDynamicPage', { dynamicMeItemModel }, () => new IssueDynamicController());
  // Nothing has been changed yet, so it may leave without a question.
  expect(await page.onBackPress()).toBe(true);
  page.photos.remove(page.photos.list[0]);
  // Not awaited here, since the promise waits for the dialog that the next line closes with a no.
  const leaving = page.onBackPress();
  layers.top!.close(false);
  expect(await leaving).toBe(false);
});

it('has deleted what another device deleted before; any other refusal is one', async () => {
  const { data } = await formClient.get('v1/construction_progresses');
  const [first, second] = (data as { id: string }[]).map(({ id }) => id);
  // The elements are awaited one after the other, so the second call meets a post that is already
  // gone.
  expect([await deletePost(first), await deletePost(first)]).toEqual([true, true]);
  await ground.order({ path: 'v1/construction_progresses/:id', status: 500 });
  await expect(deletePost(second)).rejects.toThrow('500');
});
