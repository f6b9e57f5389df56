import { BasePage, NavBar } from '@atrio/ostra_mvc';
import { u } from '@atrio/toolkit';
import { Bone, OwnEasyRefresh, Skeleton, Waterfall, WrapperCachedNetworkImage } from '@atrio/widgets';
import type { AggregationItemModel } from './aggregation_bean';
import { AggregationController } from './aggregation_controller';
import css from './aggregation_page.module.css';

/** Works that the editors put under a title. */
export const AggregationPage = BasePage({
  name: 'AggregationPage',
  binding: () => new AggregationController(),
  appBar: (list) => <NavBar title={list.title} />,
  load: () => <AggregationSkeleton />,
  body: (list) => (
    <OwnEasyRefresh controller={list}>
      <div className={css.works}>
        <Waterfall columns={1} rowGap={u(32)} items={list.items}>
          {(item) => <AggregationListItem list={list} item={item} />}
        </Waterfall>
      </div>
    </OwnEasyRefresh>
  ),
});

type ItemProps = { list: AggregationController; item: AggregationItemModel };

const AggregationListItem = ({ list, item }: ItemProps) => {
  const { name, labelText, coverImg, company } = item;
  return (
    <article className={css.item}>
      <button type="button" className={css.work} onClick={() => list.onAggregationItemTap(item)}>
        <WrapperCachedNetworkImage url={coverImg.url} className={css.cover} background="var(--line)" />
        <h2 className={`${css.name} line2`}>{name}</h2>
        {labelText && <p className={css.label}>{labelText}</p>}
      </button>
      {company.name && (
        <button type="button" className={css.company} onClick={() => list.onAggregationCompanyTap(item)}>
          <WrapperCachedNetworkImage url={company.logo} className={css.logo} background="var(--line)" />
          <span>{company.name}</span>
        </button>
      )}
    </article>
  );
};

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
