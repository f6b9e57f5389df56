/*
 * Demos of a construction post in each place it can stand, and of the dialog for calling a
 * company. The posts are made from JSON when a demo is drawn, so their expanded state isn't shared
 * between drawings.
 */
import { showSheet } from '@atrio/widgets';
import type { Gallery } from '../../gallery/gallery';
import { PhoneNumber } from '../../models/company_model';
import { DynamicContentModel } from '../../models/dynamic_content_model';
import { PhoneCallDialog } from '../dialogs';
import { ConstructionDynamicItemWidget, type DynamicPageType } from './construction_dynamic_item_widget';

/**
 * Goes round four pictures: ids 0 to 3 give 1 to 4, and id 4 starts again at 1.
 */
const room = (id: number) => `/pictures/room/nordic/living/wood/4x3/1-${(id % 4) + 1}.webp`;
const nothing = () => {};

const post = (count: number) =>
  new DynamicContentModel({
    case: { name: '四樓鄭宅', region_cn: '桃園市', size_cn: '32坪' },
    content: '今天和屋主一起走位。'.repeat(20),
    construction_stage_cn: '水電工程',
    publish_time: '2026-03-08',
    images: Array.from({ length: count }, (_, id) => ({ id, url: room(id), aspect_ratio: 3 })),
    service: { name: '沐嶼室內設計' },
  });
/**
 * The position in this list also sets the number of photos, index * 4 + 1: one alone, then five,
 * then nine, which is more than the grid's limit of six.
 */
const places: DynamicPageType[] = ['tab', 'company_detail_list', 'me_detail'];
const numbers = [
  new PhoneNumber({ id: 1, contact: '02-7700-0123,10037', tel_type: 'tel' }),
  new PhoneNumber({ id: 2, contact: '0900-000-123', tel_type: 'mobile' }),
];

export const gallery: Gallery = {
  title: 'Company items',
  demos: {
    ...Object.fromEntries(
      places.map((place, index) => [
        `ConstructionDynamicItemWidget, ${place}`,
        () => <ConstructionDynamicItemWidget post={post(index * 4 + 1)} pageType={place} onTap={nothing} />,
      ]),
    ),
    // The dialog belongs in a sheet, so the demo shows a button that opens it.
    PhoneCallDialog: () => (
      <button
        type="button"
        style={{ padding: 16 }}
        onClick={() => showSheet(<PhoneCallDialog numbers={numbers} isOpenPhone />)}
      >
        打開
      </button>
    ),
  },
};
