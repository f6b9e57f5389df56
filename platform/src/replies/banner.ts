/*
 * Sends a banner with its pictures in several shapes and the link it opens. The event travels
 * inside open_app_params, not beside it as in the cards, and color has content only when a
 * background color is set.
 */
import type { Banner } from '../world';
import { events } from './events';
import { jump } from './jump';

export function banner(item: Banner) {
  return {
    id: item.id,
    title: item.title,
    text: item.text,
    subtitle: item.subtitle ?? '',
    type: item.type,
    cover_img: item.wide,
    image: { url: item.wide },
    small_img_url: item.small,
    vertical_img_url: item.vertical,
    video: item.video,
    color: item.backgroundColor && {
      background_color: item.backgroundColor,
      style_color: item.styleColors ?? [],
    },
    open_app_params: { ...jump(item.link), event: events(100, 'banner', item.id, item.link) },
  };
}
