/*
 * Shows the picture browser and the cropper in three demos, gathered in the exported `gallery`.
 * The first opens the browser in a layer from small pictures and prints what its callbacks report.
 * The second puts one browser per work into a vertical pager, with the work and the picture held
 * outside both. The third fetches a picture, has it cropped and shows the result on the button
 * that started it.
 */
import { heroTag } from '@atrio/basics';
import { layers, u } from '@atrio/toolkit';
import { useState } from 'react';
import { SnapPager } from '../tabs';
import { ImageBrowser } from './image_browser';
import { WrapperCachedNetworkImage } from './network_image';
import { cropPicture } from './picture_cropper';

const shapes = ['3x4', '4x3', '16x9', '2x3'];
/**
 * The place in `shapes` is part of the address, as in `16x9/2-1.svg`, so another order asks for
 * other files.
 */
const rooms = shapes.map((shape, i) => `/pictures/room/japanese/living/wood/${shape}/${i}-1.svg`);

function Pictures() {
  const [said, setSaid] = useState('');
  const open = (index: number) => {
    // `onClose` may use `layer` because it runs only after `show` has returned. The barrier is
    // clear since the browser brings a background of its own. The missing picture comes last, so
    // that the others keep the index of their button, and shows what a failed load looks like.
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
  // Each button carries the tag that the browser works out from the same address; by it the large
  // picture finds the small one to grow out of and shrink back into.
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

const looks = ['nordic', 'japanese', 'modern'];
const spaces = ['living', 'dining', 'kitchen', 'bedroom'];
const roomsOf = (look: string) =>
  spaces.map((space, i) => `/pictures/room/${look}/${space}/wood/4x3/${i}-1.svg`);

/** Up and down to the next work, sideways to its next picture; a button jumps, and the end can be pulled. */
function Works() {
  const [work, setWork] = useState(0);
  // One number serves all the works: the one in view takes it as its index, the others stand at 0.
  // It counts from 0, so the button's 3 is the fourth picture, which every work has.
  const [picture, setPicture] = useState(0);
  const [pulled, setPulled] = useState('');
  return (
    <div style={{ height: u(600) }}>
      <SnapPager
        axis="y"
        index={work}
        onPageChange={setWork}
        reach={1}
        onPull={(distance) => setPulled(`${Math.round(distance)} px beyond the end`)}
      >
        {looks.map((look, i) => (
          <ImageBrowser
            key={look}
            images={roomsOf(look)}
            index={i === work ? picture : 0}
            onPageChanged={setPicture}
          >
            <p style={{ position: 'absolute', bottom: 0, padding: u(32), color: '#fff' }}>
              {look} {i === work && picture + 1}/{spaces.length} {pulled}{' '}
              <button type="button" onClick={() => setPicture(3)}>
                → 4
              </button>
            </p>
          </ImageBrowser>
        ))}
      </SnapPager>
    </div>
  );
}

function Cropper() {
  const [square, setSquare] = useState('');
  const crop = async () => {
    const result = await cropPicture(await (await fetch(rooms[1]!)).blob());
    // Without a result the button keeps the picture it had. A blob has no address of its own, so
    // it is given one that an image can load.
    if (result) setSquare(URL.createObjectURL(result));
  };
  return (
    <button type="button" style={{ width: u(300), padding: u(32) }} onClick={crop}>
      <WrapperCachedNetworkImage url={square} aspectRatio={1} />
    </button>
  );
}

export const gallery = {
  title: 'ImageBrowser',
  demos: {
    'tap a picture; then swipe, pinch, tap twice, drag it away': Pictures,
    'works below each other, each with its pictures': Works,
    'cut a square out of a picture': Cropper,
  },
};
