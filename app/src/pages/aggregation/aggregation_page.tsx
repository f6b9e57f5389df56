import { BasePage, NavBar } from '@atrio/ostra_mvc';
import { OwnEasyRefresh, WrapperCachedNetworkImage } from '@atrio/widgets';
import type { AggregationItemModel } from '../../models/aggregation_model';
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
      {list.items.map((item) => (
        <AggregationListItem key={item.id} list={list} item={item} />
      ))}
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
  <div className={css.skeleton} aria-busy="true">
    {[0, 1, 2, 3, 4].map((item) => (
      <div key={item} className={css.item}>
        <i className={`${css.box} ${css.cover}`} />
        <i className={css.box} />
        <i className={css.box} />
        <i className={css.box} />
      </div>
    ))}
  </div>
);
