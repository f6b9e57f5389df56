/*
 * Shows the filter tags as toggle buttons in a bar. The filters own the selection; a tap reports
 * the tag to them, and the observer renders again with the new ticks.
 */
import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { CompanyListFilters } from './company_list_filters';
import css from './company_tags.module.css';

/** What companies can be good at, to tick. */
export const CompanyTags = observer(({ filters }: { filters: CompanyListFilters }) => (
  <div className={css.tags}>
    {filters.tags.map((tag) => {
      const isSelected = filters.selectedTagIds.includes(tag.id);
      return (
        <button
          key={tag.id}
          type="button"
          className={css.tag}
          aria-pressed={isSelected}
          onClick={({ currentTarget }) => {
            // Only a tag being ticked is brought to the middle; taking one off leaves the bar
            // where it is.
            if (!isSelected) centre(currentTarget);
            filters.onTagSelected(tag);
          }}
        >
          {tag.name}
          {isSelected && (
            <i className={css.check}>
              <WrapperImage name="ranking/ranking_correct" size={u(20)} color="#fff" />
            </i>
          )}
        </button>
      );
    })}
  </div>
));

function centre(tag: HTMLElement): void {
  // The tag has to be a direct child of the scrolling bar. For a tag 80 wide at 300 in a bar 360
  // wide that starts at 0, the target is 300 - 0 - 140 = 160. Near the start the result is
  // negative, and the browser stops at 0.
  const bar = tag.parentElement!;
  bar.scrollTo({
    left: tag.offsetLeft - bar.offsetLeft - (bar.clientWidth - tag.offsetWidth) / 2,
    behavior: 'smooth',
  });
}
