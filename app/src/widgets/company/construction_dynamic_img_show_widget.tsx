import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import type { DynamicImgsModel } from '../../models/dynamic_content_model';
import css from './construction_dynamic_img_show_widget.module.css';
import { PictureButton, PictureGrid } from './picture_grid';

type ConstructionDynamicImgShowWidgetProps = {
  images: readonly DynamicImgsModel[];
  heroTagPrefix: string;
  onTap?: () => void;
};

/** The photos of a post; one that is alone keeps its shape, if that isn't extreme. */
export function ConstructionDynamicImgShowWidget({
  images,
  ...opening
}: ConstructionDynamicImgShowWidgetProps) {
  if (!images.length) return null;
  const urls = images.map(({ imageUrl }) => imageUrl);
  const aspectRatio = Math.max(0.56, Math.min(images[0].aspectRatio, 1.77));
  return (
    <div className={css.pictures}>
      {images.length > 1 ? (
        <PictureGrid images={urls} limit={6} opening={opening} />
      ) : (
        <PictureButton
          images={urls}
          index={0}
          className={css.only}
          style={{ aspectRatio, width: u(aspectRatio < 1.77 ? 375 : 525) }}
          {...opening}
        >
          <WrapperCachedNetworkImage url={urls[0]} background="var(--line)" />
        </PictureButton>
      )}
    </div>
  );
}
