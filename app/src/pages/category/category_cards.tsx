/*
 * Draws the cards of a label's page and the grey shapes that stand in while its lists load. The
 * card keeps no state: it shows one item and hands either the item or its company to a single
 * `onTap`, whose receiver needs only the jump target that both have. The two skeletons follow the
 * two layouts, a grid of cards and rows of companies.
 */
import { CM } from '@atrio/basics';
import { u } from '@atrio/toolkit';
import { Bone, FlowSkeleton, Skeleton, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { CardTap } from '../../widgets/cards/card_tap';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import css from './category_cards.module.css';
import type { CategoryItem } from './category_detail';

type CategoryCardProps = {
  item: CategoryItem;
  /**
   * Place in the list; it picks the background colour behind the picture.
   */
  index: number;
  /** Of the card, or of its company. */
  onTap: (target: CategoryItem | CategoryItem['company']) => void;
};

/** An article, work or video with its company and how often it was seen. */
export const CategoryCard = ({ item, index, onTap }: CategoryCardProps) => {
  // `viewsCount` is the view count, or the watch count where the first is empty, so the card
  // needn't know which kind of item it shows.
  const { title, image, company, viewsCount } = item;
  return (
    <article className={css.card}>
      <WrapperCachedNetworkImage
        url={image.url}
        aspectRatio={image.aspectRatio}
        background={CM.randomWithIndex(index)}
      />
      <h3 className={`${css.title} line2`}>{title}</h3>
      <div className={css.foot}>
        {company.name && (
          <button type="button" className={css.company} onClick={() => onTap(company)}>
            <CompanyLogo url={company.logoUrl} size={32} />
            <span className="line1">{company.name}</span>
          </button>
        )}
        <span className={css.views}>
          <WrapperImage name="icon/icon_eye" size={u(24)} color="var(--ink3)" />
          {viewsCount}
        </span>
      </div>
      <CardTap label={title} onTap={() => onTap(item)} />
    </article>
  );
};

/**
 * The heights repeat in threes, 200, 400, 600, 200 and so on, so that the eight bones end unevenly
 * like real cards; `unit` passes the scaling function itself.
 */
export const GridSkeleton = () => (
  <FlowSkeleton
    heights={Array.from({ length: 8 }, (_, index) => ((index % 3) + 1) * 200)}
    unit={u}
    gap={u(20)}
    padding={`${u(12)} ${u(24)}`}
    color="var(--ground)"
  />
);

export const ListSkeleton = () => (
  <Skeleton count={3} gap={16}>
    <div className={css.row}>
      <Bone width={80} height={80} radius={40} />
      <div className={css.bones}>
        <Bone width={200} height={20} top={16} />
        <Bone width={300} height={20} top={24} />
        <Bone width={200} height={20} top={24} />
        <Bone width={300} height={20} top={24} />
        <Bone width={500} height={20} top={24} />
        <div className={css.pictures}>
          <Bone aspectRatio={4 / 3} radius={10} />
          <Bone aspectRatio={4 / 3} radius={10} />
        </div>
      </div>
    </div>
  </Skeleton>
);
