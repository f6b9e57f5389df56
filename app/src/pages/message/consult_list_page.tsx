/*
 * Puts the consultations on a page of their own, with filters above a list that can be pulled to
 * refresh. One controller serves all parts: a tap on a filter changes its list, and the list and
 * the titles are drawn from it again.
 */
import { BasePage } from '@atrio/mvc';
import { CommonStatePage } from '@atrio/toolkit';
import { Bone, ListView, Skeleton, WrapperEasyRefresh } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { ConsultListController } from './consult_list_controller';
import { ConsultListItem } from './consult_list_item';
import css from './consult_list_page.module.css';

/** The consultations of the user, in the message centre. */
export const ConsultListPage = BasePage({
  name: 'ConsultListPage',
  // The chosen filter and the open rows belong to this controller, so they aren't shared with
  // another view of the consultations.
  binding: () => new ConsultListController(),
  // The refresher and the list have to get the same `consults.list`, or pulling would load
  // something other than what is shown.
  body: (consults) => (
    <div className={css.page}>
      <ConsultListNavigation consults={consults} />
      <WrapperEasyRefresh refreshNotifier={consults.list} className={css.list}>
        <ListView
          list={consults.list}
          skeleton={<ConsultListSkeleton />}
          empty={
            <CommonStatePage
              imagePath="/assets/images/placeholder/placeholder_empty_data.svg"
              text="暫無私訊"
              onTap={() => void consults.list.refresh()}
            />
          }
          noticeClassName={css.notice}
        >
          {(item) => <ConsultListItem item={item} consults={consults} />}
        </ListView>
      </WrapperEasyRefresh>
    </div>
  ),
});

/**
 * The keys are positions because the titles change: "待跟進" becomes "待跟進(3)" once the counts are
 * there, and a key made of it would replace the button.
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

/**
 * A radius of 48 turns the square of 96 into a circle.
 */
const ConsultListSkeleton = () => (
  <Skeleton count={8}>
    <div className={css.bones}>
      <Bone width={96} height={96} radius={48} />
      <div>
        <Bone width={200} height={28} />
        <Bone width={400} height={28} top={24} />
      </div>
    </div>
  </Skeleton>
);
