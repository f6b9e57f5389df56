import { toPixels } from '@atrio/toolkit';
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import { autorun } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type CSSProperties, type PointerEvent, type RefObject, useLayoutEffect, useRef } from 'react';
import type { FindStyleController } from './find_style_controller';
import { StyleClassScaleItem } from './style_class_scale_item';
import css from './style_class_strip.module.css';

type StripProps = { findStyle: FindStyleController };

/** Says in --class-at where the strip stands. It slides there, unless a finger holds it. */
function useClassPosition(root: RefObject<HTMLElement | null>, findStyle: FindStyleController) {
  useLayoutEffect(
    () =>
      autorun(() => {
        root.current!.toggleAttribute('data-held', findStyle.isClassHeld);
        root.current!.style.setProperty('--class-at', `${findStyle.classPosition}`);
      }),
    [root, findStyle],
  );
}

/** The colours of the classes, or their pictures, one above the other: they dissolve as the strip moves. */
export const ClassLayers = observer(({ findStyle, hasPictures }: StripProps & { hasPictures?: boolean }) => {
  const root = useRef<HTMLDivElement>(null);
  useClassPosition(root, findStyle);
  return (
    <div ref={root} className={css.layers}>
      {findStyle.styleClassList.map(({ bgColor, imageUrl }, index) => (
        <div
          key={index}
          className={css.layer}
          style={{ '--index': index, backgroundColor: bgColor } as CSSProperties}
        >
          {hasPictures && <WrapperCachedNetworkImage url={imageUrl} background="none" />}
        </div>
      ))}
    </div>
  );
});

/** From one card to the next, in pixels. */
const step = () => toPixels(154) + 12;

/** So far a finger may stray in a tap. */
const slop = 6;

/** A card for each class, of which the chosen one is wide. */
export const StyleClassStrip = observer(({ findStyle }: StripProps) => {
  const root = useRef<HTMLDivElement>(null);
  const finger = useRef<{ x: number; position: number }>(undefined);
  useClassPosition(root, findStyle);

  const onPointerDown = ({ clientX: x }: PointerEvent) => {
    // The strip may be sliding still.
    const position = Number(getComputedStyle(root.current!).getPropertyValue('--class-at'));
    finger.current = { x, position };
  };
  const onPointerMove = ({ clientX, pointerId }: PointerEvent) => {
    if (!finger.current) return;
    const { x, position } = finger.current;
    if (!findStyle.isClassHeld) {
      if (Math.abs(x - clientX) < slop) return;
      root.current!.setPointerCapture(pointerId); // also keeps the card below from being tapped
    }
    findStyle.onClassDrag(position + (x - clientX) / step());
  };
  const onPointerUp = () => {
    finger.current = undefined;
    findStyle.onPointerUp();
  };

  return (
    <div
      ref={root}
      className={css.strip}
      onPointerDown={onPointerDown}
      onPointerMove={onPointerMove}
      onPointerUp={onPointerUp}
      onPointerCancel={onPointerUp}
    >
      <div className={css.cards}>
        {findStyle.styleClassList.map((model, index) => (
          <StyleClassScaleItem
            key={index}
            index={index}
            model={model}
            isChosen={index === findStyle.classIndex}
            onTap={() => findStyle.onStyleClassItemTap(index)}
          />
        ))}
      </div>
    </div>
  );
});
