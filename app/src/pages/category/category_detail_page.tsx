/*
 * Lays out the page of one label over its controller: an app bar, then the related labels and
 * topics, the tabs, and the list of the chosen kind. The parts are observers, so each redraws when
 * what it reads from the controller changes, and taps go back to the controller's handlers. Which
 * of the two notifiers is on show is decided by `isCompanies`, both for the refresh wrapper and
 * for the list inside it; the two must agree.
 */
import { BasePage, u } from '@atrio/toolkit';
import {
  FittingText,
  ListView,
  RoundTabIndicator,
  showSheet,
  useBeginning,
  WrapperAppBar,
  WrapperCachedNetworkImage,
  WrapperEasyRefresh,
  WrapperImage,
  WrapperTabBar,
  WrapperTextButton,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { CompanyListItemWidget } from '../../widgets/cards/company_list_item_widget';
import { ShareDialog } from '../../widgets/share';
import { CategoryCard, GridSkeleton, ListSkeleton } from './category_cards';
import { CategoryDetailController } from './category_detail_controller';
import css from './category_detail_page.module.css';

type DetailProps = { category: CategoryDetailController };

/** The page code under which a chat with a company is opened. */
const chatFromType = 407;

/** All that carries a label, under the labels and topics that are near to it. */
export const CategoryDetailPage = BasePage({
  name: 'CategoryDetailPage',
  // Starts as the name from the arguments and changes if the record brings another one.
  title: ({ labelName }) => labelName,
  binding: () => new CategoryDetailController(),
  backgroundColor: 'var(--ground)',
  // The share button waits for the record, because the link to share comes with it; search and the
  // title work before that.
  appBar: (category) => (
    <WrapperAppBar
      title={
        <WrapperTextButton
          text={category.labelName}
          icon={<WrapperImage name="icon/icon_arrow_down" size={16} color="var(--ink)" />}
          iconPosition="right"
          className={css.name}
          onPressed={category.onTitleTap}
        />
      }
      actions={
        <>
          <button type="button" className={css.action} aria-label="搜索" onClick={category.onSearchIconTap}>
            <WrapperImage name="search/search_icon" size={24} color="var(--ink)" />
          </button>
          {category.detail && (
            <button type="button" className={css.action} aria-label="分享" onClick={() => share(category)}>
              <WrapperImage name="icon/icon_share" size={20} color="var(--ink)" />
            </button>
          )}
        </>
      }
    />
  ),
  loading: () => (
    <div className={css.list}>
      <GridSkeleton />
    </div>
  ),
  // The wrapper gets the same notifier that `List` draws below. If they differed, the wrapper
  // would follow a list that isn't on screen. The tab bar is left out while no kind has a total
  // above 0.
  body: (category) => (
    <WrapperEasyRefresh
      list={category.isCompanies ? category.companyNotifier : category.itemNotifier}
      onRefresh={false}
    >
      <Header category={category} />
      {category.tabs.length > 0 && <Tabs category={category} />}
      <List category={category} />
    </WrapperEasyRefresh>
  ),
});

function share({ detail }: CategoryDetailController) {
  // Returns a handler and counts nothing yet: `tell('FB')` runs while the sheet is built, and the
  // event goes out only when the dialog calls what it got.
  const tell = (target: string) => () => FirebaseEventV2.categoryListElement(`分享_${target}`);
  showSheet(
    <ShareDialog
      model={{ type: 'other', link: detail?.shareUrl }}
      onFacebook={tell('FB')}
      onLine={tell('Line')}
      onCopyLink={tell('復製鏈接')}
    />,
    { radius: 10 },
  );
}

/**
 * Reads both arrays here, inside an observer, so that labels and topics can appear on their own
 * whenever their loaders finish, before or after the list.
 */
const Header = observer(({ category }: DetailProps) => (
  <>
    <Nearby title="相關主題" entries={category.relatedLabels} className={css.labels}>
      {(label) => (
        <button
          key={label.id}
          type="button"
          className={css.label}
          onClick={() => category.onSubjectItemTap(label)}
        >
          <FittingText text={label.name} />
        </button>
      )}
    </Nearby>
    <Nearby title="精選專題" entries={category.topics} className={css.topics}>
      {(topic) => (
        <button
          key={topic.id}
          type="button"
          className={css.topic}
          onClick={() => category.onThemeItemTap(topic)}
        >
          <WrapperCachedNetworkImage url={topic.image.url} background="var(--ink3)" />
          <span className={css.shade}>
            <span className={css.frame}>{topic.title}</span>
          </span>
        </button>
      )}
    </Nearby>
  </>
));

type NearbyProps<Entry> = {
  title: string;
  entries: readonly Entry[];
  className?: string;
  /**
   * Draws one entry. Its result must carry a key, since `Nearby` maps over the entries without
   * adding one.
   */
  children: (entry: Entry) => ReactNode;
};

/**
 * The comma after `Entry` tells the parser that this is a type parameter and not a JSX tag. An
 * empty array gives `false`, which React draws as nothing, so no title stands over an empty
 * section.
 */
const Nearby = <Entry,>({ title, entries, className, children }: NearbyProps<Entry>) =>
  entries.length > 0 && (
    <section>
      <h2 className={css.title}>{title}</h2>
      <div className={className}>{entries.map(children)}</div>
    </section>
  );

/**
 * `index` and `onTap` both count within the tabs shown here, the same filtered array that the
 * controller looks up.
 */
const Tabs = observer(({ category }: DetailProps) => (
  <div className={css.tabs}>
    <WrapperTabBar
      tabs={category.tabs.map(({ title }) => title)}
      index={category.selectedTabIndex}
      onTap={category.onTabItemTap}
      isScrollable
      labelPadding={30}
      labelWidth={80}
      labelStyle={{ size: 32 }}
      unselectedLabelStyle={{ size: 28 }}
      indicator={<RoundTabIndicator width={50} height={6} bottomOffset={16} />}
    />
  </div>
));

const List = observer(({ category }: DetailProps) => {
  // Goes by the tab and not by the notifier: articles, works and videos share one, so a switch
  // between them would not show there. As a hook, it has to be called before the choice between
  // the two lists.
  const list = useBeginning(category.selectedTabIndex);
  return (
    <div ref={list} className={css.list}>
      {category.isCompanies ? (
        <ListView
          list={category.companyNotifier}
          rowGap={u(16)}
          skeleton={<ListSkeleton />}
          className={css.companies}
          noticeClassName={css.notice}
        >
          {(company) => (
            <CompanyListItemWidget
              model={company}
              chatFromType={chatFromType}
              onTap={category.onListItemTap}
            />
          )}
        </ListView>
      ) : (
        <ListView
          list={category.itemNotifier}
          columns={2}
          gap={u(20)}
          skeleton={<GridSkeleton />}
          className={css.cards}
          noticeClassName={css.notice}
        >
          {(item, index) => <CategoryCard item={item} index={index} onTap={category.onListItemTap} />}
        </ListView>
      )}
    </div>
  );
});
