/*
 * Checks how the info page gets and keeps what the edit page starts with. A test ground answers
 * the requests and records the opened pages, and the arguments of the top layer show what the user
 * would find in the field.
 */
import { layers, ToastManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import type { PersonalField } from '../../models/personal_data';
import { InfoController } from './info_controller';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();

it('edits what the platform knows, also when that could not be loaded at first', async () => {
  await ground.signIn('homeOwner');
  // The failure is arranged before the page opens, so that its first load meets it; the tap
  // afterwards has to load again.
  await ground.order({ path: 'api/user', status: 500, body: { message: '維護中' } });
  const page = ground.open('InfoPage', {}, () => new InfoController());
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('維護中'));
  void page.onFieldTap('nickname');
  await vi.waitFor(() => expect(ground.pages.at(-1)).toBe('InfoEditPage'));
  expect(layers.top?.arguments).toMatchObject({ userEditCurrentNickname: '小澄' });
});

it('begins the next try with what could not be saved, also after a new sign-in, until it is given up', async () => {
  await ground.signIn('homeOwner');
  const page = ground.open('InfoPage', {}, () => new InfoController());
  await vi.waitFor(() => expect(page.user.id).not.toBe(''));
  const edit = async (result?: object, field: PersonalField = 'nickname') => {
    const editing = page.onFieldTap(field);
    // With the user loaded, the tap pushes the edit page before its first wait, so its arguments
    // can be read straight away.
    const { userEditCurrentNickname } = layers.top!.arguments;
    layers.top!.close(result);
    await editing;
    return userEditCurrentNickname;
  };
  await ground.order({ path: 'api/user', method: 'POST', status: 401, body: {} });
  await edit({ nickname: '小明' });
  await ground.signIn('homeOwner');
  // Leaving the signature without a change must not drop the nickname that is kept.
  await edit(undefined, 'signature');
  // The calls run in order. The first still finds the unsaved name and closes without a result,
  // which gives it up; the second finds the stored one.
  expect([await edit(), await edit()]).toEqual(['小明', '小澄']);
});
