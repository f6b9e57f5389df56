/*
 * Draws the web frame that the controller owns and loads, with a back button of its own as no app
 * bar is given; loading and timing stay with the controller.
 */
import { BasePage } from '@atrio/toolkit';
import { WebView, WrapperImage } from '@atrio/widgets';
import { PanoramicDetailController } from './panoramic_detail_controller';
import css from './panoramic_detail_page.module.css';

/** A room to turn around in, over the whole screen. */
export const PanoramicDetailPage = BasePage({
  name: 'PanoramicDetailPage',
  binding: () => new PanoramicDetailController(),
  body: (page) => (
    <>
      <div className={css.view}>
        <WebView frame={page.frame} title="720˚環景" />
      </div>
      <button type="button" className={css.back} aria-label="返回" onClick={() => page.pop()}>
        <WrapperImage name="icon/icon_back_round" />
      </button>
    </>
  ),
});
