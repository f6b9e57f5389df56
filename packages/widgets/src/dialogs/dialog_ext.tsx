// Opens dialogs and sheets. Each answers the layer it opened: close that one, or await its `closed`.
import { type Layer, type LayerOptions, layers, type PageTransitionType } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import { BottomSheet } from './bottom_sheet';

type SheetOptions = {
  name?: string;
  /** Of the upper corners, in design units. */
  radius?: number;
  backgroundColor?: string;
  /** Whether a tap beside the sheet closes it. */
  barrierDismissible?: boolean;
  /** What lies between the sheet and the page below it. */
  barrierColor?: string;
};

type DialogOptions = {
  name?: string;
  transitionType?: PageTransitionType;
  /** Whether a tap beside the dialog closes it. */
  barrierDismissible?: boolean;
};

/** A sheet as high as its content. */
export const showBottomDialog = <Result,>(content: ReactNode, options: SheetOptions = {}): Layer<Result> =>
  showSheet(content, options);

/** A sheet that takes a share of the screen's height; pulling down the list in it at its top moves it, too. */
export const showBottomDialogLimitHeight = <Result,>(
  height: number,
  content: ReactNode,
  options: SheetOptions = {},
): Layer<Result> => showSheet(content, options, height);

/** A dialog in the middle, or wherever its content places itself. */
export const showAnimationDialog = <Result,>(
  content: ReactNode,
  { name, transitionType = 'scale', barrierDismissible = true }: DialogOptions = {},
): Layer<Result> =>
  layers.show(() => content, {
    kind: 'dialog',
    name,
    transition: transitionType,
    isDismissible: barrierDismissible,
  });

/** A dialog that asks for an answer: a tap beside it does nothing. */
export const showXDialog = <Result,>(content: ReactNode, options: DialogOptions = {}): Layer<Result> =>
  showAnimationDialog(content, { barrierDismissible: false, ...options });

function showSheet<Result>(content: ReactNode, options: SheetOptions, height?: number): Layer<Result> {
  const { name, barrierDismissible: isDismissible, barrierColor, ...look } = options;
  const layer: LayerOptions = { kind: 'sheet', transition: 'bottom', name, isDismissible, barrierColor };
  const sheet = (
    <BottomSheet height={height} {...look}>
      {content}
    </BottomSheet>
  );
  return layers.show(() => sheet, layer);
}
