import { u } from '@atrio/toolkit';
import { WrapperImage } from '../media/wrapper_image';
import css from './tab_indicators.module.css';

type IndicatorAlignment = 'top' | 'center' | 'bottom';

/** All sizes are in design units. */
type RoundTabIndicatorProps = {
  /** At most the tab's; as wide as the label when absent. */
  width?: number;
  height?: number;
  /** Any background, a gradient too. */
  color?: string;
  radius?: number;
  /** Lifts the bar from where it is aligned. */
  bottomOffset?: number;
  /** `center` makes a pill behind the label. */
  alignment?: IndicatorAlignment;
};

/** A rounded bar under the chosen tab. */
export function RoundTabIndicator({
  width,
  height = 4,
  color = 'var(--ink)',
  radius = 10,
  bottomOffset = 0,
  alignment = 'bottom',
}: RoundTabIndicatorProps) {
  return (
    <i
      className={css[alignment]}
      style={{
        width: width
          ? `min(var(--tab-width), ${u(width)})`
          : 'calc(var(--tab-width) - 2 * var(--label-padding))',
        height: `min(100%, ${u(height)})`,
        borderRadius: u(radius),
        background: color,
        translate: `-50% ${u(-bottomOffset)}`,
      }}
    />
  );
}

type ImageTabIndicatorProps = { name: string; width: number; height: number; bottomOffset?: number };

/** A drawing under the chosen tab; sizes in design units. */
export function ImageTabIndicator({ name, width, height, bottomOffset = 0 }: ImageTabIndicatorProps) {
  return (
    <i
      className={css.bottom}
      style={{
        width: `min(var(--tab-width), ${u(width)})`,
        height: `min(100%, ${u(height)})`,
        translate: `-50% ${u(-bottomOffset)}`,
      }}
    >
      <WrapperImage name={name} size="100%" />
    </i>
  );
}
