import type { ComponentProps, ReactNode } from 'react';
import { contentController } from './content_controller';
import { RoundButton } from './round_button';
import css from './titled_content.module.css';

type TitledContentProps = {
  /** What the close button does, unless it closes the open tool. */
  onClose?: () => void;
  /** Beside the close button. */
  discs?: ReactNode;
  /** Buttons at the right end of the title strip. */
  actions?: ReactNode;
  /** Of the strip, which may be held. */
  strip?: ComponentProps<'header'>;
  children: ReactNode;
};

/** What stands in every frame: a title strip, and the tool below it. */
export const TitledContent = ({
  onClose = contentController.closeCurrentPlugin,
  discs,
  actions,
  strip,
  children,
}: TitledContentProps) => (
  <>
    <header className={css.strip} {...strip}>
      <RoundButton label="关闭" color="#ff5a52" onTap={onClose} />
      {discs}
      <div className={css.actions}>{actions}</div>
    </header>
    <div className={css.content}>{children}</div>
  </>
);
