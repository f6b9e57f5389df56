import { layers, useLayer } from '@atrio/toolkit';
import css from './location_alert.module.css';

/** Says why nothing nearby can be offered; settles when the user has closed it. */
export const showLocationAlert = (message: string): Promise<unknown> =>
  layers.show(() => <LocationAlertUnusable message={message} />, { kind: 'dialog', transition: 'scale' })
    .closed;

function LocationAlertUnusable({ message }: { message: string }) {
  const layer = useLayer();
  return (
    <div className={css.box}>
      <h2 className={css.title}>提示</h2>
      <p className={css.message}>{message}</p>
      <button type="button" className={css.button} onClick={() => layer?.close()}>
        知道了
      </button>
    </div>
  );
}
