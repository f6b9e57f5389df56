/*
 * Turns pointer events on a layer over the page into calls to an EyeDropper, and draws what that
 * holds: a card with four channels and, while pressed, the magnifier. A second finger is left out,
 * as only the primary pointer presses and moves.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import css from './color_picker.module.css';
import { EyeDropper } from './eye_dropper';
import { Magnifier } from './magnifier';
import { readouts } from './picked_color';

/**
 * In the order of Argb, alpha first, because the index of a readout picks its letter and colour
 * here.
 */
const channels = [
  ['A', '#9e9e9e'],
  ['R', '#f44336'],
  ['G', '#4caf50'],
  ['B', '#2196f3'],
];

/** Lies over the app, and tells the colour of what is touched there. */
export const ColorPicker = observer(() => {
  // Built in the initializer because a new dropper draws the page at once, which mustn't happen at
  // each render.
  const [dropper] = useState(() => new EyeDropper());
  const { pickedColor, isPressed, isDrawing, isCardAtBottom, mode, gridColors, position } = dropper;
  // An alpha of 0 means that nothing could be read at this place, so the card says so instead of
  // listing zeros. Before the first picture the colour is opaque white and is listed as such.
  return (
    <section className={css.panel}>
      <div
        className={css.touch}
        onPointerDown={({ isPrimary, clientX, clientY }) => isPrimary && dropper.press(clientX, clientY)}
        onPointerMove={({ isPrimary, clientX, clientY }) => isPrimary && dropper.move(clientX, clientY)}
        onPointerUp={dropper.lift}
        onPointerCancel={dropper.lift}
      />
      <button
        type="button"
        aria-label="颜色"
        className={css.card}
        data-bottom={isCardAtBottom || undefined}
        aria-busy={isDrawing}
        onClick={dropper.onCardTap}
      >
        {pickedColor[0]
          ? readouts(pickedColor, mode).map((text, index) => (
              <span key={channels[index][0]} style={{ color: channels[index][1] }}>
                {channels[index][0]}: {text}
              </span>
            ))
          : '无法读取'}
      </button>
      {isPressed && position && gridColors.length > 0 && (
        <Magnifier colors={gridColors} position={position} />
      )}
    </section>
  );
});
