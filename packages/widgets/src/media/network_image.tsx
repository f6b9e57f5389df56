import { CM, clock } from '@atrio/basics';
import { type CSSProperties, type ReactNode, useState } from 'react';
import { tryLater } from '../try_later';
import { imageDefaults } from './image_defaults';
import css from './network_image.module.css';

type WrapperCachedNetworkImageProps = {
  url: string;
  /** Said by screen readers; none for a picture that only decorates. */
  alt?: string;
  /** Width by height. Known before the picture is there, so that nothing jumps. */
  aspectRatio?: number;
  fit?: CSSProperties['objectFit'];
  /** Colour behind the picture, and in its place when it can't come; takes the place of the placeholder. */
  background?: string;
  /** Shown while the picture loads, and for good when there is no address. */
  placeholder?: ReactNode;
  /** Shown when the picture can't be loaded; a function can offer to load it again. */
  errorWidget?: ReactNode | ((reload: () => void) => ReactNode);
  /** Loads the picture before it comes near the screen, as the next page of a carousel must. */
  isEager?: boolean;
  /** The picture fills its place unless this class says otherwise. */
  className?: string;
  style?: CSSProperties;
  onError?: () => void;
};

/** How loading the picture of an address has gone so far. */
type Attempt = { url: string; hasFailed: boolean; reloadKey: string; failures: number };

/** Milliseconds after which a picture that failed is asked for again; twice as many each further time. */
const firstPause = 2000;

/**
 * A picture from the network that keeps its place while it loads. Lists draw so many that each is a single
 * element wherever a background will do as its placeholder.
 */
export function WrapperCachedNetworkImage({
  url,
  alt = '',
  aspectRatio,
  fit: objectFit = 'cover',
  background,
  placeholder,
  errorWidget,
  isEager,
  className = '',
  style,
  onError,
}: WrapperCachedNetworkImageProps) {
  const [attempt, setAttempt] = useState<Attempt>();
  const first = { url, hasFailed: false, reloadKey: '', failures: 0 };
  const { hasFailed, reloadKey, failures } = attempt?.url === url ? attempt : first;
  const box = { ...(aspectRatio && { aspectRatio, height: 'auto' }), background, ...style };
  const framed = (content: ReactNode) => (
    <span className={`${css.frame} ${className}`} style={box}>
      {content}
    </span>
  );
  const plain: { className: string; style?: CSSProperties } = {
    className: `${css.plain} ${(background === undefined && imageDefaults.placeholder) || ''} ${className}`,
    style: box,
  };

  if (!url) return placeholder ? framed(placeholder) : <i {...plain} />;
  const reload = () =>
    setAttempt((now) =>
      now?.url === url && now.hasFailed
        ? { ...now, hasFailed: false, reloadKey: `${url.includes('?') ? '&' : '?'}${clock.now()}` }
        : now,
    );
  if (hasFailed) {
    if (errorWidget) return framed(typeof errorWidget === 'function' ? errorWidget(reload) : errorWidget);
    if (background !== undefined || imageDefaults.placeholder) return <i {...plain} />;
    return framed(<ReloadBox onTap={reload} />);
  }

  const look: typeof plain = placeholder ? { className: css.picture } : plain;
  const picture = (
    <img
      key={url}
      ref={placeholder || background === undefined ? clearWhenPainted : undefined}
      className={look.className}
      style={{ ...look.style, objectFit }}
      loading={isEager ? 'eager' : 'lazy'}
      decoding="async"
      src={url + reloadKey}
      alt={alt}
      draggable={false}
      onError={() => {
        setAttempt({ url, hasFailed: true, reloadKey, failures: failures + 1 });
        tryLater(firstPause * 2 ** failures, reload); // an outage ends by itself
        if (!failures) onError?.();
      }}
    />
  );
  if (!placeholder) return picture;
  return framed(
    <>
      {picture}
      <span className={css.cover}>{placeholder}</span>
    </>,
  );
}

/** A picture that has come in is painted within this time. */
const paintTime = 500;

/** Takes the placeholder away behind a picture that is there: it may be one that can be seen through. */
function clearWhenPainted(picture: HTMLImageElement | null) {
  if (!picture) return;
  const clear = () => {
    picture.dataset.painted = '';
  };
  // A picture that the browser still holds is there at once: scrolling back must not flash.
  if (picture.complete && picture.naturalWidth) clear();
  else picture.addEventListener('load', () => clock.after(paintTime, clear), { once: true });
}

function ReloadBox({ onTap }: { onTap: () => void }) {
  return (
    <button type="button" className={css.plain} onClick={onTap}>
      点击重載
    </button>
  );
}

type DesignImageNetworkProps = Omit<WrapperCachedNetworkImageProps, 'url' | 'errorWidget' | 'onError'> & {
  src?: string;
};

/** A network picture whose own placeholder, by default a colour, also stands in when it can't be loaded. */
export function DesignImageNetwork({ src = '', placeholder, ...picture }: DesignImageNetworkProps) {
  const [color] = useState(CM.random);
  return (
    <WrapperCachedNetworkImage
      background={placeholder ? undefined : color}
      {...picture}
      url={src}
      placeholder={placeholder}
      errorWidget={placeholder}
      onError={() => imageDefaults.didFail?.(src)}
    />
  );
}
