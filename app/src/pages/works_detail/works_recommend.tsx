/*
 * Shows a waterfall of recommended works under the detail of a work, with a button to ask for
 * others. The controller owns the list, the reports of cards coming into view and the handling of
 * taps; the components here only draw and pass calls on. The section is an `observer`, so it
 * follows the observable state that it reads from the controller.
 */
import { CM } from '@atrio/basics';
import { u } from '@atrio/toolkit';
import { DesignImageNetwork, Waterfall, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import card from '../../widgets/cards/card.module.css';
import { CardTap } from '../../widgets/cards/card_tap';
import { CompanyLine, Count } from '../../widgets/cards/company_line';
import type { RecommendItem } from './recommend_item';
import type { WorksDetailController } from './works_detail_controller';
import css from './works_recommend.module.css';

/** Works like this one; a tap shows other ones. */
export const WorksRecommend = observer(({ work }: { work: WorksDetailController }) => {
  const { recommendList } = work;
  // An empty list removes the heading and the refresh button as well, so from here nobody can ask
  // for others until the controller has filled the list.
  if (!recommendList.length) return null;
  return (
    <section className={css.module} aria-label="爲您推薦">
      <div className={css.header}>
        <h2>爲您推薦</h2>
        <button type="button" onClick={work.onRecommendDataRefresh}>
          換一換
          <WrapperImage name="search/search_keyword_refresh" size={u(28)} />
        </button>
      </div>
      <Waterfall items={recommendList} gap={u(20)} onAppear={work.recommendEvents.expose}>
        {(item, index) => (
          <RecommendCard item={item} index={index} onTap={() => work.onRecommendItemTap(item)} />
        )}
      </Waterfall>
    </section>
  );
});

/**
 * `index` serves only to pick the background colour, which therefore goes with the place in the
 * list and not with the work.
 */
type CardProps = { item: RecommendItem; index: number; onTap: () => void };

/**
 * A cover whose ratio is missing or 0 gets the class `unknown`, so the stylesheet has to give it a
 * shape. The line of labels is left out when empty, while the name is drawn in any case.
 */
const RecommendCard = ({ item, index, onTap }: CardProps) => (
  <article className={card.card}>
    <DesignImageNetwork
      src={item.coverUrl}
      aspectRatio={item.coverRatio}
      className={item.coverRatio ? '' : css.unknown}
      background={CM.randomWithIndex(index)}
    />
    {item.isVr && <WrapperImage name="icon_vr" isMoving size={u(56)} className={css.panorama} />}
    <div className={card.text}>
      {item.labelStr && <p className={`${css.labels} line1`}>{item.labelStr}</p>}
      <p className={`${css.name} line2`}>{item.name}</p>
      <CompanyLine name={item.company.name} logoUrl={item.company.logo}>
        {item.viewCount && <Count icon="icon/icon_eye" label="瀏覽" count={item.viewCount} />}
      </CompanyLine>
    </div>
    <CardTap label={item.name} onTap={onTap} />
  </article>
);
