import { clock } from '@atrio/basics';
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import css from './layers_view.module.css';

/** By then a page or sheet has come in, and the second tap of a double tap has followed the first. */
const settlingTime = 400;

const isUp = observable.box(false);
let stopTimer = () => {};

/**
 * For whatever comes up under the finger, or goes from under it: the second tap of a double tap was meant for
 * what the first one hit. Pages, dialogs and sheets see to it by themselves.
 */
export function swallowTaps() {
  stopTimer();
  isUp.set(true);
  stopTimer = clock.after(settlingTime, () => isUp.set(false));
}

/** Lies over all layers until what has come or gone has settled. */
export const TapShield = observer(() => isUp.get() && <i className={css.shield} />);
