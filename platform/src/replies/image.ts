import type { Photo } from '../world';

export const ratio = ({ width, height }: Photo) => Number((width / height).toFixed(4));

export const image = (photo: Photo) => ({ id: `${photo.id}`, url: photo.url, aspect_ratio: ratio(photo) });

/** The picture as a card needs it: 600 pixels wide. */
export const forCard = ({ url }: Photo) => `${url}!w600`;
