/*
 * Draws an entry's picture in its own proportions, not in a fixed shape as the article and company
 * cards do, and labels the tap target "圖片" because no name is shown.
 */
import { DesignImageNetwork } from '@atrio/widgets';
import type { ItemWorkModel } from '../../models/item_work_model';
import card from '../cards/card.module.css';
import { CardTap } from '../cards/card_tap';

type ItemImageProps = { model: ItemWorkModel; onTap: (model: ItemWorkModel) => void };

/** A picture in a waterfall, and nothing else. */
export const ItemImage = ({ model, onTap }: ItemImageProps) => (
  <article className={card.card}>
    <DesignImageNetwork src={model.coverImg.url} aspectRatio={model.coverImg.aspectRatio} />
    <CardTap label="圖片" onTap={() => onTap(model)} />
  </article>
);
