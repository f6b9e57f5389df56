/*
 * Draws one card of the strip as a button with two faces: a wide one with the style's name, its
 * colours and two lines of text, and a narrow one with the picture and a coloured band. Both faces
 * are rendered at all times, and the card's index goes to the stylesheet as --index, so what shows
 * is settled in CSS. The component keeps no state; a tap goes back to the parent through onTap.
 */
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import type { CSSProperties } from 'react';
import type { FindStyleClassModel } from './find_style_class_model';
import css from './style_class_scale_item.module.css';

/**
 * Used in turn by index % 3: card 4 gets the second colour, and card 6 starts again with the
 * first.
 */
const bandColors = ['#b1a675', '#93a18b', '#c7a181'];

type StyleClassScaleItemProps = {
  index: number;
  model: FindStyleClassModel;
  /**
   * Reaches only aria-pressed here; the width of the card doesn't follow from it.
   */
  isChosen: boolean;
  onTap: () => void;
};

/** The card of a style: a narrow picture that widens into a description as the strip comes to it. */
export const StyleClassScaleItem = ({ index, model, isChosen, onTap }: StyleClassScaleItemProps) => (
  <button
    type="button"
    className={css.item}
    style={{ '--index': index } as CSSProperties}
    aria-label={`${model.style} 理念 ${model.title} 元素 ${model.subTitle}`}
    aria-pressed={isChosen}
    onClick={onTap}
  >
    <span className={css.card}>
      <span className={css.wide}>
        <span className={css.head}>
          <b>{model.style}</b>
          {model.styleColors.map((color, i) => (
            <i key={i} style={{ backgroundColor: color }} />
          ))}
        </span>
        <Line name="理念" text={model.title} />
        <Line name="元素" text={model.subTitle} />
      </span>
      <span className={css.narrow}>
        <WrapperCachedNetworkImage url={model.imageUrl} background="none" />
        <span className={css.band} style={{ backgroundColor: bandColors[index % bandColors.length] }}>
          {model.style}
        </span>
      </span>
    </span>
    <RoundedTriangle />
  </button>
);

const Line = ({ name, text }: { name: string; text: string }) => (
  <span className={css.line}>
    {name}
    <i />
    <span>{text}</span>
  </span>
);

/** Points from the chosen card to what belongs to it. */
const RoundedTriangle = () => (
  <svg className={css.triangle} viewBox="0 0 40 12" aria-hidden="true">
    <path d="M0 0 13.6 8Q20 12 26.4 8L40 0Z" fill="#fff" />
  </svg>
);
