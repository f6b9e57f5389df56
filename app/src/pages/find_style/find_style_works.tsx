import { MvcSetting } from '@atrio/mvc';
import { CommonStatePage } from '@atrio/toolkit';
import { Waterfall } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { FeedSkeleton } from '../../widgets/cards/feed_skeleton';
import { ItemCompanyFlow } from '../../widgets/cards/item_company_flow';
import { ItemWork } from '../../widgets/cards/item_work';
import type { FindStyleController } from './find_style_controller';
import css from './find_style_works.module.css';

type WorksProps = { findStyle: FindStyleController };

export const FindStyleWorks = observer(({ findStyle }: WorksProps) => {
  switch (findStyle.status) {
    case 'loading':
      return <FeedSkeleton />;
    case 'content':
      return <WorksFlow findStyle={findStyle} />;
    case 'empty':
      return (
        <div className={css.notice}>
          <CommonStatePage
            imagePath="/assets/images/placeholder/placeholder_empty_data.svg"
            text="沒有符合條件的內容"
          />
        </div>
      );
    case 'error':
      return <div className={css.notice}>{MvcSetting.statusError(findStyle.refreshPage)}</div>;
  }
});

const WorksFlow = observer(({ findStyle: { refreshNotifier, events, onItemTap } }: WorksProps) => (
  <div className={css.flow}>
    <Waterfall items={refreshNotifier.items} onAppear={events.expose}>
      {(item) =>
        item.type === 'company' ? (
          <ItemCompanyFlow model={item} onTap={onItemTap} />
        ) : (
          <ItemWork model={item} sourcePage="find_style" onTap={onItemTap} />
        )
      }
    </Waterfall>
  </div>
));
