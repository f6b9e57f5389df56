/*
 * Shows a card with two shortcuts, built from the `tools` table. Each entry carries its title,
 * picture, statistics event and the action that opens it, so another tool needs only another
 * entry. Titles serve as React keys and must differ.
 */
import { routeManager, u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import { showQuotation } from '../../quotation/show_quotation';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import css from './item_recommend_use.module.css';

const tools = [
  {
    title: '找風格',
    icon: 'home_diamond_style',
    event: '信息流找風格',
    open: () => void routeManager.pushPage('FindStylePage'),
  },
  {
    title: '估算報價',
    icon: 'home_diamond_calculate',
    event: '信息流算報價',
    open: () => void showQuotation({ type: 'before_quoted_price_index_info_flow' }),
  },
];

/** Two tools, offered between the homes. */
export const ItemRecommendUse = () => (
  <section className={css.card}>
    <h3 className="fs16 fw6 ink">推薦使用</h3>
    <div className={css.tools}>
      {tools.map(({ title, icon, event, open }) => (
        <button
          key={title}
          type="button"
          onClick={() => {
            // Reported before opening, so the tap counts whatever the opening then does.
            FirebaseEventV2.homeElement(event);
            open();
          }}
        >
          <WrapperImage name={`home/${icon}`} size={u(88)} />
          {title}
        </button>
      ))}
    </div>
  </section>
);
