/*
 * Draws a button whose four words are pictures in two pairs, which lets the styles rearrange them
 * by data-compact; the aria-label gives the text that the pictures can't.
 */
import { WrapperImage } from '@atrio/widgets';
import css from './designer_button.module.css';

/**
 * isEnabled only sets data-off: onTap is called either way.
 */
type DesignerButtonProps = { isEnabled: boolean; isCompact: boolean; onTap: () => void };

/** "找設計師": first a wide pill, then a small circle with the same words. */
export const DesignerButton = ({ isEnabled, isCompact, onTap }: DesignerButtonProps) => (
  <button
    type="button"
    className={css.button}
    aria-label="找設計師"
    data-compact={isCompact}
    data-off={!isEnabled}
    onClick={onTap}
  >
    {[
      [1, 2],
      [3, 4],
    ].map((pair) => (
      <span key={pair[0]}>
        {pair.map((word) => (
          <WrapperImage key={word} name={`article/article_word_${word}`} />
        ))}
      </span>
    ))}
  </button>
);
