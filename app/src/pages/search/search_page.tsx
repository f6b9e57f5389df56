/*
 * Lays out the search page: the field in the app bar and, below it, either what is offered
 * beforehand or the results, as `hasSearched` decides. One `SearchController` serves all parts,
 * and its `before`, `during` and `after` each feed a view of their own. The suggestions are a
 * sibling of that choice, not a part of it, so they can appear in both states. Typing, submitting
 * and clearing all go to the controller, and the field shows the `inputText` that it holds.
 */
import { BasePage, hideKeyboard, u } from '@atrio/toolkit';
import { WrapperAppBar, WrapperImage, WrapperTextField } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { besideField } from '../../widgets/form_input';
import { SearchAfterView } from './search_after_view';
import { SearchBeforeView } from './search_before_view';
import { SearchController } from './search_controller';
import { SearchDuringView } from './search_during_view';
import css from './search_page.module.css';

type SearchProps = { search: SearchController };

/** The app's one search: what is offered, then what is found; suggestions lie over both while one types. */
export const SearchPage = BasePage({
  name: 'SearchPage',
  title: () => '搜索',
  binding: () => new SearchController(),
  backgroundColor: '#fff',
  appBar: (search) => (
    <WrapperAppBar
      className={css.appBar}
      automaticallyImplyLeading={false}
      title={<SearchBox search={search} />}
      actions={
        <button type="button" className={css.cancel} onClick={() => search.pop()}>
          取消
        </button>
      }
    />
  ),
  // Pointer events bubble, so a touch on anything in the body, a suggestion included, puts the
  // keyboard away.
  body: (search) => (
    <div className={css.body} onPointerDown={hideKeyboard}>
      {search.hasSearched ? (
        <SearchAfterView after={search.after} />
      ) : (
        <SearchBeforeView before={search.before} />
      )}
      <SearchDuringView during={search.during} />
    </div>
  ),
});

/**
 * Composition events bubble up from the input to this element. Through them the controller learns
 * when an input method is still putting characters together, during which the text isn't final.
 */
const SearchBox = observer(({ search }: SearchProps) => (
  <search
    className={css.box}
    onCompositionStart={search.onCompositionStart}
    onCompositionEnd={search.onCompositionEnd}
  >
    <button type="button" className={css.icon} tabIndex={-1} aria-hidden onClick={search.onSearchIconTap}>
      <WrapperImage name="search/search_icon" size={u(36)} />
    </button>
    <WrapperTextField
      className={css.field}
      value={search.inputText}
      placeholder={search.hintText}
      aria-label="搜索"
      enterKeyHint="search"
      autoComplete="off"
      onChanged={search.onSearchBoxChanged}
      onSubmitted={() => {
        // Enter leaves the focus in the field, so without this the keyboard would stay over the
        // results.
        hideKeyboard();
        search.onSearchBoxSubmitted();
      }}
    />
    {search.inputText && (
      <button
        type="button"
        className={css.icon}
        aria-label="清除"
        {...besideField(search.onSearchValueCleared)}
      >
        <WrapperImage name="search/search_close" size={u(32)} />
      </button>
    )}
  </search>
));
