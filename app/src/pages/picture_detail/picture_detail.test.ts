/*
 * Tries the picture page through its card and controller, without drawing anything: the round of a
 * work's pictures, a list that grows by itself, an empty start and the marks that come with
 * signing in. One ground serves all the tests, and two of them take the first page of pictures,
 * fetched beforehand, as the list handed over.
 */
import { toList } from '@atrio/network';
import { beforeAll, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { ImageDetailModel } from '../../models/image_detail_model';
import { jsonClient } from '../../network';
import { PictureCard } from './picture_card';
import { PictureDetailController } from './picture_detail_controller';

const ground = await startGround();
let firstPage: ImageDetailModel[];
beforeAll(async () => {
  const { data } = await jsonClient.get('hyperf/images', {});
  firstPage = toList(data).map((picture) => new ImageDetailModel(picture));
});

it('goes round the pictures of a work, from the one that was tapped', () => {
  const images = ['客廳', '客廳', '廚房'].map((space_cn, id) => ({ id, space_cn, watermark_url: `${id}` }));
  const card = new PictureCard(new ImageDetailModel({ id: 1, work: { images } }));
  expect(card.images).toEqual(['2', '0', '1', '2', '0']);
  // Page, index, room and picture id, in this order. Picture 1 is on page 2 of the five, so its
  // index is (2 - 1 + 3) % 3 = 1.
  const place = () => [card.page, card.index, card.roomIndex, card.image.id];
  expect(place()).toEqual([2, 1, 0, 1]);
  card.page = 4; // the first one once more
  expect(place()).toEqual([4, 0, 0, 0]);
  card.beginRoundAnew();
  expect(place()).toEqual([1, 0, 0, 0]);
  // Here picture 2 stands once more: (0 - 1 + 3) % 3 = 2, so the round goes on at page 3, in the
  // second room.
  card.page = 0;
  card.beginRoundAnew();
  expect(place()).toEqual([3, 2, 1, 2]);
});

it('goes on with a list of its own, each card at the picture that is listed', async () => {
  const given = [...firstPage];
  // The last card is near enough to the end for page 2 to be asked for at once.
  const args = { imageListData: given, imagePageViewIndex: given.length - 1, imageRequestPage: 2 };
  const page = ground.open('PictureDetailPage', args, () => new PictureDetailController());
  await vi.waitFor(() => expect(page.cards.length).toBeGreaterThan(given.length));
  expect(given).toEqual(firstPage);
  for (const { image, picture } of page.cards) expect(image.id).toBe(picture.id);
});

it('has nothing to show without pictures', () => {
  const args = { imageListData: [], imagePageViewIndex: 0 };
  const page = ground.open('PictureDetailPage', args, () => new PictureDetailController());
  expect(page.card).toBeUndefined();
});

it('learns what somebody who signs in has made of the work in view', async () => {
  const args = { imageListData: firstPage, imagePageViewIndex: 3 };
  // Kept from before the sign-in, as the reply has to reach this very object.
  const { work } = ground.open('PictureDetailPage', args, () => new PictureDetailController()).card!.picture;
  const reply = { data: { id: work.id, is_favor: true } };
  await ground.order({ path: `hyperf/works/${work.id}`, body: reply });
  await ground.signIn('homeOwner');
  await vi.waitFor(() => expect(work.isFavor).toBe(true));
});
