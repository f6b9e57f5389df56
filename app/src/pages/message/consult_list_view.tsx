import { ScrollingList } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ConsultListController } from './consult_list_controller';
import { ConsultListItem } from './consult_list_item';
import css from './consult_list_view.module.css';
import { DayCardsSkeleton } from './day_card';

/** The consultations of the user, with filters above them. */
export const ConsultList = ({ consults }: { consults: ConsultListController }) => (
  <div className={css.page}>
    <ConsultListNavigation consults={consults} />
    <ScrollingList
      list={consults.list}
      scrollerClassName={css.list}
      skeleton={<DayCardsSkeleton />}
      emptyText="暫無私訊"
    >
      {(item) => <ConsultListItem item={item} consults={consults} />}
    </ScrollingList>
  </div>
);

const ConsultListNavigation = observer(({ consults }: { consults: ConsultListController }) => (
  <div className={css.bar} role="tablist">
    {consults.selectTitles.map((title, index) => (
      <button
        key={index}
        type="button"
        role="tab"
        aria-selected={index === consults.selectIndex}
        onClick={() => consults.onBarClick(index)}
      >
        {title}
      </button>
    ))}
  </div>
));
