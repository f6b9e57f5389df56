/*
 * Draws a scrolling list of works, each with its cover, name, label and company. The controller
 * from `binding` supplies the title, the list and the tap handlers; an entry hands its whole item
 * back to it when tapped.
 */
import { BasePage, u } from '@atrio/toolkit';
import { Bone, NavBar, ScrollingList, Skeleton, WrapperCachedNetworkImage } from '@atrio/widgets';
import { AggregationController } from './aggregation_controller';
import type { AggregationItemModel } from './aggregation_item_model';
import css from './aggregation_page.module.css';

/** Works that the editors put under a title. */
export const AggregationPage = BasePage({
  name: 'AggregationPage',
  binding: () => new AggregationController(),
  appBar: (page) => <NavBar title={page.title} />,
  body: (page) => (
    <ScrollingList list={page.list} rowGap={u(32)} className={css.works} skeleton={<AggregationSkeleton />}>
      {(item) => <AggregationListItem page={page} item={item} />}
    </ScrollingList>
  ),
});

type ItemProps = { page: AggregationController; item: AggregationItemModel };

/**
 * Work and company are two buttons side by side, since HTML allows no button within a button and
 * each tap leads elsewhere. A company without a name gets no button, and an empty label no
 * paragraph.
 */
const AggregationListItem = ({ page, item }: ItemProps) => {
  const { name, labelText, coverImg, company } = item;
  return (
    <article className={css.item}>
      <button type="button" className={css.work} onClick={() => page.onItemTap(item)}>
        <WrapperCachedNetworkImage url={coverImg.url} className={css.cover} background="var(--line)" />
        <h2 className={`${css.name} line2`}>{name}</h2>
        {labelText && <p className={css.label}>{labelText}</p>}
      </button>
      {company.name && (
        <button type="button" className={css.company} onClick={() => page.onCompanyTap(item)}>
          <WrapperCachedNetworkImage url={company.logo} className={css.logo} background="var(--line)" />
          <span>{company.name}</span>
        </button>
      )}
    </article>
  );
};

/**
 * Shares `css.item` with the real entries, so that both stand in the same box while the list is
 * loading.
 */
const AggregationSkeleton = () => (
  <Skeleton count={5}>
    <div className={css.item}>
      <Bone aspectRatio={16 / 9} radius={6} />
      <Bone height={32} top={32} />
      <Bone height={32} width={400} top={20} />
      <Bone height={32} width={200} top={22} />
    </div>
  </Skeleton>
);
