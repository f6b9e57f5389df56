import type { ReactNode } from 'react';
import css from './console_panel.module.css';
import { contentController } from './content_controller';
import { RoundButton } from './round_button';

type ConsolePanelProps = {
  /** What the close button does, unless it closes the open tool. */
  onClose?: () => void;
  /** Buttons at the right end of the title strip. */
  actions?: ReactNode;
  children: ReactNode;
};

/** The frame of the full-screen panels. */
export const ConsolePanel = ({
  onClose = contentController.closeCurrentPlugin,
  actions,
  children,
}: ConsolePanelProps) => (
  <section className={css.panel}>
    <header className={css.strip}>
      <RoundButton label="关闭" color="#ff5a52" onTap={onClose} />
      <div className={css.actions}>{actions}</div>
    </header>
    <div className={css.body}>{children}</div>
  </section>
);
