/*
 * Shows the directory of an article as a page of its own: the titles of its sections, and under
 * each the pictures belonging to it. A tap on either closes the page with the anchor as its
 * result, and moving to that place is left to whoever opened it.
 */
import { BaseController, BasePage, u } from '@atrio/toolkit';
import { CloseButton, DesignImageNetwork, NavBar, WrapperImage } from '@atrio/widgets';
import { FirebaseEvent } from '../../statistics/firebase_event';
import type { DirectorySection } from './article_html';
import css from './unbox_dir_page.module.css';

class UnboxDirController extends BaseController<'UnboxDirPage'> {
  /**
   * Whoever opens the page must pass unboxing_dir in this shape; the cast checks nothing when the
   * app runs.
   */
  readonly dirs = this.args.unboxing_dir as DirectorySection[];

  /** Closes the directory and tells the article where to go. */
  choose(anchor: string, dv_from: '標題' | '圖片'): void {
    // dv_from tells whether a title or a picture was tapped, which the anchor alone wouldn't show
    // in the statistics.
    FirebaseEvent.add('MLY_NR_DJ', { parameters: { dv_from } });
    this.pop(anchor);
  }
}

/** What an article about a home shows, to go there at once. */
export const UnboxDirPage = BasePage({
  name: 'UnboxDirPage',
  backgroundColor: '#fff',
  binding: () => new UnboxDirController(),
  appBar: () => (
    <NavBar
      title="目錄"
      automaticallyImplyLeading={false}
      actions={<CloseButton className={css.close} size={u(40)} />}
    />
  ),
  // Anchors serve as keys too, so they must differ between the sections, and between the pictures
  // of one section. A section without pictures is just its title.
  body: (directory) => (
    <div className={css.list}>
      {directory.dirs.map(({ name, anchor, images }) => (
        <section key={anchor}>
          <button type="button" className={css.title} onClick={() => directory.choose(anchor, '標題')}>
            <span>{name}</span>
            <WrapperImage name="icon/icon_arrow_right" size={u(30)} color="#b6b6b6" />
          </button>
          {images.length > 0 && (
            <div className={css.images}>
              {images.map((image) => (
                <button
                  key={image.anchor}
                  type="button"
                  aria-label={name}
                  onClick={() => directory.choose(image.anchor, '圖片')}
                >
                  <DesignImageNetwork src={image.src} background="#e6e6e6" />
                </button>
              ))}
            </div>
          )}
        </section>
      ))}
    </div>
  ),
});
