/*
 * Builds sample data and uses it to demonstrate the widgets for works, panoramas, videos and
 * topics. The records are written with the snake_case keys of raw JSON and go through the model
 * constructors, so the demos exercise the parsing too; only the WorksItem tile is given as ready
 * props. The models are created once, when the module loads, and keep their state between demos.
 */
import { u } from '@atrio/toolkit';
import { Waterfall } from '@atrio/widgets';
import type { Gallery } from '../../gallery/gallery';
import { ThemeModel } from '../../models/theme_model';
import { VideoModel } from '../../models/video_model';
import { OldWorkModel, WorkModel } from '../../models/work_model';
import { ThemeListItemWidget } from './theme_list_item_widget';
import { VideoListItemWidget } from './video_list_item_widget';
import { WaterfallFlowSkeleton } from './waterfall_flow_skeleton';
import { WorkListItemWidget, WorkListItemWidget2 } from './work_list_item_widget';
import { WorksItem, WorksItemSkeleton } from './works_item';

const room = (path: string) => `/pictures/room/${path}.svg`;
/**
 * The ratio is written by hand and has to agree with the size in the path: 4x3 goes with 1.33, 3x4
 * with 0.75.
 */
const cover = (path: string, aspect_ratio: number) => ({ url: room(path), aspect_ratio });
const company = { name: '沐嶼室內設計', logo: '/pictures/logo/1.svg' };
const honor = (h_name: string) => ({ h_name });

/**
 * The fullest record, with a level, two honors and a company logo. The others spread it and
 * override what they vary.
 */
const work = {
  name: '先畫好窗邊，再畫其他房間',
  style_cn: '日式風',
  size_cn: '28坪',
  region_cn: '台北市',
  view_count: '64658',
  ad_level: 'vip',
  honors: [honor('最佳收納獎'), honor('木作工藝獎')],
  cover_img: cover('japanese/living/wood/4x3/12-0', 1.33),
  company,
};
/**
 * Between them these reach the branches of the card: two honors give the general award label, one
 * gives its own name, an empty list gives none. The last record has just a name and a cover, so it
 * depends on what WorkModel puts in place of absent keys.
 */
const works = [
  work,
  {
    ...work,
    name: '長廊',
    ad_level: 'base',
    honors: [honor('最佳收納獎')],
    cover_img: cover('mixed/dining/pink/3x4/3-1', 0.75),
  },
  {
    ...work,
    ad_level: 'plus',
    honors: [],
    company: { name: '雲朵' },
    cover_img: cover('french/bedroom/beige/1x1/8-2', 1),
  },
  { name: '沒有公司也沒有人看過', cover_img: cover('muji/study/white/2x3/5-5', 0.67) },
].map((json) => new WorkModel(json));
/**
 * A full record beside one without style or region, whose company is an empty object.
 */
const panoramas = [
  {
    title: '轉一圈，看看三代人的客廳',
    style: '現代風',
    region: '台中市',
    view_count: '812',
    image: cover('modern/living/blue/4x3/44-0', 1.33),
    company,
  },
  {
    title: '720° 小宅',
    view_count: '9',
    image: cover('industrial/living/black/3x4/50-0', 0.75),
    company: {},
  },
].map((json) => new OldWorkModel(json));
/**
 * The second video has neither image nor company, and its counts include zeros.
 */
const videos = [
  {
    title: '設計師自己挑的五個細節｜每天都像週末',
    watch_count: '48021',
    favor_count: '880',
    collect_count: '36',
    image: cover('modern/study/black/16x9/161-20', 1.78),
    company,
  },
  { title: '三分鐘學會看平面圖', watch_count: '9', favor_count: '0', collect_count: '0' },
].map((json) => new VideoModel(json));
const pictures = [
  'muji/living/wood/3x4/54-0',
  'mixed/kitchen/yellow/4x3/58-6',
  'luxury/living/black/3x2/42-0',
  'mixed/living/pink/2x3/40-0',
];
/**
 * The number of articles is a field of its own: it says 6 although four pictures are listed.
 */
const theme = new ThemeModel({
  title: '不到二十坪的好日子',
  intro:
    '小房子逼我們想清楚什麼最重要。八個家，八種取捨，每一個都住得很大，也都住得很開心，看完你會想重新整理自己的房間。',
  articles: 6,
  view_count: '90219',
  favor_count: '1925',
  collect_count: '4656',
  items: pictures.map((path) => ({ image_url: room(path) })),
});

/**
 * Leaves isSelected out, so the plain tile carries no mark at all; the ticked demo adds it.
 */
const tile = { cover: room(pictures[0]!), title: '長廊', label: '日式風｜28坪', onTap: () => {} };

const ground = { padding: u(24), background: '#f6f6f6' };
/**
 * Passed instead of leaving onTap out, because the list widgets draw their tap area only when they
 * are given a handler.
 */
const ignore = () => {};

export const gallery: Gallery = {
  title: 'Works, videos and topics',
  demos: {
    WorkListItemWidget: () => (
      <div style={ground}>
        <Waterfall items={works} gap={u(24)}>
          {(model, index) => (
            <WorkListItemWidget index={index} model={model} onTap={ignore} onCompanyTap={ignore} />
          )}
        </Waterfall>
      </div>
    ),
    WorkListItemWidget2: () => (
      <div style={ground}>
        <Waterfall items={panoramas} gap={u(24)}>
          {(model, index) => (
            <WorkListItemWidget2 index={index} model={model} onTap={ignore} onCompanyTap={ignore} />
          )}
        </Waterfall>
      </div>
    ),
    'WorksItem: plain, ticked, and while it loads': () => (
      <div style={{ ...ground, display: 'grid', gridTemplateColumns: '1fr 1fr', gap: u(24) }}>
        <WorksItem {...tile} />
        <WorksItem {...tile} isSelected />
        <WorksItemSkeleton />
      </div>
    ),
    VideoListItemWidget: () =>
      videos.map((model, index) => (
        <VideoListItemWidget key={index} model={model} onTap={ignore} onCompanyTap={ignore} />
      )),
    ThemeListItemWidget: () => <ThemeListItemWidget model={theme} onTap={ignore} />,
    WaterfallFlowSkeleton: () => <WaterfallFlowSkeleton gap={u(24)} padding={`${u(24)} ${u(32)}`} />,
  },
};
