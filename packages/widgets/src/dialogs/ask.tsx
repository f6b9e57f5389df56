import type { Layer } from '@atrio/toolkit';
import type { ComponentProps, ReactNode } from 'react';
import css from './ask.module.css';
import { CustomAlertDialog } from './custom_alert_dialog';
import { showDialog } from './show_dialog';

type Question = Pick<
  ComponentProps<typeof CustomAlertDialog>,
  'title' | 'content' | 'contentPadding' | 'insetPadding' | 'btnHeight'
> & {
  yes: string;
  /** Without it there is nothing to choose: the question only tells something. */
  no?: string;
  yesColor?: string;
  noColor?: string;
  /** What can't be taken back stands on the left, where other questions have their way out. */
  isYesFirst?: boolean;
  /** A small box with black words. */
  isSmall?: boolean;
  /** A tap beside it is a no. */
  isDismissible?: boolean;
  /** What "yes" does while the question stays; when it doesn't answer true there can be another try. */
  act?: () => Promise<boolean>;
};

/**
 * Asks one question that is answered by yes or no. True for yes, false for no; the back key, and a tap beside it,
 * answer nothing.
 */
export function ask({
  yes,
  no,
  yesColor,
  noColor,
  isYesFirst,
  isSmall,
  isDismissible = false,
  act,
  ...texts
}: Question): Promise<boolean | undefined> {
  const agree = async () => {
    if (!act || (await act())) dialog.close(true);
  };
  const refuse = () => dialog.close(false);
  const [left, right] = isYesFirst ? [agree, refuse] : [refuse, agree];
  const [leftText, rightText] = isYesFirst ? [yes, no] : [no, yes];
  const [leftColor, rightColor] = isYesFirst ? [yesColor, noColor] : [noColor, yesColor];
  // All of it is read out as it opens, not only its heading.
  const spoken = [texts.title, texts.content].filter((text) => typeof text === 'string').join(' ');
  const dialog: Layer<boolean> = showDialog<boolean>(
    isSmall ? (
      <SmallQuestion {...texts} yes={yes} no={no} agree={agree} refuse={refuse} />
    ) : (
      <CustomAlertDialog
        {...texts}
        cancelText={leftText}
        cancelColor={leftColor}
        cancelCallback={left}
        confirmText={rightText}
        confirmColor={rightColor}
        confirmCallback={right}
        isSingleBtn={!no}
      />
    ),
    { isDismissible, transition: isSmall ? 'fade' : 'scale', title: spoken },
  );
  return dialog.closed;
}

type SmallQuestionProps = {
  title?: ReactNode;
  content?: ReactNode;
  yes: string;
  no?: string;
  agree: () => void;
  refuse: () => void;
};

const SmallQuestion = ({ title, content, yes, no, agree, refuse }: SmallQuestionProps) => (
  <div className={css.box}>
    <div className={css.texts}>
      {title && <h2 className={css.title}>{title}</h2>}
      {content && <p className={css.message}>{content}</p>}
    </div>
    <div className={css.actions}>
      <button type="button" className={css.confirm} onClick={agree}>
        {yes}
      </button>
      {no && (
        <button type="button" onClick={refuse}>
          {no}
        </button>
      )}
    </div>
  </div>
);
