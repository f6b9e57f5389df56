/*
 * Builds what visitors browse besides single homes: themes, collections of works, the label tree,
 * push messages and fixed word lists. The makers take articles, works and videos that already
 * exist and refer to them by id, link or cover, so those have to be made first. Labels and word
 * lists need only the option lists and other constants. Several ids here are relied on elsewhere
 * by position, so the order of the lists matters as much as their content.
 */
import { day, hour } from '../core/durations';
import { bannerPath, roomPath } from '../pictures/picture_paths';
import type { SeededRandom } from '../pictures/seeded_random';
import { guideSubjects } from './article_words';
import { to } from './links';
import { selectedLabelKeys } from './make_companies';
import { colors, kinds, rooms, spaces, styles } from './option_lists';
import type {
  Aggregation,
  Article,
  Label,
  Link,
  Photo,
  Push,
  Theme,
  ThemeLink,
  Video,
  Work,
  World,
} from './world_types';

const themeWords: [title: string, intro: string, label: string][] = [
  ['不到二十坪的好日子', '小房子逼我們想清楚什麼最重要。每個家有自己的取捨，也都住得很大。', '小坪數'],
  ['老房子，新生活', '磨石子、鐵窗花與檜木門片。留下來的不是舊，是時間。', '老屋翻新'],
  ['給貓一片天空', '跳台不是家具，是城市。看看這些屋主怎麼和毛孩子平分一個家。', '寵物宅'],
  ['會煮飯的家最香', '從一字型到大中島，廚房的溫度就是家的溫度。', '廚房'],
  ['在家上班的第三年', '一張桌子、一扇門、一個好背景。把工作放進家裡，也把它關在門後。', '書房'],
  ['白色的一百種樣子', '暖白、冷白、米白、灰白。同樣是白牆，住起來完全不同。', '色彩'],
  ['玄關決定心情', '回家的前三十秒，值得好好設計。', '玄關'],
  ['爸媽搬來一起住', '三代同堂不是擠在一起，而是各自舒服地靠近。', '全齡宅'],
  ['一百萬以內的漂亮', '預算有限，想像力沒有。編輯精選真實報價案例。', '預算'],
  ['浴室是最小的旅館', '泡一個澡，就像出門旅行。從一坪到三坪，都有辦法。', '衛浴'],
  ['木頭的溫柔', '橡木的直、胡桃的沉、檜木的香。這些家都有木頭味。', '材質'],
  ['留一面牆給書', '書架可以是隔間、是樓梯，也可以是一整個家的風景。', '收納'],
  ['夏天不想開冷氣', '通風、遮陽、植物。在亞熱帶，涼快是可以設計的。', '採光'],
  ['陽台的另一種可能', '種菜、喝咖啡、看雨。兩坪的戶外，一整天的自由。', '陽台'],
  ['孩子的祕密基地', '樓梯下、床架上、窗簾後。給他們一個大人進不去的地方。', '親子宅'],
];
const themeEndings = ['', '：屋主真心話'];

/**
 * One object shared by every theme that shows it, so changing it through one theme would change it
 * in all of them.
 */
const quotationLink: ThemeLink = {
  id: 900_001,
  title: '照著做要花多少？先估個價',
  intro: '選坪數、屋況和風格，三個步驟就有數字，不留電話也能看。',
  cover: bannerPath('quote', '16x9').url,
  url: '/decorationfrom?type=before_quoted_price_topic_detail',
};

const aggregationTitles = [
  '本週最多人收藏的家',
  '剛完工！新鮮開箱',
  '想偷走的客廳',
  '奶油色控集合',
  '三房兩廳這樣排',
  '老屋翻新前後對照',
  '一個人住剛剛好',
  '有中島的廚房',
];

