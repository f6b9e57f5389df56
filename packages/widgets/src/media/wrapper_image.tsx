import { tryLater } from '../try_later';
import { imageDefaults } from './image_defaults';
import css from './wrapper_image.module.css';

type WrapperImageProps = {
  /** Path under assets/images without its ending, such as "icon/icon_close". */
  name: string;
  /** Width and height alike; takes the place of both. */
  size?: number | string;
  width?: number | string;
  height?: number | string;
  /** Tints the whole picture. */
  color?: string;
  fit?: 'cover' | 'contain' | 'fill';
  /** The picture moves by itself. */
  isMoving?: boolean;
  alt?: string;
  /** `lazy` leaves a picture that isn't needed at once to a quieter moment. */
  loading?: 'lazy';
  className?: string;
};

/** One of the app's own pictures. */
export function WrapperImage({
  name,
  size,
  width,
  height,
  color,
  fit = 'cover',
  isMoving,
  alt = '',
  loading,
  className = '',
}: WrapperImageProps) {
  // A drawing would be a document of its own; as a photo it is little work, but stands still.
  const src = `/assets/images/${name}.${isMoving ? 'svg' : 'webp'}`;
  const box = size === undefined ? { width, height } : { width: size, height: size };
  const svg = imageDefaults.inline?.[name];
  if (svg && box.width && box.height) {
    return (
      <span
        {...(alt ? { role: 'img', 'aria-label': alt } : { 'aria-hidden': true })}
        className={`${css.inline} ${className}`}
        style={{ ...box, color }}
        dangerouslySetInnerHTML={{ __html: color ? tinted(svg) : svg }}
      />
    );
  }
  if (!color) {
    return (
      <img
        loading={loading}
        srcSet={isMoving ? src : `${src} 3x`}
        alt={alt}
        className={className}
        style={{ ...box, objectFit: fit }}
        draggable={false}
        onError={comeLater}
      />
    );
  }
  const mask = `url("${src}") center / ${fit === 'fill' ? '100% 100%' : fit} no-repeat`;
  return (
    <i
      role="img"
      aria-label={alt}
      aria-hidden={!alt}
      className={`${css.tinted} ${className}`}
      style={{ ...box, backgroundColor: color, mask }}
    />
  );
}

const tinted = (svg: string) => svg.replace(/(fill|stroke)="#\w+"/g, '$1="currentcolor"');

/** A picture that the line kept away leaves its place empty, not a torn frame, and is asked for again. */
function comeLater({ currentTarget: picture }: { currentTarget: HTMLImageElement }) {
  const pause = Number(picture.dataset.pause ?? 2000);
  picture.dataset.pause = `${2 * pause}`;
  picture.style.visibility = 'hidden';
  picture.onload = () => {
    picture.style.visibility = '';
  };
  tryLater(pause, () => {
    if (picture.isConnected) picture.setAttribute('srcset', picture.srcset);
  });
}
