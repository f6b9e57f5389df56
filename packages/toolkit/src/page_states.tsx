import { CommonStatePage } from './common_state_page';
import { useRetry } from './occasions';
import css from './page_states.module.css';
import { Spinner } from './spinner';

// What stands in the place of a page, a list or a part of one that has nothing to show.

/** Shown until the first answer has come in. */
export const PageStateLoad = () => (
  <div className={css.loading} aria-busy="true">
    <Spinner color="#9e9e9e" />
    裝載中...
  </div>
);

type StateProps = { text?: string; retry?: () => void };

export const PageStateEmpty = ({ text = '暫無數據', retry }: StateProps) => (
  <CommonStatePage
    imagePath="/assets/images/placeholder/placeholder_empty_data.webp"
    text={text}
    onTap={retry}
  />
);

export const errorPicture = '/assets/images/placeholder/placeholder_system_error.webp';

/**
 * What the platform says of something that can't be had, now or later, such as an article that was taken down. The
 * app, which knows the platform's answers, puts its own function here.
 */
export const reasons: { of: (failure: unknown) => string | undefined } = { of: () => undefined };

/** Something could not be loaded. A tap asks for it again, and so does the end of an outage. */
export function PageStateRequestError({
  retry,
  failure,
  text = reasons.of(failure) ?? '請求錯誤，請重試',
}: StateProps & { retry: () => void; failure?: unknown }) {
  useRetry(retry);
  return <CommonStatePage imagePath={errorPicture} text={text} onTap={retry} />;
}
