import css from './lumo_button.module.css';

type LumoButtonStyle = 'normal' | 'capsule';
type LumoButtonSize = 'large' | 'mini';

type LumoButtonProps = {
  text: string;
  /** Also runs while `enable` is false, so that the page can say what is missing. */
  onPressed: () => void;
  bgColor?: string;
  enable?: boolean;
  /** Outlined instead of filled. */
  hollow?: boolean;
  size?: LumoButtonSize;
  style?: LumoButtonStyle;
  /** Sets the text and the place; wins over the button's own look. */
  className?: string;
};

/** The brand's button for the main thing to do on a page. */
export function LumoButton({
  text,
  onPressed,
  bgColor,
  enable = true,
  hollow,
  size = 'large',
  style = 'normal',
  className = '',
}: LumoButtonProps) {
  return (
    <button
      type="button"
      className={`${css.button} ${css[size]} ${css[style]} ${hollow ? css.hollow : ''} ${className}`}
      style={{ backgroundColor: bgColor }}
      data-off={!enable || undefined}
      onClick={onPressed}
    >
      {text}
    </button>
  );
}
