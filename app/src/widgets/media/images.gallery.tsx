/*
 * Shows the picture widgets side by side: network pictures that load or fail, placeholders, and
 * the app's own pictures in several sizes and a tint.
 */
import { CM } from '@atrio/basics';
import { u } from '@atrio/toolkit';
import { DesignImageNetwork, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import type { Gallery } from '../../gallery/gallery';
import { initMedia } from './init_media';

// Runs when the module loads, so the app's placeholder is set before a demo is drawn.
initMedia();

/**
 * The address that is meant to load; `/missing.jpg` and the empty one stand for the failing cases.
 * In the first demo the addresses are also the keys, so they must differ.
 */
const room = '/pictures/room/nordic/living/wood/1x1/1-1.svg';
const row = { display: 'flex', gap: u(20), padding: u(32), background: '#fff' };

export const gallery: Gallery = {
  title: 'Images',
  demos: {
    'network: there, missing, no address': () => (
      <div style={row}>
        {[room, '/missing.jpg', ''].map((url) => (
          <WrapperCachedNetworkImage key={url} url={url} aspectRatio={1} />
        ))}
      </div>
    ),
    'its own placeholder colour, also when it is missing': () => (
      <div style={row}>
        <DesignImageNetwork src={room} aspectRatio={1} />
        <DesignImageNetwork src="/missing.jpg" aspectRatio={1} />
        <DesignImageNetwork
          src="/missing.jpg"
          aspectRatio={1}
          placeholder={<div style={{ height: '100%', background: CM.randomWithIndex(3) }} />}
        />
      </div>
    ),
    'own pictures, one of them tinted': () => (
      <div style={row}>
        <WrapperImage name="icon/icon_share" size={48} width={100} />
        <WrapperImage name="icon/icon_share" size={u(64)} color="#25c489" />
        <WrapperImage name="home/home_background" width={u(300)} height={u(100)} />
      </div>
    ),
  },
};
