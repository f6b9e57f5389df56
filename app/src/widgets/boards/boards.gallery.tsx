/*
 * Shows the board picker in a sheet for the gallery, once with three boards and once with none,
 * each opened by a tap on a button.
 */
import { showSheet } from '@atrio/widgets';
import type { Gallery } from '../../gallery/gallery';
import { InspirationSetItem } from '../../models/inspiration_set_item';
import { InspirationSelectController } from './inspiration_select_controller';
import { InspirationSelectDialog } from './inspiration_select_dialog';

/**
 * `more` is spread last and so replaces the defaults: board 3 passes an empty `latest_images` and
 * has no picture.
 */
const board = (id: number, name: string, more?: object) =>
  new InspirationSetItem({
    id,
    name,
    latest_images: [{ url: `/pictures/room/nordic/living/wood/1x1/${id}-1.svg` }],
    ...more,
  });

const boards = [
  board(1, '我們的新家'),
  board(2, '木頭味的客廳，還有所有捨不得放手的沙發和燈', { is_collect: true }),
  board(3, '還空著', { latest_images: [] }),
];

/**
 * A new controller is made at each tap, while the board objects are shared between openings.
 */
const open = (list: InspirationSetItem[]) => () => (
  <button
    type="button"
    style={{ padding: 16 }}
    onClick={() =>
      showSheet(<InspirationSelectDialog controller={new InspirationSelectController(list, [])} />, {
        radius: 20,
        backgroundColor: 'var(--ground)',
      })
    }
  >
    打開
  </button>
);

export const gallery: Gallery = {
  title: 'Boards',
  demos: { 'pick a board': open(boards), 'no board yet': open([]) },
};
