/*
 * Lays a running player over the whole screen in a layer of its own and gives control back to the
 * caller once that layer has closed. The player is only borrowed: nothing here creates or disposes
 * it.
 */
import { screenOrientation } from '@atrio/plugins';
import { layers } from '@atrio/toolkit';
import { type VideoPlayer, VideoPlayWidgetIntact } from '@atrio/widgets';
import { appJump } from '../../actions/app_jump_manager';
import type { AppJumpModel } from '../../models/app_jump_model';

type VideoAbout = { title: string; description: string; appJumpModel: AppJumpModel };

/** Shows a page's own running video over the whole screen; settles when the user has come back. */
export async function showFullScreenVideo(model: VideoAbout, player: VideoPlayer): Promise<void> {
  const { title, description, appJumpModel } = model;
  // Both parts are needed: a page type of 1 with an empty id still gives no detail tap.
  const leadsSomewhere = appJumpModel.page_type !== 0 && appJumpModel.page_id !== '';
  const layer = layers.show(
    () => (
      <VideoPlayWidgetIntact
        player={player}
        title={title}
        description={description}
        onBack={() => layer.close()}
        onDetailTap={leadsSomewhere ? () => appJump(appJumpModel) : undefined}
      />
    ),
    { name: 'VideoPlayWidgetIntact' },
  );
  await layer.closed;
  // Has to wait for the layer to close, so that the page below stands upright again however the
  // film was watched.
  screenOrientation.keepPortrait();
}
