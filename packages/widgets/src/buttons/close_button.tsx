import { useLayer } from '@atrio/toolkit';
import { WrapperImage } from '../media/wrapper_image';

type CloseButtonProps = {
  /** Of the cross: pixels, or a CSS length. */
  size: number | string;
  /** Of the cross. */
  color?: string;
  /** In place of closing the page, dialog or sheet that it stands on. */
  onTap?: () => void;
  className?: string;
};

/** A cross to close something. */
export function CloseButton({ size, color, onTap, className }: CloseButtonProps) {
  const layer = useLayer();
  const close = onTap ?? (() => layer?.close());
  return (
    <button type="button" className={className} aria-label="關閉" onClick={() => close()}>
      <WrapperImage name="icon/icon_close" size={size} color={color} />
    </button>
  );
}
