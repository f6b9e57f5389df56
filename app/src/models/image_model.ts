import { double, from, Model, text } from '@atrio/network';

/** A picture of the platform. */
export class ImageModel extends Model({
  id: text,
  url: text,
  /** Width by height. */
  aspectRatio: from('aspect_ratio', double.or(1)),
}) {}
