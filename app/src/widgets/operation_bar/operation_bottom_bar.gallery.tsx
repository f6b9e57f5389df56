import type { Gallery } from '../../gallery/gallery';
import { OperationBottomBar } from './operation_bottom_bar';

const records = [
  { isFavor: false, isCollect: false, commentCount: 0, favorCount: -1, collectCount: 8 },
  { isFavor: true, isCollect: true, commentCount: 12, favorCount: 2898, collectCount: 1204 },
];
const ignore = () => {};

export const gallery: Gallery = {
  title: 'Operation bar',
  demos: {
    'untouched; liked and kept, its like refused': () =>
      records.map((record) => (
        <OperationBottomBar
          key={record.commentCount}
          record={record}
          onCommentBoxTap={ignore}
          onCommentIconTap={ignore}
          onFavorIconTap={() => new Promise((refuse) => setTimeout(refuse, 1500))}
          onCollectIconTap={ignore}
          onShareIconTap={ignore}
        />
      )),
  },
};
