import { heroTag } from '@atrio/basics';
import { layers, u } from '@atrio/toolkit';
import { useState } from 'react';
import { ImageBrowser } from './image_browser';
import { WrapperCachedNetworkImage } from './network_image';

const shapes = ['3x4', '4x3', '16x9', '2x3'];
const rooms = shapes.map((shape, i) => `/pictures/room/japanese/living/wood/${shape}/${i}-1.svg`);

function Pictures() {
  const [said, setSaid] = useState('');
  const open = (index: number) => {
    const layer = layers.show(
      () => (
        <ImageBrowser
          images={[...rooms, '/missing.jpg']}
          index={index}
          onPageChanged={(page) => setSaid(`page ${page}`)}
          onTap={() => setSaid('tap')}
          onLongPress={() => setSaid('long press')}
          onClose={() => layer.close()}
        />
      ),
      { kind: 'dialog', transition: 'fade', barrierColor: 'transparent' },
    );
  };
  return (
    <div style={{ display: 'flex', gap: u(20), padding: u(32) }}>
      {rooms.map((url, index) => (
        <button
          key={url}
          type="button"
          style={{ width: u(150) }}
          data-hero={heroTag(url)}
          onClick={() => open(index)}
        >
          <WrapperCachedNetworkImage url={url} aspectRatio={1} />
        </button>
      ))}
      <output>{said}</output>
    </div>
  );
}

export const gallery = {
  title: 'ImageBrowser',
  demos: { 'tap a picture; then swipe, pinch, tap twice, drag it away': Pictures },
};
