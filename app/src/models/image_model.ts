import { imageAspectRatio } from '@atrio/basics';
import { double, type Field, from, Model, text } from '@atrio/network';

/** Width by height as a waterfall shows a picture, which for extreme ones is not their own. */
export const waterfallRatio: Field<number> = {
  read: (value, readers) => imageAspectRatio(readers.double(value)),
};

/** A picture of the platform. */
export class ImageModel extends Model({
  id: text,
  url: text,
  /** Width by height. */
  aspectRatio: from('aspect_ratio', double.or(1)),
}) {}
