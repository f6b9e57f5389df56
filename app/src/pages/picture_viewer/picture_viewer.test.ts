/*
 * Opens the viewer with its real controller on a test ground and checks what it shows, sends and
 * counts. The cases share one ground and one array of three pictures, so a case that counts
 * requests must look at the new ones alone. Toasts are kept from showing and read back as the
 * outcome.
 */
import { media } from '@atrio/plugins';
import { routeManager, ToastManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { shellServices } from '../../actions/shell_services';
import { ImageDetailModel, type PictureSource } from '../../models/image_detail_model';
import { PictureViewerController } from './picture_viewer_controller';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
const given = [1, 2, 3].map((id) => new ImageDetailModel({ id }));

/**
 * Opens at the second of three pictures: 1 >= 3 - 2 already holds, so a source with a list asks
 * for more without a swipe.
 */
const open = (imageSource: PictureSource, imageRequestParams = {}, imageListData = given) => {
  const args = { imageSource, imageRequestParams, imageListData, imagePageViewIndex: 1 };
  return ground.open('PictureViewerPage', args, () => new PictureViewerController());
};

it.each<[PictureSource, string, Record<string, unknown>, object]>([
  ['pics', 'hyperf/images', { page: 3 }, { id: 9 }],
  ['search', 'api/searches', { keyword: 'a', page: 2 }, { id: 9 }],
  ['album', 'v1/albums/5', { page: 2 }, { image: { id: 9 } }],
  ['history', 'api/user/browses', { sourceType: 'img', page: 2 }, { source: { id: 9 } }],
])('goes on with the list of "%s", in a list of its own', async (source, path, query, entry) => {
  await ground.order({ path, body: { data: [entry] } });
  // albumId is added for the album alone: it fills the path and is no part of the query expected
  // below.
  const viewer = open(source, { ...query, ...(source === 'album' && { albumId: 5 }) });
  await vi.waitFor(() => expect(viewer.pictures.map(({ id }) => id)).toEqual([1, 2, 3, 9]));
  expect(given).toHaveLength(3);
  expect(ground.sent.findLast((call) => call.path === path)).toMatchObject({ query });
});

it('shows a board its one picture, and closes when there is none', () => {
  // Earlier cases have sent requests too; the slice from this count leaves the new ones.
  const calls = ground.sent.length;
  expect(open('inspiration').picture?.id).toBe(2);
  open('inspiration', {}, []);
  // The page opened without pictures has popped itself, so the one before it is on top again.
  expect(routeManager.currentRoute?.arguments.imageListData).toBe(given);
  expect(ground.sent.slice(calls).some(({ path }) => path.includes('images'))).toBe(false);
});

it('counts a picture as saved only when it is', async () => {
  const count = vi.spyOn(shellServices, 'recordShare').mockReturnValue();
  const save = vi.spyOn(media, 'save').mockResolvedValue(false);
  const viewer = open('inspiration');
  await viewer.onSaveToPhone();
  expect(toast).toHaveBeenLastCalledWith('保存失敗');
  expect(count).not.toHaveBeenCalled();
  save.mockResolvedValue(true);
  await viewer.onDownloadIconTap();
  expect(toast).toHaveBeenLastCalledWith('保存成功');
  // The failed save has counted nothing, so this one call comes from the second try.
  expect(count).toHaveBeenCalledExactlyOnceWith({ type: 'image', sourceId: '2' }, 'download');
});
