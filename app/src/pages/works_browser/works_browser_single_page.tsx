/*
 * Draws the full-screen pictures of one work, with dark screens that can be closed while it loads
 * or when it fails.
 */
import { BasePage } from '@atrio/toolkit';
import { DarkError, DarkLoading } from './dark_status';
import { WorksBrowserSingleController } from './works_browser_single_controller';
import { WorksPicturesView } from './works_pictures_view';

/** The pictures of one work, full screen. */
export const WorksBrowserSinglePage = BasePage({
  name: 'WorksBrowserSinglePage',
  backgroundColor: 'transparent',
  binding: () => new WorksBrowserSingleController(),
  loading: (browser) => <DarkLoading onClose={browser.onCloseIconTap} />,
  error: (browser) => <DarkError browser={browser} />,
  // The ! rests on the controller's show having set pictures by the time there is content.
  body: (browser) => (
    <WorksPicturesView
      pictures={browser.pictures!}
      onClose={browser.onCloseIconTap}
      onDragAway={() => browser.pop()}
    />
  ),
});
