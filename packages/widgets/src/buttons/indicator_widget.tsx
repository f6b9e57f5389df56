import css from './indicator_widget.module.css';

/** A small spinner for dark or busy ground. */
export const IndicatorWidget = () => <i className={css.spinner} role="status" aria-label="載入中" />;
