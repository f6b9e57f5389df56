import { showBottomDialog } from '@atrio/widgets';
import type { Gallery } from '../../gallery/gallery';
import {
  CompanyCommentModel,
  CompanyConstructionModel,
  CompanyHonorModel,
  CompanyUnboxModel,
} from '../../models/company_details_model';
import { PhoneNumber } from '../../models/company_model';
import { DynamicContentModel } from '../../models/dynamic_content_model';
import { UnboxDataItemModel } from '../../models/unbox_data_item_model';
import { VideoModel } from '../../models/video_model';
import { WorkModel2 } from '../../models/work_model';
import { PhoneCallDialog } from '../dialogs';
import { AwardItem } from './award_item';
import { CommentItem } from './comment_item';
import { CompanyDynamicItem } from './company_dynamic_item';
import { ConstructionDynamicItemWidget, type DynamicPageType } from './construction_dynamic_item_widget';
import { ConstructionSkeleton, TimelineSkeleton } from './construction_skeleton';
import { UnboxItem } from './unbox_item';
import { UnboxListItem } from './unbox_list_item';
import { WorkListItem, WorkVideoItem } from './work_list_item';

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
const post = (count: number) =>
  new DynamicContentModel({
    case: site,
    content: site.progresses[0].content.repeat(20),
    construction_stage_cn: '水電工程',
    publish_time: '2026-03-08',
    images: Array.from({ length: count }, (_, id) => ({ id, url: rooms[id % 4], aspect_ratio: 3 })),
    service: { name: '沐嶼室內設計' },
  });
const places: DynamicPageType[] = ['tab', 'company_detail_list', 'me_detail'];
const article = new UnboxDataItemModel({
  author: '板橋王先生',
  publish_time: '2026-03-08',
  title: '開箱｜轉角遇見書',
  abstract: '希望白天完全不用開燈。',
  images: [...rooms, ...rooms],
  collect_count: 12,
  work: { style_cn: '北歐風', size_cn: '38坪' },
});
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
    WorkVideoItem: () => (
      <WorkVideoItem
        video={new VideoModel({ title: '走進我們做的家', watch_count: '8,214', image: { url: room(2) } })}
        onTap={nothing}
      />
    ),
    UnboxListItem: () => <UnboxListItem article={article} onTap={nothing} />,
    ...Object.fromEntries(
      places.map((place, index) => [
        `ConstructionDynamicItemWidget, ${place}`,
        () => <ConstructionDynamicItemWidget post={post(index * 4 + 1)} pageType={place} onTap={nothing} />,
      ]),
    ),
    'ConstructionSkeleton, TimelineSkeleton': () => (
      <>
        <ConstructionSkeleton hasCompanies />
        <TimelineSkeleton />
      </>
    ),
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
