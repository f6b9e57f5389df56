import { CM, clock } from '@atrio/basics';
import { type CSSProperties, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { imageDefaults } from './image_defaults';
import css from './network_image.module.css';

type WrapperCachedNetworkImageProps = {
  url: string;
  /** Said by screen readers; none for a picture that only decorates. */
  alt?: string;
  /** Width by height. Known before the picture is there, so that nothing jumps. */
  aspectRatio?: number;
  fit?: CSSProperties['objectFit'];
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

/** A picture that has come in is painted within this time. */
const paintTime = 500;

/** A picture from the network: it keeps its place while it loads, over its placeholder. */
export function WrapperCachedNetworkImage({
  url,
  aspectRatio,
  className = '',
  style,
  placeholder = imageDefaults.placeholder?.() ?? <i className={css.plain} />,
  ...picture
}: WrapperCachedNetworkImageProps) {
  return (
    <span
      className={`${css.frame} ${className}`}
      style={aspectRatio ? { aspectRatio, height: 'auto', ...style } : style}
    >
      {url ? <Picture key={url} url={url} placeholder={placeholder} {...picture} /> : placeholder}
    </span>
  );
}

type PictureProps = Pick<
  WrapperCachedNetworkImageProps,
  'url' | 'alt' | 'fit' | 'placeholder' | 'errorWidget' | 'isEager' | 'onError'
>;

function Picture({
  url,
  alt = '',
  fit: objectFit = 'cover',
  placeholder,
  errorWidget,
  isEager,
  onError,
}: PictureProps) {
  const image = useRef<HTMLImageElement>(null);
  const cover = useRef<HTMLSpanElement>(null);
  const [hasFailed, setFailed] = useState(false);
  const [reloadKey, setReloadKey] = useState('');

  // Not by drawing anew: lists load so many pictures that it would be felt.
  useLayoutEffect(() => {
    const picture = image.current;
    if (!picture) return;
    const uncover = () => cover.current?.style.setProperty('visibility', 'hidden');
    // A picture that the browser still holds is there at once: scrolling back must not flash.
    if (picture.complete && picture.naturalWidth) uncover();
    else picture.addEventListener('load', () => clock.after(paintTime, uncover), { once: true });
  }, [hasFailed]);

  if (hasFailed) {
    const reload = () => {
      setReloadKey(`${url.includes('?') ? '&' : '?'}${clock.now()}`);
      setFailed(false);
    };
    if (typeof errorWidget === 'function') return errorWidget(reload);
    return errorWidget ?? imageDefaults.error?.(reload) ?? <ReloadBox onTap={reload} />;
  }
  return (
    <>
      <span ref={cover} className={css.cover}>
        {placeholder}
      </span>
      <img
        ref={image}
        loading={isEager ? 'eager' : 'lazy'}
        decoding="async"
        src={url + reloadKey}
        alt={alt}
        className={css.picture}
        style={{ objectFit }}
        draggable={false}
        onError={() => {
          setFailed(true);
          onError?.();
        }}
      />
    </>
  );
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

/** A network picture whose own placeholder also stands in when it can't be loaded. */
export function DesignImageNetwork({ src = '', placeholder, ...picture }: DesignImageNetworkProps) {
  const [color] = useState(CM.random);
  const fallback = placeholder ?? <i className={css.plain} style={{ backgroundColor: color }} />;
  return (
    <WrapperCachedNetworkImage
      {...picture}
      url={src}
      placeholder={fallback}
      errorWidget={fallback}
      onError={() => imageDefaults.didFail?.(src)}
    />
  );
}
