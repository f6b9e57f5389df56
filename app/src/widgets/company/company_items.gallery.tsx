import { showBottomDialog } from '@atrio/widgets';
import type { Gallery } from '../../gallery/gallery';
import {
  CompanyCommentModel,
  CompanyConstructionModel,
  CompanyHonorModel,
  CompanyUnboxModel,
} from '../../models/company_details_model';
import { PhoneNumber } from '../../models/company_model';
import { WorkModel2 } from '../../models/work_model';
import { PhoneCallDialog } from '../dialogs';
import { AwardItem } from './award_item';
import { CommentItem } from './comment_item';
import { CompanyDynamicItem } from './company_dynamic_item';
import { UnboxItem } from './unbox_item';
import { WorkListItem } from './work_list_item';

const room = (view: number) => `/pictures/room/nordic/living/wood/4x3/1-${view}.webp`;
const rooms = [1, 2, 3, 4].map(room);
const nothing = () => {};

const work = new WorkModel2({
  name: '風會經過中島',
  style_cn: '北歐風',
  size_cn: '38坪',
  budget_cn: '310萬',
  region_cn: '台北市',
  is_represent: true,
  view_count: '8,214',
  cover_img: { url: room(1) },
});
const review = new CompanyCommentModel({
  comments:
    '圖面上的每一條線都做到了。工地每週五拍照，問什麼都有人回，連插座的高度都先在牆上畫給我們看。'.repeat(2),
  comments_author: '板橋王先生',
  publish_time: '2026-03-08',
  images: rooms,
});
const unboxing = {
  name: '開箱｜轉角遇見書',
  before_image_url: room(2),
  house_info: { type_cn: '老屋翻新', size_cn: '38坪' },
};
const site = {
  name: '四樓鄭宅',
  region_cn: '桃園市',
  size_cn: '32坪',
  progresses: [
    {
      content: '今天和屋主一起走位。',
      construction_stage_cn: '水電工程',
      created_at: '2026-03-08',
      images: rooms,
    },
  ],
};
const honors = ['暖屋設計大獎 金獎', '老屋再生獎'].map(
  (h_name, id) => new CompanyHonorModel({ id, h_name, is_important: id === 0 }),
);
const numbers = [
  new PhoneNumber({ id: 1, contact: '02-7700-0123,10037', tel_type: 'tel' }),
  new PhoneNumber({ id: 2, contact: '0900-000-123', tel_type: 'mobile' }),
];

export const gallery: Gallery = {
  title: 'Company items',
  demos: {
    WorkListItem: () => <WorkListItem work={work} onTap={nothing} />,
    CommentItem: () => <CommentItem review={review} />,
    'UnboxItem, with a wish and without': () => (
      <>
        <UnboxItem
          article={new CompanyUnboxModel({ ...unboxing, owner_require: '希望白天完全不用開燈。' })}
          onTap={nothing}
        />
        <UnboxItem
          article={
            new CompanyUnboxModel({ ...unboxing, first_sentence: '拿到鑰匙那天，我們在空屋裡坐了一下午。' })
          }
          onTap={nothing}
        />
      </>
    ),
    'CompanyDynamicItem, with news and without': () => (
      <>
        <CompanyDynamicItem site={new CompanyConstructionModel(site)} onCaseTap={nothing} onTap={nothing} />
        <CompanyDynamicItem
          site={new CompanyConstructionModel({ ...site, progresses: [] })}
          onCaseTap={nothing}
          onTap={nothing}
        />
      </>
    ),
    AwardItem: () => <AwardItem year="2026年" honors={honors} />,
    PhoneCallDialog: () => (
      <button
        type="button"
        style={{ padding: 16 }}
        onClick={() => showBottomDialog(<PhoneCallDialog numbers={numbers} isOpenPhone />)}
      >
        打開
      </button>
    ),
  },
};
