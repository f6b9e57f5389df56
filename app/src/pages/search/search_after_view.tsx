/*
 * Draws the results of a search from a SearchAfter and hands taps back to its handlers. The open
 * tab decides which list goes to the refresh wrapper and which body is drawn, and both follow
 * isCompanies, so they can't disagree. The guessed keywords stand above the tabs whichever is
 * open, while the sort and type buttons belong to the first tab alone.
 */
import { u } from '@atrio/toolkit';
import {
  FlowSkeleton,
  ImageTabIndicator,
  ListView,
  Tags,
  useScrollToTop,
  WrapperEasyRefresh,
  WrapperImage,
  WrapperTabBar,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { ItemCompany } from '../../widgets/cards/item_company';
import { FeedCard } from '../../widgets/feed/feed_card';
import { type ResultType, resultSorts, resultTabs, type SearchAfter, typeNames } from './search_after';
import css from './search_after_view.module.css';

type AfterProps = { after: SearchAfter };

/** Other keywords, and what was found in three tabs. */
export const SearchAfterView = observer(({ after }: AfterProps) => {
  // useScrollToTop is given the SearchAfter so that its scrollToTop can be filled in. Until then
  // load() calls a function that does nothing, and the view stays where it was scrolled.
  return (
    <WrapperEasyRefresh
      ref={useScrollToTop(after)}
      list={after.isCompanies ? after.companies : after.works}
      onRefresh={false}
      className={css.page}
    >
      <GuessedKeywords after={after} />
      <div className={css.tabs}>
        <WrapperTabBar
          tabs={resultTabs}
          index={after.classIndex}
          onTap={after.onClassTabBarTap}
          isScrollable
          labelStyle={{ size: 30 }}
          indicator={
            <ImageTabIndicator name="search/search_tab_indicator" width={60} height={16} bottomOffset={8} />
          }
        />
      </div>
      {after.classIndex === 0 && <SortAndType after={after} />}
      {after.isCompanies ? <Companies after={after} /> : <Works after={after} />}
    </WrapperEasyRefresh>
  );
});

const GuessedKeywords = observer(({ after }: AfterProps) => {
  // While others are loading the old keywords stay and just the icon turns. The false is made
  // undefined below because React would write data-turning="false", which a style that looks for
  // the attribute would still match.
  const { keywords, isChanging } = after.guesses;
  if (!keywords.length) return null;
  return (
    <section className={css.guesses}>
      <h2>
        猜你想搜
        <button type="button" className={css.change} onClick={after.onChangeSearchKeysTap}>
          <span data-turning={isChanging || undefined}>
            <WrapperImage name="search/search_keyword_refresh" size={u(28)} />
          </span>
          換一批
        </button>
      </h2>
      <Tags
        tags={keywords.map(({ word }) => word)}
        maxLines={2}
        onTap={(_, index) => after.onGuessSearchKeysTap(keywords[index])}
      />
    </section>
  );
});

/**
 * The order of the buttons. The second entry ends the picture's name and may differ from the type:
 * 'image' uses search_filter_img.
 */
const typeButtons: [type: ResultType, icon: string][] = [
  ['image', 'img'],
  ['article', 'article'],
  ['video', 'video'],
];

/**
 * Sorts are known by their index, and the question sends a sort only if it isn't 0, so the default
 * has to stay first in resultSorts. Types are known by name, and none of them may be pressed.
 */
const SortAndType = observer(({ after }: AfterProps) => (
  <div className={css.filters}>
    {resultSorts.map((name, index) => (
      <button
        key={name}
        type="button"
        className={css.sort}
        aria-pressed={index === after.sortIndex}
        onClick={() => after.onSortSelectTap(index)}
      >
        {name}
      </button>
    ))}
    <span className={css.space} />
    {typeButtons.map(([type, icon]) => (
      <button
        key={type}
        type="button"
        className={css.type}
        aria-label={typeNames[type]}
        aria-pressed={type === after.type}
        onClick={() => after.onTypeSelectTap(type)}
      >
        <WrapperImage
          name={`search/search_filter_${icon}`}
          size={u(40)}
          color={type === after.type ? 'var(--ink)' : undefined}
        />
      </button>
    ))}
  </div>
));

/**
 * Made once and shared by both lists, as nothing in it depends on the search.
 */
const skeleton = (
  <FlowSkeleton
    heights={[300, 500, 300, 500, 300, 500, 300]}
    unit={u}
    gap={u(10)}
    padding="0"
    color="#e9ebee"
  />
);

/**
 * For a company the child function gives false, which React draws as nothing; the item itself
 * stays in the list. A retry runs load(), which begins at the first page with the same keyword,
 * sort and type.
 */
const Works = ({ after }: AfterProps) => (
  <div className={css.results}>
    <ListView
      list={after.works}
      columns={2}
      gap={u(10)}
      skeleton={skeleton}
      onRetry={after.load}
      onAppear={after.onItemAppear}
      share={0.8}
      noticeClassName={css.notice}
    >
      {(model, index) =>
        // Companies have a tab of their own.
        model.type !== 'company' && (
          <FeedCard
            index={index}
            model={model}
            keyword={after.keyword}
            sourcePage="search"
            onTap={after.onItemTap}
            onSurveyTap={after.onSurveyItemTap}
            onKeywordTap={after.onKeywordItemTap}
          />
        )
      }
    </ListView>
  </div>
);

/**
 * No onAppear is passed here, since onItemAppear only reports surveys and keyword cards, which
 * come with the works.
 */
const Companies = ({ after }: AfterProps) => (
  <div className={css.results}>
    <ListView
      list={after.companies}
      rowGap={u(20)}
      skeleton={skeleton}
      onRetry={after.load}
      noticeClassName={css.notice}
    >
      {(company) => <ItemCompany model={company} onTap={after.onCompanyItemTap} />}
    </ListView>
  </div>
);
