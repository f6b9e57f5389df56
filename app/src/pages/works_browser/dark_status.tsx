/*
 * Fills the screen of a works browser while there is no work to show, either loading or failed,
 * and keeps the closing bar in both cases so that the user can leave.
 */
import { Spinner, useRetry } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { ReactNode } from 'react';
import { goneReason } from '../../network';
import { PictureBar } from '../../widgets/pictures';
import css from './dark_status.module.css';
import type { WorksBrowserSingleController } from './works_browser_single_controller';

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

type DarkErrorProps = {
  /**
   * Just the members used here, so that the browser of many works can be passed as well as that of
   * a single one.
   */
  browser: Pick<WorksBrowserSingleController, 'onCloseIconTap' | 'onRetry' | 'waitsFor'>;
};

export function DarkError({ browser }: DarkErrorProps) {
  // Calls onRetry on its browser and keeps the click event from reaching it as an argument.
  const retry = () => browser.onRetry();
  useRetry(retry);
  return (
    <Dark onClose={browser.onCloseIconTap}>
      <button type="button" className={css.notice} onClick={retry}>
        <WrapperImage name="placeholder/placeholder_network_error" className={css.picture} />
        {goneReason(browser.waitsFor.failure) ?? '載入失敗，請重試'}
      </button>
    </Dark>
  );
}
