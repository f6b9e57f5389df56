/*
 * Paints the picked colours as a grid of cells on a canvas, frames the centre cell and lays a ring
 * around the whole. New colours repaint the canvas, while the position only changes its style. All
 * painting is reckoned in layout pixels, which the transform turns into device pixels.
 */
import { screenHeight } from '@atrio/toolkit';
import { useLayoutEffect, useRef } from 'react';
import css from './color_picker.module.css';
import { type Argb, gridCentre, gridSize } from './picked_color';

const cell = 10;
const size = gridSize * cell;

type MagnifierProps = { colors: Argb[]; position: { x: number; y: number } };

/** The pixels at the finger, ten times as large, and clear of the finger. */
export function Magnifier({ colors, position: { x, y } }: MagnifierProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  // A layout effect paints before the browser shows the new state. The centre colour is read
  // without a check, so the list mustn't be empty.
  useLayoutEffect(() => paint(canvas.current!.getContext('2d')!, colors), [colors]);
  // The size is 90: the upper edge lies 45 pixels below the finger or, in the lowest fifth of the
  // screen, 135 above it.
  const isLow = y > 0.8 * screenHeight();
  return (
    <canvas
      ref={canvas}
      className={css.magnifier}
      width={size * devicePixelRatio}
      height={size * devicePixelRatio}
      style={{ left: x - size / 2, top: isLow ? y - 1.5 * size : y + size / 2 }}
    />
  );
}

function paint(context: CanvasRenderingContext2D, colors: Argb[]) {
  // Replaces the matrix instead of multiplying it, so repeated paints don't grow.
  context.setTransform(devicePixelRatio, 0, 0, devicePixelRatio, 0, 0);
  context.clearRect(0, 0, size, size);
  // The centre, 40, is in column 4 and row 4, and so begins at 40, 40.
  const placeOf = (index: number) => [(index % gridSize) * cell, Math.floor(index / gridSize) * cell];
  const outline = (index: number, inset: number, width: number, color: string) => {
    const [x, y] = placeOf(index);
    context.lineWidth = width;
    context.strokeStyle = color;
    context.strokeRect(x + inset, y + inset, cell - 2 * inset, cell - 2 * inset);
  };
  const ring = (radius: number, width: number, color: string) => {
    context.beginPath();
    context.arc(size / 2, size / 2, radius, 0, 2 * Math.PI);
    context.lineWidth = width;
    context.strokeStyle = color;
    context.stroke();
  };

  colors.forEach((color, index) => {
    const [x, y] = placeOf(index);
    context.fillStyle = toCss(color);
    context.fillRect(x, y, cell, cell);
    outline(index, 0, 1 / devicePixelRatio, '#fff');
  });
  // Comes after all cells, as later neighbours would cover the outer half of the line.
  outline(gridCentre, 0, 3, '#fff');
  outline(gridCentre, 1, 2, '#000');
  ring(35, 10, '#000');
  // Covers the radii from 37 to 45, up to the canvas edge. Of the black ring, from 30 to 40, an
  // opaque colour leaves 30 to 37 to be seen.
  ring(size / 2 - 4, 8, toCss(colors[gridCentre]));
}

const toCss = ([alpha, red, green, blue]: Argb) => `rgb(${red} ${green} ${blue} / ${alpha / 255})`;
