/*
 * Puts a row of order buttons above the news and leaves the state of both to the controller. A tap
 * sends the button's index to `onSortTap`, and the changed `sortIndex` comes back as the pressed
 * button. The list draws each post with handlers for the post and for its company.
 */
import { BasePage, u } from '@atrio/toolkit';
import { ScrollingList, WrapperAppBar } from '@atrio/widgets';
import { ConstructionDynamicItemWidget } from '../../widgets/company';
import { AllConstructionListController, orders } from './all_construction_list_controller';
import css from './construction.module.css';
import { ConstructionSkeleton } from './construction_skeleton';

/** News from all homes that are being built. */
export const AllConstructionListPage = BasePage({
  name: 'AllConstructionListPage',
  backgroundColor: '#fff',
  binding: () => new AllConstructionListController(),
  appBar: () => <WrapperAppBar title="施工動態" />,
  // The index of a button is its place in `orders`, which is also how the controller looks up the
  // `sort` to ask for, so both must use the same array.
  body: (page) => (
    <div className={css.feed}>
      <div className={css.orders}>
        {orders.map(({ name }, index) => (
          <button
            key={name}
            type="button"
            aria-pressed={index === page.sortIndex}
            onClick={() => page.onSortTap(index)}
          >
            {name}
          </button>
        ))}
      </div>
      <ScrollingList
        list={page.list}
        rowGap={u(24)}
        skeleton={<ConstructionSkeleton hasCompanies />}
        className={css.posts}
      >
        {(post) => (
          <ConstructionDynamicItemWidget
            post={post}
            pageType="tab"
            onTap={page.onDynamicItemTap}
            onCompanyTap={page.onDynamicCompanyTap}
          />
        )}
      </ScrollingList>
    </div>
  ),
});
