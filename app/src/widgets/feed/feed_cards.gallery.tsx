/*
 * Shows the feed cards as three pages draw them, from sample entries in the platform's JSON form,
 * beside a feed that is really loaded and the loading placeholders. The samples go through
 * `ItemWorkModel` just as loaded entries do, so the demos also exercise the reading of the JSON.
 * `Feed` draws a fixed list, while `PlatformFeed` loads pages and lets a refused entry go.
 */
import { toList } from '@atrio/network';
import { PagedLoader, u } from '@atrio/toolkit';
import { Waterfall, WrapperEasyRefresh } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import type { Gallery } from '../../gallery/gallery';
import { ItemWorkModel } from '../../models/item_work_model';
import { jsonClient } from '../../network';
import { FeedCard } from './feed_card';
import { ItemsSkeleton } from './items_skeleton';

/**
 * The ratio is width to height and should agree with the picture's path: "3x4" goes with 0.75,
 * "4x3" with 1.33.
 */
const room = (path: string, aspect_ratio: number) => ({ url: `/pictures/room/${path}.svg`, aspect_ratio });
const company = { name: '沐嶼室內設計', logo_url: '/pictures/logo/1.svg' };
/**
 * Too long for a narrow card, and without a logo, to show how the company line copes with both.
 */
const longName = { name: '島嶼午後聯合室內裝修設計工程股份有限公司' };

/**
 * The base of the other works below, which spread it and override what they are meant to show.
 */
const work = {
  type: 'work',
  name: '檜木門片重新上工',
  size_cn: '32坪',
  pattern_cn: '3房2廳2衛',
  room_cn: '3房',
  budget_cn: '260萬',
  style_cn: '現代風',
  region_cn: '台北市',
  section_cn: '文山區',
  collect_count: '863',
  cover_img: room('modern/living/wood/3x4/1-0', 0.75),
  company,
};
/**
 * The base of the other articles. The three kinds used here are those that `ItemArticle` has a
 * look for.
 */
const article = {
  type: 'article',
  name: '收納做滿以前，先想想你有幾雙鞋',
  article_type: '攻略',
  collect_count: '1204',
  cover_img: room('muji/entrance/wood/3x4/7-2', 0.75),
  company: { name: 'Atrio 編輯部', logo_url: '/pictures/logo/41.svg' },
};

/**
 * The order matters: the find-style demo takes the first five, so the video, the survey and the
 * keywords don't appear there. Two names contain "貓", which the search demo passes as its keyword.
 * The work named "長廊" has most of its facts empty and a count of "0".
 */
const feed = [
  work,
  article,
  {
    ...work,
    name: '貓比較喜歡新家',
    company: longName,
    cover_img: room('nordic/living/green/4x3/9-0', 1.33),
  },
  { type: 'image', cover_img: room('japanese/bedroom/wood/4x5/12-3', 0.8) },
  {
    type: 'company',
    name: '白鷺設計事務所',
    logo_url: '/pictures/logo/15.svg',
    background_url: '/pictures/room/french/dining/pink/3x2/5015-0.svg',
    style_cn: ['法式風', '輕奢風', '混搭風'],
    region_cn: '新北市',
    section_cn: '淡水區',
    collect_count: '218',
  },
  {
    type: 'video',
    name: '一鏡到底：給三隻貓的十五坪小宅',
    cover_img: room('mixed/living/yellow/16x9/161-20', 1.78),
  },
  {
    ...work,
    name: '長廊',
    section_cn: '',
    size_cn: '',
    pattern_cn: '',
    budget_cn: '',
    style_cn: '',
    collect_count: '0',
  },
  { type: 'survey', title: '今天推薦的家，您喜歡嗎？' },
  {
    ...article,
    article_type: '開箱',
    name: '開箱｜老屋的第二個春天',
    cover_img: room('industrial/kitchen/red/3x4/20-3', 0.75),
  },
  {
    ...article,
    article_type: '案例',
    name: '一張長桌，三代人',
    company,
    cover_img: room('chinese/dining/wood/2x3/31-2', 0.67),
  },
  {
    type: 'recommend_keyword',
    words: ['奶油風客廳', '小坪數收納', '寵物友善的沙發與地板怎麼挑'].map((word) => ({ word })),
  },
];

/** As the platform sends it, a page at a time. */
function PlatformFeed() {
  // Made in a state initializer, so one loader with its pages lasts through all redraws. Inside
  // this component the name hides the sample list above.
  const [feed] = useState(
    () =>
      new PagedLoader(
        (page) => jsonClient.get('v1/tabs/new_search', { params: { type: 'recommend', page } }),
        ({ data }) => toList(data).map((json) => new ItemWorkModel(json)),
      ),
  );
  // Loads the first page once the component is mounted. `void` drops the promise, since React
  // takes what an effect returns for a cleanup function.
  useEffect(() => void feed.refresh(), [feed]);
  return (
    <WrapperEasyRefresh list={feed}>
      <Waterfall items={feed.items}>
        {(model, index) => (
          <FeedCard
            model={model}
            index={index}
            sourcePage="home"
            onTap={() => {}}
            onNotInterest={(refused) => {
              // Compares by identity, which works because the card hands back the same model it
              // was given. The new list redraws the feed, as the component is wrapped in
              // `observer` where it is listed below.
              feed.items = feed.items.filter((item) => item !== refused);
            }}
          />
        )}
      </Waterfall>
    </WrapperEasyRefresh>
  );
}

/**
 * `sourcePage` has two uses: it picks the sample list and tells the cards which page they stand
 * on.
 */
function Feed({ sourcePage, keyword }: { sourcePage: keyof typeof feeds; keyword?: string }) {
  return (
    <div style={{ padding: u(8), background: '#f2f4f7' }}>
      <Waterfall items={feeds[sourcePage]}>
        {(model, index) => (
          <FeedCard model={model} index={index} sourcePage={sourcePage} keyword={keyword} onTap={() => {}} />
        )}
      </Waterfall>
    </div>
  );
}

/**
 * Each call builds new models, so the pages share none and a change to one page's entry doesn't
 * show on another.
 */
const read = () => feed.map((json) => new ItemWorkModel(json));
const feeds = { home: read(), find_style: read().slice(0, 5), search: read() };
/**
 * Wrapped in objects, each carrying the index that its placeholder is drawn with.
 */
const skeletons = [0, 1, 2, 3, 4, 5].map((index) => ({ index }));

export const gallery: Gallery = {
  title: 'Feed cards',
  demos: {
    'home page': () => <Feed sourcePage="home" />,
    'find-style page': () => <Feed sourcePage="find_style" />,
    'search results for "貓"': () => <Feed sourcePage="search" keyword="貓" />,
    "the platform's feed": { height: 640, demo: observer(PlatformFeed) },
    // Laid out by the same `Waterfall`, padding and background as the sample feeds, so the two can
    // be compared.
    ItemsSkeleton: () => (
      <div style={{ padding: u(8), background: '#f2f4f7' }}>
        <Waterfall items={skeletons}>{({ index }) => <ItemsSkeleton index={index} />}</Waterfall>
      </div>
    ),
  },
};
