/*
 * Gallery entries for the speech bubble: one varies the side of the arrow, the other its place
 * along the bottom side.
 */
import { u } from '@atrio/toolkit';
import { BubbleBox } from './bubble_box';

const common = { radius: '4px', arrowSize: '7px' };
/**
 * `as const` keeps the literal types; plain strings would not fit `arrowDirection`.
 */
const sides = ['left', 'right', 'top', 'bottom'] as const;

export const gallery = {
  title: 'BubbleBox',
  demos: {
    'an arrow on each side': () =>
      sides.map((side) => (
        <BubbleBox key={side} color="var(--brand-pale)" {...common} arrowDirection={side} arrowOffset={u(8)}>
          週四給您看平面圖
        </BubbleBox>
      )),
    'in the middle and at the end': () =>
      (['center', 'end'] as const).map((place) => (
        <BubbleBox
          key={place}
          color="var(--brand-pale)"
          {...common}
          arrowDirection="bottom"
          arrowAlignment={place}
        >
          週四給您看平面圖
        </BubbleBox>
      )),
  },
};
