import { u } from '@atrio/toolkit';
import css from './bubble_painter.module.css';

/** The arrow that points down from a tip's box, so many units from the box's left edge. */
export const BubblePainter = ({ offset }: { offset: number }) => (
  <i className={css.arrow} style={{ left: u(offset) }} />
);