export function makeThemes(random: SeededRandom, articles: Article[], works: Work[], now: number): Theme[] {
  // Each entry of `themeWords` is used twice, once per ending. The 15 entries give 30 themes, and
  // index 15 takes up the first title again with the second ending. A third ending would need a
  // larger factor here.
  return Array.from({ length: themeWords.length * 2 }, (_, index): Theme => {
    const [title, intro, label] = themeWords[index % themeWords.length];
    // The two groups below share these out by even and odd place, so no place is used twice: five
    // articles become three and two.
    const chosen = random.some(articles, random.int(5, 9));
    const photos: Photo[] = random.some(works, 3).map((work) => work.cover);
    const groupNames = random.some(
      ['先看這幾間', '設計師怎麼想', '照著做就對了', '編輯私藏', '屋主後來怎麼說'],
      2,
    );
    // Group ids are built from the theme id, so theme 3 has groups 30 and 31. The quotation link
    // appears only in the second group of every fourth theme, starting with theme 1. Themes are
    // dated five days apart, the first one `now`, so the list is already newest first.
    return {
      id: index + 1,
      title: title + themeEndings[Math.floor(index / themeWords.length)],
      intro,
      mode: (['large', 'small', 'company'] as const)[index % 3],
      label,
      cover: {
        id: 450_000 + index,
        ...roomPath({
          style: styles[index % styles.length].picture,
          space: spaces[index % 5].picture,
          color: colors[(index * 3) % colors.length].picture,
          shape: '16x9',
          home: 9500 + index,
          view: 1,
        }),
      },
      photos,
      groups: groupNames.map((name, group) => ({
        id: (index + 1) * 10 + group,
        name,
        mode: (['large', 'small', 'company'] as const)[index % 3],
        articleIds: chosen.filter((_article, place) => place % 2 === group).map((article) => article.id),
        links: group === 1 && index % 4 === 0 ? [quotationLink] : [],
      })),
      viewCount: random.int(900, 160_000),
      collectCount: random.int(4, 5200),
      favorCount: random.int(9, 4100),
      facebookShares: random.int(0, 800),
      lineShares: random.int(0, 1400),
      publishedAt: now - index * 5 * day,
    };
  });
}

export const makeAggregations = (random: SeededRandom, works: Work[]): Aggregation[] =>
  aggregationTitles.map((title, index) => ({
    id: index + 1,
    title,
    workIds: random.some(works, random.int(14, 36)).map((work) => work.id),
  }));

export function makeLabels(): Label[] {
  const groups: [string, string[]][] = [
    ['學裝修', guideSubjects.map((subject) => subject.name)],
    ['看風格', styles.map((style) => style.name)],
    ['找空間', spaces.map((space) => space.name)],
    ['選格局', rooms.map((room) => room.name)],
    ['依屋況', kinds.map((kind) => kind.name)],
    [
      '熱門主題',
      ['小坪數', '寵物宅', '奶油風', '中島廚房', '臥榻', '拱門', '書牆', '無電視客廳', '更衣室', '陽台花園'],
    ],
  ];
  // Child ids run on through all groups, while the groups themselves count from 900. The guide
  // subjects must stay first: `makeGuides` looks for subject `index + 1` in an article's
  // `labelIds`, which matches only while the subjects hold the ids from 1 up. Inserting a child
  // shifts all ids after it, including those meant by `recommendedLabelIds`.
  let next = 1;
  // `isHighlight` is worked out after `next++`, so it sees the following number: the child with id
  // 1 tests 2 and is highlighted, then ids 8, 15 and so on.
  return groups.map(([name, children], index) => ({
    id: 900 + index,
    name,
    isHighlight: false,
    children: children.map((child) => ({
      id: next++,
      name: child,
      isHighlight: next % 7 === 2,
      children: [],
    })),
  }));
}

