import { useState } from 'react';
import type { Gallery } from '../../gallery/gallery';
import { FadingBar } from './fading_bar';
import { PictureBar } from './picture_bar';

const picture = 'center / cover url("/pictures/room/nordic/living/wood/4x3/1-1.webp")';
const ignore = () => {};

function Bars() {
  const [isShown, setShown] = useState(true);
  return (
    <button
      type="button"
      aria-label="圖片"
      style={{ width: '100%', height: '100%', background: picture }}
      onClick={() => setShown(!isShown)}
    >
      <FadingBar at="top" isShown={isShown}>
        <PictureBar title="3/12" onClose={ignore} onDownload={ignore} onShare={ignore} />
      </FadingBar>
    </button>
  );
}

export const gallery: Gallery = {
  title: 'Bars over pictures',
  demos: { 'PictureBar in a FadingBar (a tap on the picture hides it)': { height: 280, demo: Bars } },
};
