/*
 * Draws a video's cover with a play icon over a coloured ground, and its name below with the
 * keyword highlighted. A tap hands the model to `onTap`; nothing plays inside the card.
 */
import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import type { ItemWorkModel } from '../../models/item_work_model';
import card from '../cards/card.module.css';
import { CardTap } from '../cards/card_tap';
import { HighlightText } from '../cards/highlight_text';
import css from './item_video.module.css';

type ItemVideoProps = {
  /** Chooses the colour behind the picture. */
  index: number;
  /**
   * Its name is used twice: as the visible title and, after "影片：", as the label of the tap target.
   */
  model: ItemWorkModel;
  keyword?: string;
  onTap: (model: ItemWorkModel) => void;
};

/**
 * Repeats every four cards: index 5 gives 5 % 4 = 1, so "#b3bdbd". The picture is drawn with no
 * background of its own, so this colour shows wherever the picture doesn't cover it.
 */
const colors = ['#cda685', '#b3bdbd', '#b1a390', '#a9a57e'];

/** A video in a waterfall. */
export const ItemVideo = ({ index, model, keyword = '', onTap }: ItemVideoProps) => (
  <article className={card.card}>
    <div className={css.cover} style={{ backgroundColor: colors[index % colors.length] }}>
      <WrapperCachedNetworkImage url={model.coverImg.url} background="none" />
      <WrapperImage name="icon_play" size={u(48)} className={css.play} />
    </div>
    <div className={card.text}>
      <HighlightText text={model.name} keyword={keyword} />
    </div>
    <CardTap label={`影片：${model.name}`} onTap={() => onTap(model)} />
  </article>
);
