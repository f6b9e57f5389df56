// What the device keeps of a person goes when they sign out. It is said here, and not where it is stored: the code of
// those pages may not have been loaded in this run.
import { DBManager, type Preferences, SpManager } from '@atrio/cache';
import { forgetMarks } from '@atrio/network';
import { badge, push } from '@atrio/plugins';
import { onSignOut } from '../user/session';
import { deviceParams, personalParams } from './sp_params';
import { unsentPhotos } from './unsent_photos';

const names = Object.keys(personalParams) as (keyof typeof personalParams)[];
for (const name of names) SpManager.follow(name);

/** The compiler asks of each setting whose it is: one that it misses here belongs into either list of `sp_params.ts`. */
const ofDevice = deviceParams satisfies Record<
  Exclude<keyof Preferences, keyof typeof personalParams>,
  string
>;

onSignOut(async (isHere) => {
  // In each tab: one has the file, the others tables of their own. Nobody waits for the engine, which may still have to
  // come: who asks for a row waits as well, and finds none.
  void DBManager.empty();
  badge.set(0);
  forgetMarks();
  if (isHere) {
    SpManager.removeAllBut(Object.keys(ofDevice));
    await Promise.all([unsentPhotos.clear(), push.takeBack()]);
  }
});
