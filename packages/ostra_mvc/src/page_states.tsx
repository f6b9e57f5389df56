/*
 * Three placeholders for a page's content: while it waits, when it has nothing to show, and when
 * its request has failed. The last two take the same props and let a tap on the picture call
 * retry.
 */
import { CommonStatePage, Spinner, useRetry } from '@atrio/toolkit';
import css from './page_states.module.css';

/** Shown until the first answer has come in. */
export const PageStateLoad = () => (
  <div className={css.loading}>
    <Spinner color="#9e9e9e" />
    裝載中...
  </div>
);

type StateProps = { retry: () => void; text?: string };

export const PageStateEmpty = ({ retry, text = '暫無數據' }: StateProps) => (
  <CommonStatePage
    imagePath="/assets/images/placeholder/placeholder_empty_data.webp"
    text={text}
    width={600}
    height={400}
    onTap={retry}
  />
);

export function PageStateRequestError({ retry, text = '請求錯誤，請重試' }: StateProps) {
  // The hook gets the same function as the tap below; the empty state has the tap alone.
  useRetry(retry);
  return (
    <CommonStatePage
      imagePath="/assets/images/placeholder/placeholder_system_error.webp"
      text={text}
      width={600}
      height={400}
      onTap={retry}
    />
  );
}
