/*
 * Draws the photos of a post in list order, each with a button that removes it from the shared
 * PostPhotos. As an observer it follows that list, so the numbers in the labels close up after a
 * removal: the third photo becomes the second. The add button calls onAdd and disappears when the
 * list is full, at nine photos.
 */
import { u } from '@atrio/toolkit';
import { DesignImageNetwork, WrapperImage } from '@atrio/widgets';
import { IconX } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import css from './more_image_select_widget.module.css';
import type { PostPhotos } from './post_photos';

type MoreImageSelectWidgetProps = { photos: PostPhotos; onAdd: () => void };

/** The photos of a post, and a place to add more while there is room. */
export const MoreImageSelectWidget = observer(({ photos, onAdd }: MoreImageSelectWidgetProps) => (
  <div className={css.photos}>
    {photos.list.map((photo, index) => (
      <div key={photo.name}>
        <DesignImageNetwork src={photo.preview} alt={`圖片${index + 1}`} background="var(--line)" />
        <button
          type="button"
          aria-label={`刪除圖片${index + 1}`}
          className={css.remove}
          onClick={() => photos.remove(photo)}
        >
          <IconX size={u(26)} />
        </button>
      </div>
    ))}
    {!photos.isFull && (
      <button type="button" aria-label="添加圖片" className={css.add} onClick={onAdd}>
        <WrapperImage name="collection_image_create" size={u(42)} />
      </button>
    )}
  </div>
));
