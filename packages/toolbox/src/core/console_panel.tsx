/*
 * Wraps TitledContent in a styled section and passes its props through.
 */
import type { ComponentProps } from 'react';
import css from './console_panel.module.css';
import { TitledContent } from './titled_content';

/**
 * Picked from TitledContent's own props, so the types can't drift apart.
 */
type ConsolePanelProps = Pick<ComponentProps<typeof TitledContent>, 'onClose' | 'actions' | 'children'>;

/** The frame of the full-screen panels. */
export const ConsolePanel = (props: ConsolePanelProps) => (
  <section className={css.panel}>
    <TitledContent {...props} />
  </section>
);
