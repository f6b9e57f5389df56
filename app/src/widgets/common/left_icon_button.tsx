import type { ImageNameType } from '../../ui/image_name';
import css from './left_icon_button.module.css';

type LeftIconButtonProps = {
  imageName: ImageNameType;
  text: string;
  /** The picture's folder, as in "comment/". */
  path?: string;
  /** The icon's box, in pixels. */
  iconWidth?: number;
  iconHeight?: number;
  /** Sets the text; grey and small without it. */
  className?: string;
};

/** A small drawing left of a text: counts of views and likes, the ways to comment and share. */
export function LeftIconButton({
  imageName,
  text,
  path = '',
  iconWidth = 16,
  iconHeight = 16,
  className = '',
}: LeftIconButtonProps) {
  return (
    <span className={`${css.row} ${className}`}>
      <img
        src={`/assets/images/${path}${imageName}.webp`}
        alt=""
        style={{ width: iconWidth, height: iconHeight }}
      />
      {text}
    </span>
  );
}
