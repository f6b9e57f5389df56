/*
 * Shapes a photo for replies, with width divided by height.
 */
import type { Photo } from '../world';

/**
 * 1000 by 750 gives 1.3333.
 */
export const ratio = ({ width, height }: Photo) => Number((width / height).toFixed(4));

export const image = (photo: Photo) => ({ id: `${photo.id}`, url: photo.url, aspect_ratio: ratio(photo) });
