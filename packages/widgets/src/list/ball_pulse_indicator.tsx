import css from './ball_pulse_indicator.module.css';

/** Three balls that swell in turn: something is being loaded. */
export const BallPulseIndicator = () => (
  <div className={css.balls} role="status" aria-label="載入中">
    <i />
    <i />
    <i />
  </div>
);
