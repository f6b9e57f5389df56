import { clock } from '@atrio/basics';
import {
  errorPicture,
  LayersView,
  layers,
  PageStateLoad,
  PageStateRequestError,
  ToastView,
  useLayer,
  usePageScope,
} from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import css from './app_view.module.css';

/** The app's root: all pages, dialogs and sheets, with toasts above them. */
export const AppView = () => (
  <>
    <LayersView
      layers={layers}
      broken={(retry) => (
        <PageFrame>
          <PageStateRequestError retry={retry} />
        </PageFrame>
      )}
    />
    <ToastView />
  </>
);

/** What there is of a page without its code: the way back. */
const PageFrame = observer(({ children }: { children: ReactNode }) => {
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
});

/** Code that comes at once needs no stand-in. */
const patience = 300;

export function WaitingPage() {
  const [isLate, setLate] = useState(false);
  useEffect(() => clock.after(patience, () => setLate(true)), []);
  return (
    isLate && (
      <PageFrame>
        <PageStateLoad />
      </PageFrame>
    )
  );
}

const held = new Image();

/** Fetches the picture ahead: it is needed just when nothing can be fetched. */
export const holdErrorPicture = () => {
  held.src = errorPicture;
};
