/*
 * Draws a work as one large button, so a tap anywhere on the card hands the whole work back
 * through `onTap`. The cover stands first, with a badge when the work is a representative one,
 * then the name, then a row of facts that ends with the view count.
 */
import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import type { WorkModel2 } from '../../models/work_model';
import css from './work_list_item.module.css';

type WorkListItemProps = { work: WorkModel2; onTap: (work: WorkModel2) => void };

/** A work in the list of a company's works. */
export function WorkListItem({ work, onTap }: WorkListItemProps) {
  // Empty facts are filtered out before drawing, so they leave no blank span: a work with just a
  // style and a region shows two facts before the views.
  const { name, coverImg, isRepresent, styleCn, sizeCn, budgetCn, regionCn, viewCount } = work;
  return (
    <button type="button" className={css.card} onClick={() => onTap(work)}>
      <span className={css.cover}>
        <WrapperCachedNetworkImage url={coverImg.url} />
        {isRepresent && <span className={css.badge}>代表作</span>}
      </span>
      <strong className={`${css.name} line2`}>{name}</strong>
      <span className={css.facts}>
        {[styleCn, sizeCn, budgetCn, regionCn].filter(Boolean).map((fact) => (
          <span key={fact}>{fact}</span>
        ))}
        <span className={css.views}>
          <WrapperImage name="icon_eye" size={u(32)} />
          {viewCount}
        </span>
      </span>
    </button>
  );
}
