import { Spinner } from '@atrio/toolkit';

/** A small spinner for dark or busy ground. */
export const IndicatorWidget = () => (
  <div role="status" aria-label="載入中">
    <Spinner color="#eee" />
  </div>
);
