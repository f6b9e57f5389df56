import { clock } from '@atrio/basics';
import {
  CommonStatePage,
  LayersView,
  layers,
  Spinner,
  ToastView,
  useLayer,
  usePageScope,
  useRetry,
} from '@atrio/toolkit';
import { type ReactNode, useEffect, useState } from 'react';
import css from './app_view.module.css';

/** The app's root: all pages, dialogs and sheets, with toasts above them. */
export const AppView = () => (
  <>
    <LayersView layers={layers} broken={(retry) => <PageFrame>{errorView(retry)}</PageFrame>} />
    <ToastView />
  </>
);

/** What there is of a page without its code: the way back. */
function PageFrame({ children }: { children: ReactNode }) {
  const layer = useLayer();
  const isPartOfPage = usePageScope() !== undefined;
  return (
    <>
      {layer?.kind === 'page' && layer !== layers.open[0] && !isPartOfPage && (
        <button
          type="button"
          aria-label="返回"
          className={css.back}
          onClick={() => void layers.back(layer)}
        />
      )}
      {children}
    </>
  );
}

/** Code that comes at once needs no stand-in. */
const patience = 300;

export function WaitingPage() {
  const [isLate, setLate] = useState(false);
  useEffect(() => clock.after(patience, () => setLate(true)), []);
  return isLate && <PageFrame>{loadingView()}</PageFrame>;
}

// What pages show that have no views of their own for these.

export const loadingView = () => (
  <div className={css.loading}>
    <Spinner color="#333" width={4} />
  </div>
);

export const emptyView = () => (
  <CommonStatePage
    imagePath="/assets/images/placeholder/placeholder_empty_data.webp"
    text="沒有符合條件的內容"
  />
);

const errorPicture = '/assets/images/placeholder/placeholder_system_error.webp';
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
