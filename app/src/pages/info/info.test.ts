import { layers, ToastManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { InfoController } from './info_controller';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();

it('edits what the platform knows, also when that could not be loaded at first', async () => {
  await ground.signIn('homeOwner');
  await ground.order({ path: 'api/user', status: 500, body: { message: '維護中' } });
  const page = ground.open('InfoPage', {}, () => new InfoController());
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('維護中'));
  void page.onFieldTap('nickname');
  await vi.waitFor(() => expect(ground.pages.at(-1)).toBe('InfoEditPage'));
  expect(layers.top?.arguments).toMatchObject({ userEditCurrentNickname: '小澄' });
});
