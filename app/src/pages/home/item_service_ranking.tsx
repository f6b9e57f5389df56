/*
 * Draws a feed card with the leading companies of one ranking. The entry's `type` picks the title
 * and the tab from `rankings`; a tap on a company is left to the caller, while the button below
 * opens the full ranking itself.
 */
import { routeManager, u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { ItemRankingTopTenCompanyModel, ItemWorkModel } from '../../models/item_work_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import css from './item_service_ranking.module.css';

/** The rankings by the type of their entry: title and tab of the ranking page. */
const rankings: Record<string, { title: string; tab: number }> = {
  hot_list: { title: '人氣榜', tab: 0 },
  service_list: { title: '服務榜', tab: 1 },
  style_list: { title: '風格榜', tab: 2 },
};

type ItemServiceRankingProps = {
  model: ItemWorkModel;
  /**
   * The index counts from 0 in the order shown, so it is 0 to 2, whereas the number pictures are
   * named from 1.
   */
  onCompanyTap: (company: ItemRankingTopTenCompanyModel, index: number) => void;
};

/** The first three companies of a ranking. */
export function ItemServiceRanking({ model, onCompanyTap }: ItemServiceRankingProps) {
  // An entry without companies draws nothing. This comes before the lookup below, so such an entry
  // may have a type that the table lacks.
  if (!model.companies.length) return null;
  // An entry with companies must have one of the table's keys as its type, because destructuring a
  // missing entry throws. A new ranking therefore needs its row there first.
  const { title, tab } = rankings[model.type];
  const onCheckRankingTap = () => {
    FirebaseEventV2.homeElement('信息流_信息流服務榜更多');
    // Hands over the tab of this card's own ranking: from a `style_list` card the page gets 2.
    void routeManager.pushPage('RankingCompanyPage', { companyRankingType: tab });
  };
  return (
    <section className={css.card}>
      <h3 className="fs18 fw6">{title}</h3>
      <WrapperImage name="home/icon_ranking_top10" width={u(60)} height={u(70)} className={css.badge} />
      <div className={css.panel}>
        {model.companies.slice(0, 3).map((company, index) => (
          <button
            key={company.id}
            type="button"
            className={css.company}
            onClick={() => onCompanyTap(company, index)}
          >
            <WrapperImage name={`home/icon_ranking_number${index + 1}`} width={u(48)} />
            <span className={css.logo}>
              <CompanyLogo url={company.logoUrl} size={72} hasRing />
            </span>
            <span className="fs14 fw5 line1">{company.name}</span>
          </button>
        ))}
        <button type="button" className={css.more} onClick={onCheckRankingTap}>
          查看榜單
        </button>
      </div>
    </section>
  );
}
