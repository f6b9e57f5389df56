/*
 * Shows the consultations below their filters and keeps the scroll position sensible when one is
 * marked. The rows call `mark` here rather than the controller, because the position has to be
 * measured before the controller changes the list and corrected afterwards.
 */
import { ScrollingList } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import type { ConsultListController } from './consult_list_controller';
import { ConsultListItem } from './consult_list_item';
import css from './consult_list_view.module.css';
import type { ConsultMsgItemModel } from './consult_messages';
import { DayCardsSkeleton } from './day_card';

/** The consultations of the user, with filters above them. */
export const ConsultList = ({ consults }: { consults: ConsultListController }) => {
  const scroller = useRef<HTMLDivElement>(null);

  /** What is marked may leave the filter: the next one then stands where it began, and isn't passed over. */
  const mark = async (item: ConsultMsgItemModel, card: Element) => {
    const list = scroller.current!;
    // The card's top within the scrolled content, taken now because the card may be gone after the
    // wait. Scrolled to 500, with the card at 120 and the list at 200 on the screen, it is 420.
    const top = list.scrollTop + card.getBoundingClientRect().top - list.getBoundingClientRect().top;
    await consults.onMarkBtnClick(item);
    const isHere = consults.list.items.some(({ id }) => id === item.id);
    // Moves up, not down: 500 becomes 420 for a card that began above the edge, while one that
    // began at 600 leaves 500 as it is.
    if (!isHere) list.scrollTop = Math.min(list.scrollTop, top);
  };

  return (
    <div className={css.page}>
      <ConsultListNavigation consults={consults} />
      <ScrollingList
        ref={scroller}
        list={consults.list}
        scrollerClassName={css.list}
        skeleton={<DayCardsSkeleton />}
        emptyText="暫無私訊"
      >
        {(item) => <ConsultListItem item={item} consults={consults} onMark={mark} />}
      </ScrollingList>
    </div>
  );
};

/**
 * A title's position is also the index of its filter in the controller, so the third tab asks for
 * "following_up".
 */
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
