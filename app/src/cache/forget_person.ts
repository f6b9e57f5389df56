// What the device keeps of a person goes when they sign out. It is said here, and not where it is stored: the code of
// those pages may not have been loaded in this run.
import { DBManager, SpManager } from '@atrio/cache';
import { forgetMarks } from '@atrio/network';
import { badge, push } from '@atrio/plugins';
import { onSignOut } from '../user/session';
import { personalParams } from './sp_params';
import { unsentPhotos } from './unsent_photos';

const names = Object.keys(personalParams) as (keyof typeof personalParams)[];
for (const name of names) SpManager.follow(name);

onSignOut(async (isHere) => {
  // Each tab has tables of its own, or the file with those of all.
  const emptying = DBManager.empty();
  badge.set(0);
  forgetMarks();
  if (isHere) {
    for (const name of names) SpManager.remove(name);
    await Promise.all([unsentPhotos.clear(), push.takeBack()]);
  }
  await emptying;
});
