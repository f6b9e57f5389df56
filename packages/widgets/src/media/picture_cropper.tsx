/*
 * Shows a picked picture on a full-screen page and answers with the piece cut from it. The image
 * element is made and decoded before the page opens, then handed to the component, which places it
 * and lets `CropGestures` work on it. Closing the layer carries the result back.
 */
import { layers, PageTitle, useLayer } from '@atrio/toolkit';
import { useEffect, useRef } from 'react';
import { CropGestures } from './crop_gestures';
import css from './picture_cropper.module.css';

/**
 * Lets the person choose a square of a picture, over the whole screen. Nothing is answered when they change their
 * mind; what is no picture is refused.
 */
export async function cropPicture(file: Blob): Promise<Blob | undefined> {
  const picture = new Image();
  picture.src = URL.createObjectURL(file);
  try {
    // Rejects for a blob that can't be decoded, so no page opens and the caller gets the error.
    await picture.decode();
    const page = layers.show<Blob>(() => <PictureCropper picture={picture} />, { transition: 'bottom' });
    // Without `await` here, the address would be revoked while the page is still open.
    return await page.closed;
  } finally {
    URL.revokeObjectURL(picture.src);
  }
}

function PictureCropper({ picture }: { picture: HTMLImageElement }) {
  const layer = useLayer();
  const area = useRef<HTMLDivElement>(null);
  const gestures = useRef<CropGestures>(null);
  useEffect(() => {
    // React doesn't render this element; it goes before the frame in the document.
    area.current!.prepend(picture);
    gestures.current = new CropGestures(area.current!, picture);
    return () => gestures.current!.dispose();
  }, [picture]);

  return (
    <div className={css.page}>
      <header className={css.bar}>
        <button type="button" onClick={() => layer?.close()}>
          取消
        </button>
        <PageTitle>編輯</PageTitle>
        <button
          type="button"
          className="brand"
          onClick={async () => layer?.close(await gestures.current!.cut())}
        >
          完成
        </button>
      </header>
      <div ref={area} className={css.area}>
        <i className={css.frame} />
      </div>
    </div>
  );
}
