import { BaseController, BasePage } from '@atrio/toolkit';
import { VideoController, VideoPlayWidgetSimple } from '@atrio/widgets';
import css from './test_video_play_page.module.css';

declare global {
  interface ImportMetaEnv {
    /** A video file or an HLS stream for the testers' video page. */
    readonly VITE_TEST_VIDEO?: string;
  }
}

class TestVideoPlayController extends BaseController {
  readonly video = new VideoController(import.meta.env.VITE_TEST_VIDEO || '/_stand_in/home_tour.mp4');

  override onClose(): void {
    this.video.dispose();
  }
}

/** A video at the top of a list that scrolls. */
export const TestVideoPlayPage = BasePage({
  name: 'TestVideoPlayPage',
  binding: () => new TestVideoPlayController(),
  body: ({ video }) => (
    <div className={css.list}>
      <div className={css.box}>
        <VideoPlayWidgetSimple controller={video} />
      </div>
    </div>
  ),
});
