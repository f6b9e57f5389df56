import type { ReactNode } from 'react';

/**
 * Shows a widget in its states on the developers' page: a file `<name>.gallery.tsx` beside the widget
 * exports `gallery` of this type. None of it is part of the production build.
 */
export type Gallery = {
  title: string;
  /** By state: what it looks like. `height` gives a demo that fills its place one to fill. */
  demos: Record<string, (() => ReactNode) | { height: number; demo: () => ReactNode }>;
};
