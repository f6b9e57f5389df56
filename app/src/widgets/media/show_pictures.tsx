import { layers } from '@atrio/toolkit';
import { ImageBrowser } from '@atrio/widgets';

/**
 * Shows pictures over the page, one at a time; a tap or a drag closes them. The small versions on the page
 * carry `heroTagPrefix` + `heroTag(url)` as `data-hero`: the picture grows out of its own.
 */
export function showPictures(images: readonly string[], index = 0, heroTagPrefix = ''): void {
  const layer = layers.show(
    () => (
      <ImageBrowser
        images={images}
        index={index}
        heroTagPrefix={heroTagPrefix}
        onTap={() => layer.close()}
        onClose={() => layer.close()}
      />
    ),
    { kind: 'dialog', transition: 'fade', barrierColor: 'transparent' },
  );
}
