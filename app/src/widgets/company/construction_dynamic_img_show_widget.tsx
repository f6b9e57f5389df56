/*
 * Lays out a post's photos: nothing for none, one picture in its own proportions, or a grid for
 * several. Either way the hero prefix and the tap handler are passed on unchanged.
 */
import { clamp } from '@atrio/basics';
import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import type { DynamicImgsModel } from '../../models/dynamic_content_model';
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
  if (images.length > 1) return <PictureGrid images={urls} limit={6} opening={opening} />;
  // A ratio of 3 becomes 1.77 and one of 0.4 becomes 0.56. Only pictures that reach the upper
  // bound get the wider 525 units; one of 1.5 gets 375.
  const aspectRatio = clamp(images[0].aspectRatio, 0.56, 1.77);
  const width = `min(100%, ${u(aspectRatio < 1.77 ? 375 : 525)})`;
  return (
    <PictureButton images={urls} index={0} style={{ aspectRatio, width }} {...opening}>
      <WrapperCachedNetworkImage url={urls[0]} background="var(--line)" />
    </PictureButton>
  );
}
