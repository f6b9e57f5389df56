import { layers } from '@atrio/toolkit';
import { ImageBrowser } from '@atrio/widgets';
import { useState } from 'react';
import { savePicture } from '../../actions/save_picture';
import css from './show_image_browser.module.css';

type Shown = {
  images: readonly string[];
  /** The picture to begin with. */
  index: number;
  /** What stands before the addresses in the `data-hero` of the small pictures on the page. */
  heroTagPrefix?: string;
};

/** Shows pictures over the whole screen, to look at one after the other and to save them; settles when it closes. */
export async function showImageBrowser(shown: Shown): Promise<void> {
  const layer = layers.show(() => <Browser {...shown} onClose={() => layer.close()} />, {
    name: 'ImageBrowser',
    transition: 'fade',
    isOpaque: false,
  });
  await layer.closed;
}

function Browser({ images, index, heroTagPrefix, onClose }: Shown & { onClose: () => void }) {
  const [current, setCurrent] = useState(Math.max(0, index));
  return (
    <ImageBrowser
      images={images}
      index={index}
      heroTagPrefix={heroTagPrefix}
      keepsBackground
      maxSideways={30}
      returnDuration={50}
      onPageChanged={setCurrent}
      onTap={onClose}
      onClose={onClose}
    >
      <div className={css.bar}>
        <button type="button" onClick={onClose}>
          關閉
        </button>
        <span>
          {current + 1} / {images.length}
        </span>
        <button type="button" onClick={() => savePicture(images[current])}>
          下載
        </button>
      </div>
    </ImageBrowser>
  );
}
