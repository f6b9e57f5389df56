// Dialogs, and pages about the member who has opened them, are for nobody else: they close when somebody else holds
// the phone, or nobody knows who. Whoever signs in again goes on with them.
import { layers } from '@atrio/toolkit';
import { reaction } from 'mobx';
import { recordOf } from '../ui/page_records';
import { userInfoManager } from './user_info_manager';

/** While one of these is open, nobody can say: somebody signs in, something is being done, a tester chooses a user. */
const between = ['LoginPage', 'LoadingDialog', 'EnvPage'];
const holder = () =>
  layers.open.some(({ name }) => name && between.includes(name)) ? undefined : userInfoManager.userId;

export function closeForNextPerson(): void {
  let owner = '';
  const follow = (userId?: string) => {
    if (userId === undefined) return;
    if (owner && userId !== owner) closePersonal();
    owner = userId;
  };
  // A moment later: the sign-in page opens, and what is done goes on to its end, in the same breath.
  reaction(holder, follow, { delay: 1, fireImmediately: true });
}

/** The lowest one, and what was opened from it: at once, so that nobody sees them go. */
function closePersonal(): void {
  const { open } = layers;
  const place = open.findIndex(({ kind, name }, i) => i && (kind !== 'page' || recordOf(name).isPersonal));
  if (place < 0) return;
  for (const layer of open.slice(place).reverse()) {
    layer.close();
    layers.didLeave(layer);
  }
}
