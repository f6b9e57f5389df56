import { useState } from 'react';
import { ImageBrowser } from './image_browser';

const shapes = ['3x4', '4x3', '16x9', '2x3'];
const rooms = shapes.map((shape, i) => `/pictures/room/japanese/living/wood/${shape}/${i}-1.svg`);

function Browser() {
  const [said, setSaid] = useState('');
  return (
    <>
      <ImageBrowser
        images={[...rooms, '/missing.jpg']}
        index={1}
        onPageChanged={(index) => setSaid(`page ${index}`)}
        onTap={() => setSaid('tap')}
        onLongPress={() => setSaid('long press')}
        onClose={() => setSaid('close')}
      />
      <output style={{ position: 'absolute', color: '#fff' }}>{said}</output>
    </>
  );
}

export const gallery = {
  title: 'ImageBrowser',
  demos: { 'swipe, pinch, tap twice, drag down': { height: 640, demo: Browser } },
};
