import { CommonStatePage, LayersView, layers, Spinner, ToastView, useRetry } from '@atrio/toolkit';
import css from './app_view.module.css';

/** The app's root: all pages, dialogs and sheets, with toasts above them. */
export const AppView = () => (
  <>
    <LayersView layers={layers} broken={errorView} />
    <ToastView />
  </>
);

// What pages show that have no views of their own for these.

export const loadingView = () => (
  <div className={css.loading}>
    <Spinner color="#333" width={4} />
  </div>
);

export const emptyView = () => (
  <CommonStatePage
    imagePath="/assets/images/placeholder/placeholder_empty_data.svg"
    text="沒有符合條件的內容"
  />
);

const errorPicture = '/assets/images/placeholder/placeholder_system_error.svg';
const held = new Image();

/** Fetches the picture ahead: it is needed just when nothing can be fetched. */
export const holdErrorPicture = () => {
  held.src = errorPicture;
};

export const errorView = (retry: () => void) => <ErrorView retry={retry} />;

function ErrorView({ retry }: { retry: () => void }) {
  useRetry(retry);
  return <CommonStatePage imagePath={errorPicture} text="請求錯誤，請重試" onTap={retry} />;
}
