/*
 * Shows a card with the number of unsent photos, one reason for the failure, a preview of each
 * file and two buttons, which call photos.drop and the caller's onRetry. Previews are drawn from
 * the local files, through object URLs.
 */
import { WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import type { BoardPhotos } from './board_photos';
import css from './waiting_photos.module.css';

type WaitingPhotosProps = { photos: BoardPhotos; onRetry: () => void };

/** The photos that could not be sent, and why; they can be sent again or given up. */
export const WaitingPhotos = observer(({ photos, onRetry }: WaitingPhotosProps) => {
  const { waiting } = photos;
  // One reason stands for the whole card: the first that is found in list order.
  const problem = waiting.find((photo) => photo.problem)?.problem;
  return (
    <section className={css.card} aria-label="未上傳的照片">
      <p>
        {waiting.length}張照片未上傳
        {problem && <small>{problem}</small>}
      </p>
      <div className={css.photos}>
        {waiting.map(({ file }, index) => (
          <Preview key={index} file={file} />
        ))}
      </div>
      <div className={css.actions}>
        <button type="button" onClick={photos.drop}>
          放棄
        </button>
        <button type="button" className="brand" onClick={onRetry}>
          重試
        </button>
      </div>
    </section>
  );
});

function Preview({ file }: { file: File }) {
  const [url] = useState(() => URL.createObjectURL(file));
  const [isBroken, setBroken] = useState(false);
  // Frees the object URL on unmount; the browser would otherwise hold on to the file as long as
  // the document lives.
  useEffect(() => () => URL.revokeObjectURL(url), [url]);
  // Takes over once the browser has failed to draw the file as an image.
  if (isBroken) return <WrapperImage name="placeholder/placeholder_image" fit="contain" alt={file.name} />;
  return <img src={url} alt={file.name} onError={() => setBroken(true)} />;
}
