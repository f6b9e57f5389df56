/*
 * Taps a picture just before another page arrives, and checks that the list handed over still fits
 * its page number.
 */
import { layers } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { PictureListController } from './picture_list_controller';

const ground = await startGround();

it('hands over as many pictures as it tells pages of, whatever comes before the next page has opened', async () => {
  const list = ground.open('PictureListPage', {}, () => new PictureListController());
  await list.pictures.refresh();
  const { length } = list.pictures.items;
  list.onListItemTap(list.pictures.items[0]);
  await list.pictures.loadMore();
  expect(list.pictures.items.length).toBeGreaterThan(length);
  await vi.waitFor(() => expect(layers.top!.name).toBe('PictureDetailPage'));
  // Compares only the length: the count from before loadMore, with page 2 still to be asked for.
  expect(layers.top!.arguments).toMatchObject({ imageListData: { length }, imageRequestPage: 2 });
});
