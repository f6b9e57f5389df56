/*
 * Shows the works of the chosen style in two columns, where an entry may also be a company and
 * then gets its own card. Both kinds of card report taps to the same handler. A retry goes through
 * `refreshPage`, so it asks with the style and filters that are current at that moment.
 */
import { ListView } from '@atrio/widgets';
import { FeedSkeleton } from '../../widgets/feed/feed_skeleton';
import { ItemCompanyFlow } from '../../widgets/feed/item_company_flow';
import { ItemWork } from '../../widgets/feed/item_work';
import type { FindStyleController } from './find_style_controller';
import css from './find_style_works.module.css';

export const FindStyleWorks = ({ findStyle }: { findStyle: FindStyleController }) => (
  <ListView
    list={findStyle.list}
    columns={2}
    skeleton={<FeedSkeleton />}
    onRetry={findStyle.refreshPage}
    onAppear={findStyle.events.expose}
    className={css.flow}
    noticeClassName={css.notice}
  >
    {(item) =>
      item.type === 'company' ? (
        <ItemCompanyFlow model={item} onTap={findStyle.onItemTap} />
      ) : (
        <ItemWork model={item} sourcePage="find_style" onTap={findStyle.onItemTap} />
      )
    }
  </ListView>
);
