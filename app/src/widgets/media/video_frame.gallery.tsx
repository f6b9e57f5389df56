/*
 * Shows one embedded video, to try its controls in place and enlarged.
 */
import type { Gallery } from '../../gallery/gallery';
import { EmbeddedVideo } from './embedded_video';

export const gallery: Gallery = {
  title: 'Videos in a text',
  demos: { 'plays here and over the whole screen': () => <EmbeddedVideo videoId="M7lc1UVf-VE" /> },
};
