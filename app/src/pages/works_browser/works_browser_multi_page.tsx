/*
 * Connects a vertical pager with the controller that holds the works. The controller's index
 * places the pager, and where the pager comes to rest is reported back, which may load more works
 * and so change both the list and the index.
 */
import { BasePage, u } from '@atrio/toolkit';
import { SnapPager, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { DarkError, DarkLoading } from './dark_status';
import { WorksBrowserMultiController } from './works_browser_multi_controller';
import css from './works_browser_multi_page.module.css';
import { WorksPicturesView } from './works_pictures_view';

/** Works full screen: up and down to the next one, sideways through its pictures. */
export const WorksBrowserMultiPage = BasePage({
  name: 'WorksBrowserMultiPage',
  backgroundColor: '#000',
  binding: () => new WorksBrowserMultiController(),
  loading: (browser) => <DarkLoading onClose={browser.onCloseIconTap} />,
  error: (browser) => <DarkError browser={browser} />,
  // Sections are keyed by the work's id because works are also added in front: one that moves from
  // index 2 to 12 keeps its section and the state in it.
  body: (browser) => (
    <>
      <SnapPager
        axis="y"
        index={browser.index}
        onRest={browser.onPageChanged}
        onPull={browser.onPull}
        reach={1}
      >
        {browser.works.map((pictures, index) => (
          <section key={pictures.work.id} aria-label={pictures.work.name}>
            <WorksPicturesView
              pictures={pictures}
              isAside={index !== browser.index}
              onClose={browser.onCloseIconTap}
            />
          </section>
        ))}
      </SnapPager>
      <Mask browser={browser} />
    </>
  ),
});

/**
 * Reads showMask itself, as an observer of its own. A tap and the controller's timer both end in
 * onMaskTap, whichever comes first.
 */
const Mask = observer(({ browser }: { browser: WorksBrowserMultiController }) =>
  browser.showMask ? (
    <button type="button" className={css.mask} onClick={browser.onMaskTap}>
      <WrapperImage name="mask/work_detail_slide_mask" isMoving size={u(160)} />
      上下滑動切換更多作品
    </button>
  ) : null,
);
