// The pictures of all works, by what they show.

import { get } from '../core/endpoint';
import { find } from '../core/find';
import { pageOf } from '../core/paging';
import { choiceTest } from '../core/work_filter';
import { pictureCard, pictureDetail } from '../replies/work_detail';

export const workPictureEndpoints = [
  get('hyperf/images', (call) => {
    const { world, fields } = call;
    // The three tests are made once, before the loop, and a picture has to pass them all.
    const fitsStyle = choiceTest(fields, 'filter_style');
    const fitsSpace = choiceTest(fields, 'filter_space');
    const fitsColor = choiceTest(fields, 'filter_color');
    // Ordered by the remainder of the id by 20, then by the id: 1, 2, 21, 22 become 1, 21, 2, 22.
    // As only ids decide, the order stays the same from page to page.
    const pictures = world.pictures
      .filter((item) => fitsStyle(item.styleId) && fitsSpace(item.spaceId) && fitsColor(item.colorId))
      // Neighbours come from different homes.
      .toSorted((one, other) => (one.id % 20) - (other.id % 20) || one.id - other.id);
    return pageOf(call, pictures, (picture) => pictureDetail(call, picture), 20);
  }),

  get('api/capture/:id/info', (call) => {
    const id = call.id('id');
    return pictureCard(call, find(call.world.pictures, id));
  }),
];
