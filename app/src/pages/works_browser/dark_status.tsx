import { Spinner, useRetry } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { ReactNode } from 'react';
import { PictureBar } from '../../widgets/pictures';
import css from './dark_status.module.css';

type DarkProps = { onClose: () => void; children: ReactNode };

const Dark = ({ onClose, children }: DarkProps) => (
  <div className={css.dark}>
    <PictureBar onClose={onClose} />
    {children}
  </div>
);

/** Stands here while the works are on their way. */
export const DarkLoading = ({ onClose }: { onClose: () => void }) => (
  <Dark onClose={onClose}>
    <div className={css.notice} role="status">
      <Spinner color="#fff" width={4} />
      載入中...
    </div>
  </Dark>
);

type DarkErrorProps = { onClose: () => void; onRetry: () => void };

export function DarkError({ onClose, onRetry }: DarkErrorProps) {
  useRetry(onRetry);
  return (
    <Dark onClose={onClose}>
      <button type="button" className={css.notice} onClick={onRetry}>
        <WrapperImage name="placeholder/placeholder_network_error" className={css.picture} />
        載入失敗，請重試
      </button>
    </Dark>
  );
}
