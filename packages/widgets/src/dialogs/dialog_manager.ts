import { type Layer, layers } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import { showBottomDialog } from './dialog_ext';

type NewDialogOptions = {
  /** A sheet from below instead of a dialog on white. */
  bottomSheet?: boolean;
  /** Whether a tap beside it closes it. */
  dismiss?: boolean;
  /** Of a sheet's upper corners, in design units. */
  radius?: number;
};

/** Opens dialogs over each other and knows which of them are still there. */
export class DialogManager {
  private dialogs: Layer[] = [];

  showNewDialog<Result>(
    content: ReactNode,
    { bottomSheet = false, dismiss = false, radius = 0 }: NewDialogOptions = {},
  ): Layer<Result> {
    const layer = bottomSheet
      ? showBottomDialog<Result>(content, { barrierDismissible: dismiss, radius })
      : layers.show<Result>(() => content, {
          kind: 'dialog',
          transition: 'fade',
          isDismissible: dismiss,
          barrierColor: '#fff',
        });
    this.dialogs = [...this.dialogs.filter(({ isOpen }) => isOpen), layer as Layer];
    return layer;
  }

  /** Closes the newest dialog opened here, whatever lies above it. */
  hideDialog() {
    this.dialogs.findLast(({ isOpen }) => isOpen)?.close('');
  }
}

export const dialogManager = new DialogManager();
