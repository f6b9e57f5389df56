import { r } from '@atrio/toolkit';

/** A `clip-path` whose left side slants: the lower edge is shorter than the upper one. */
export const TrapezoidBorder = `polygon(0 0, 100% 0, 100% 100%, ${r(40)} 100%)`;
