/*
 * Shows the guide's pictures in a pager and passes swipes and taps to the `GuideController`.
 * `pageIndex` goes into the pager and comes back through `onPageChange`, so both agree on the
 * page. Until the last page only the skip button leaves the guide; there it disappears and a tap
 * on the picture takes its place.
 */
import { BasePage } from '@atrio/toolkit';
import { SnapPager } from '@atrio/widgets';
import { GuideController, images } from './guide_controller';
import css from './guide_page.module.css';

/** Four pictures that say what the app is for; shown once. */
export const GuidePage = BasePage({
  name: 'GuidePage',
  title: () => '歡迎',
  binding: () => new GuideController(),
  body: (guide) => (
    <>
      <SnapPager index={guide.pageIndex} onPageChange={guide.onPageChange}>
        {images.map(({ name, text }) => (
          <button key={name} type="button" className={css.page} onClick={guide.onStartClick}>
            <img src={`/assets/images/guide/${name}.svg`} alt={text} />
          </button>
        ))}
      </SnapPager>
      {!guide.isLastPage && (
        <button type="button" className={css.skip} onClick={guide.onJumpClick}>
          跳過
        </button>
      )}
    </>
  ),
});
