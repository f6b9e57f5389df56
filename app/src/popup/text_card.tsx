import { CloseButton } from '@atrio/widgets';
import type { ReactNode } from 'react';
import css from './popup_widget.module.css';

type CardButton = { text: string; isMain?: boolean; onClick: () => void };

type TextCardProps = {
  title: string;
  content: string;
  /** Follows the texts. */
  children?: ReactNode;
  /** Side by side below a line; without them a gap ends the card. */
  buttons?: CardButton[];
  /** Gives the card a close button. */
  onClose?: () => void;
};

/** Texts over a row of buttons; what is too long scrolls between them. */
export const TextCard = ({ title, content, children, buttons, onClose }: TextCardProps) => (
  <div className={css.texts}>
    <div className={css.content}>
      {title && <h2>{title}</h2>}
      {content && <p>{content}</p>}
      {children}
    </div>
    {buttons && (
      <div className={css.buttons}>
        {buttons.map(({ text, isMain, onClick }) => (
          <button key={text} type="button" data-main={isMain || undefined} onClick={onClick}>
            {text}
          </button>
        ))}
      </div>
    )}
    {onClose && <CloseButton className={css.closeCorner} size="100%" onTap={onClose} />}
  </div>
);
