// Opens dialogs and sheets. Each answers the layer it opened: close that one, or await its `closed`.
// For a yes or no take `ask`, for a choice among a few words `chooseAction` of the app.
import { type Layer, layers, type PageTransitionType } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import { BottomSheet } from './bottom_sheet';

type Options = {
  name?: string;
  /** Whether a tap beside it closes it. */
  isDismissible?: boolean;
  /** What lies between it and the page below. */
  barrierColor?: string;
  /** What it is called, unless it has a heading. */
  title?: string;
};

/** A dialog in the middle, or wherever its content places itself. */
export const showDialog = <Result,>(
  content: ReactNode,
  { transition = 'scale', ...options }: Options & { transition?: PageTransitionType } = {},
): Layer<Result> => layers.show(() => content, { kind: 'dialog', transition, ...options });

type SheetOptions = Options & {
  /** False: what it doesn't cover of the page below can be used meanwhile. */
  isModal?: boolean;
  /** Its share of the screen's height; pulling down a list in it at its top moves the sheet, too. */
  height?: number;
  /** Of the upper corners, in design units. */
  radius?: number;
  backgroundColor?: string;
};

/** A sheet from below, as high as its content unless a height is given. */
export function showSheet<Result>(
  content: ReactNode,
  { height, radius, backgroundColor, ...options }: SheetOptions = {},
): Layer<Result> {
  const sheet = (
    <BottomSheet height={height} radius={radius} backgroundColor={backgroundColor}>
      {content}
    </BottomSheet>
  );
  return layers.show(() => sheet, { kind: 'sheet', transition: 'bottom', ...options });
}