export function makePushes(articles: Article[], works: Work[], videos: Video[], now: number): Push[] {
  // All rows are built at once, so this needs at least 13 works, four articles and one video; with
  // fewer, reading a missing entry throws.
  const rows: [string, string, string, string, Link][] = [
    ['專題', '#C98B5E', '小宅不小：不到二十坪的好日子', works[4].cover.url, to.theme(1)],
    ['開箱', '#7E9B86', articles[0].title, articles[0].cover.url, to.article(articles[0].id)],
    ['影音', '#6C86A3', videos[0].title, videos[0].cover.url, to.video(videos[0])],
    ['攻略', '#B79A52', articles[3].title, articles[3].cover.url, to.article(articles[3].id)],
    ['作品', '#A0705F', `大家都在收藏：${works[7].name}`, works[7].cover.url, to.work(works[7].id)],
    ['活動', '#8C7BA6', '完工屋開放參觀，這週六見', works[12].cover.url, to.search('活動')],
  ];
  return Array.from({ length: 18 }, (_, index) => {
    const [type, iconColor, title, cover, link] = rows[index % rows.length];
    // Steps of 17 spread the picks over the list. With 60 works, index 6 gives 102 % 60 = 42 and
    // index 7 gives 59.
    const work = works[(index * 17) % works.length];
    // The six written rows come first and the other twelve are suggestions of works. All are 20
    // hours apart, so the last was sent 15 days ago.
    return index < rows.length
      ? { id: index + 1, type, iconColor, title, cover, link, sentAt: now - (index + 1) * 20 * hour }
      : {
          id: index + 1,
          type: '作品',
          iconColor: '#A0705F',
          title: `為你挑的家：${work.name}`,
          cover: work.cover.url,
          link: to.work(work.id),
          sentAt: now - (index + 1) * 20 * hour,
        };
  });
}

/**
 * Evaluated once, when the module loads. The tabs look up spaces and styles by name, so renaming
 * one of those in the option lists without changing it here throws on import. `selectedLabels`
 * pairs its values with `selectedLabelKeys` by position, so both must keep the same order. The ids
 * of `dealStatuses` come from position too, and `makeConsultations` writes '1' to '6' directly:
 * putting a new status anywhere but at the end would change what existing requests say.
 */
export const discoveryWords: Pick<
  World,
  'hotKeywords' | 'homeTabs' | 'selectedLabels' | 'chatPhrases' | 'dealStatuses' | 'recommendedLabelIds'
> = {
  hotKeywords: [
    '奶油風客廳',
    '小坪數收納',
    '中島廚房',
    '老屋翻新預算',
    '日式玄關',
    '無電視牆',
    '寵物友善',
    '浴室乾濕分離',
    '書房隔間',
    '西曬怎麼辦',
  ],
  homeTabs: [
    { name: '推薦', type: 'recommend', sourceId: '' },
    ...['客廳', '廚房', '臥室'].map((name) => ({
      name,
      type: 'space',
      sourceId: String(spaces.find((space) => space.name === name)!.id),
    })),
    ...['北歐風', '無印風', '現代風'].map((name) => ({
      name,
      type: 'style',
      sourceId: String(styles.find((style) => style.name === name)!.id),
    })),
    { name: '老屋翻新', type: 'kind', sourceId: '3' },
    { name: '小坪數', type: 'keyword', sourceId: '' },
  ],
  selectedLabels: ['回覆快速', '小宅專家', '老屋達人', '親子友善', '得獎團隊', '報價透明'].map(
    (value, index) => ({ label: selectedLabelKeys[index], value }),
  ),
  chatPhrases: [
    { keyword: '費用', sentence: '你好，請問設計費和工程費大概怎麼計算？' },
    { keyword: '丈量', sentence: '想約時間到府丈量，週末可以嗎？' },
    { keyword: '工期', sentence: '從簽約到入住，一般需要多久？' },
    { keyword: '風格', sentence: '我喜歡你們的作品，可以做類似的風格嗎？' },
    { keyword: '局部', sentence: '請問有接局部裝修嗎？' },
  ],
  dealStatuses: ['未處理', '已聯絡', '已約丈量', '已提案', '已簽約', '暫不考慮'].map((name, index) => ({
    id: String(index + 1),
    name,
  })),
  recommendedLabelIds: [1, 3, 12, 14, 22],
};
