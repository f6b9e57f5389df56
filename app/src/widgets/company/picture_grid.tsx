import { heroTag } from '@atrio/basics';
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import type { CSSProperties, ReactNode } from 'react';
import { showImageBrowser } from '../media';
import css from './picture_grid.module.css';

type Opening = {
  /** Tells the pictures of this place from the same ones elsewhere. */
  heroTagPrefix: string;
  /** Before a picture opens. */
  onTap?: () => void;
};

type PictureGridProps = {
  images: readonly string[];
  /** At most so many are shown; the last one then tells how many are left. */
  limit: number;
  /** Without it a tap on a picture is one on what is around it. */
  opening?: Opening;
};

/** Square pictures, three in a row. */
export const PictureGrid = ({ images, limit, opening }: PictureGridProps) => (
  <span className={css.grid}>
    {images.slice(0, limit).map((url, index) => {
      const left = index === limit - 1 ? images.length - limit : 0;
      const cell = (
        <>
          <WrapperCachedNetworkImage url={url} background="var(--line)" />
          {left > 0 && <span className={css.left}>{leftText(left)}</span>}
        </>
      );
      const key = `${index} ${url}`;
      return opening ? (
        <PictureButton key={key} images={images} index={index} left={left} {...opening}>
          {cell}
        </PictureButton>
      ) : (
        <span key={key} className={css.picture}>
          {cell}
        </span>
      );
    })}
  </span>
);

const leftText = (left: number) => `剩餘${left}張`;

type PictureButtonProps = Opening & {
  images: readonly string[];
  index: number;
  /** So many more are behind it. */
  left?: number;
  style?: CSSProperties;
  children: ReactNode;
};

/** A small picture that opens all of its kind over the whole screen, beginning with itself. */
export const PictureButton = ({
  images,
  index,
  left = 0,
  heroTagPrefix,
  onTap,
  style,
  children,
}: PictureButtonProps) => (
  <button
    type="button"
    className={css.picture}
    style={style}
    aria-label={`圖片 ${index + 1}${left > 0 ? ` ${leftText(left)}` : ''}`}
    data-hero={heroTagPrefix + heroTag(images[index])}
    onClick={() => {
      onTap?.();
      void showImageBrowser({ images, index, heroTagPrefix });
    }}
  >
    {children}
  </button>
);
