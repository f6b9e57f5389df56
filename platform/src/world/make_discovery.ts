import { bannerPath, forCard, roomPath, type Shape } from '../pictures/picture_paths';
import type { SeededRandom } from '../pictures/seeded_random';
import { guideSubjects } from './article_words';
import { selectedLabelKeys } from './make_companies';
import { colors, kinds, rooms, spaces, styles } from './option_lists';
import type {
  Aggregation,
  Article,
  Banner,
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

const hour = 3_600_000;
const day = 24 * hour;

export const to = {
  work: (id: number): Link => ({ pageType: 201, pageId: String(id) }),
  video: (video: Video): Link => ({ pageType: 204, pageId: String(video.id), videoId: video.youtubeId }),
  company: (id: number): Link => ({ pageType: 301, pageId: String(id) }),
  theme: (id: number): Link => ({ pageType: 403, pageId: String(id) }),
  article: (id: number): Link => ({
    pageType: 405,
    pageId: String(id),
    url: `/article/${id}?page_type=405&page_id=${id}`,
  }),
  aggregation: (id: number): Link => ({ pageType: 700, pageId: String(id) }),
  page: (url: string): Link => ({ pageType: 800, url }),
  search: (keyword: string): Link => ({ pageType: 1000, keyword }),
};

const themeWords: [title: string, intro: string, label: string][] = [
  ['不到二十坪的好日子', '小房子逼我們想清楚什麼最重要。八個家，八種取捨，每一個都住得很大。', '小坪數'],
  ['老房子，新生活', '磨石子、鐵窗花與檜木門片。留下來的不是舊，是時間。', '老屋翻新'],
  ['給貓一片天空', '跳台不是家具，是城市。看看這些屋主怎麼和毛孩子平分一個家。', '寵物宅'],
  ['會煮飯的家最香', '從一字型到大中島，廚房的溫度就是家的溫度。', '廚房'],
  ['在家上班的第三年', '一張桌子、一扇門、一個好背景。把工作放進家裡，也把它關在門後。', '書房'],
  ['白色的一百種樣子', '暖白、冷白、米白、灰白。同樣是白牆，住起來完全不同。', '色彩'],
  ['玄關決定心情', '回家的前三十秒，值得好好設計。', '玄關'],
  ['爸媽搬來一起住', '三代同堂不是擠在一起，而是各自舒服地靠近。', '全齡宅'],
  ['一百萬以內的漂亮', '預算有限，想像力沒有。編輯精選真實報價案例。', '預算'],
  ['浴室是最小的旅館', '泡一個澡，就像出門旅行。從一坪到三坪，都有辦法。', '衛浴'],
  ['木頭的溫柔', '橡木的直、胡桃的沉、檜木的香。十個有木頭味的家。', '材質'],
  ['留一面牆給書', '書架可以是隔間、是樓梯，也可以是一整個家的風景。', '收納'],
  ['夏天不想開冷氣', '通風、遮陽、植物。在亞熱帶，涼快是可以設計的。', '採光'],
  ['陽台的另一種可能', '種菜、喝咖啡、看雨。兩坪的戶外，一整天的自由。', '陽台'],
  ['孩子的祕密基地', '樓梯下、床架上、窗簾後。給他們一個大人進不去的地方。', '親子宅'],
];
const themeEndings = ['', '：屋主真心話'];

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
  return Array.from({ length: themeWords.length * 2 }, (_, index): Theme => {
    const [title, intro, label] = themeWords[index % themeWords.length];
    const chosen = random.some(articles, random.int(5, 9));
    const photos: Photo[] = random.some(works, 3).map((work) => work.cover);
    const groupNames = random.some(
      ['先看這幾間', '設計師怎麼想', '照著做就對了', '編輯私藏', '屋主後來怎麼說'],
      2,
    );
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

export function makeBanners(videos: Video[]): Record<string, Banner[]> {
  let id = 0;
  const banner = (
    name: string,
    title: string,
    text: string,
    link: Link,
    more: Partial<Banner> = {},
  ): Banner => ({
    id: ++id,
    title,
    text,
    type: 'banner',
    wide: bannerPath(name, '2x1').url,
    small: bannerPath(name, '3x1').url,
    vertical: forCard(bannerPath(name, '3x4')),
    link,
    ...more,
  });
  /** Stands among cards, which are less wide. */
  const card = (name: string, title: string, text: string, link: Link) =>
    banner(name, title, text, link, { wide: forCard(bannerPath(name, '4x3')) });
  const quote = (source: string) => to.page(`/decorationfrom?type=${source}`);
  const adSlot = (name: string, title: string, text: string, link: Link, shape: Shape = '3x1') => [
    banner(name, title, text, link, { type: 'ad_banner', wide: bannerPath(name, shape).url }),
  ];

  return {
    app_top_banner: [
      banner('welcome', '把喜歡的家，變成你的家', '三百個真實案例', { pageType: 200 }),
      banner('small_home', '小宅不小', '二十坪以下的好點子', to.theme(1)),
      banner('film', videos[0].title, '影音開箱', to.video(videos[0]), {
        video: { url: `https://www.youtube.com/watch?v=${videos[0].youtubeId}`, from: 'link' },
      }),
    ],
    mobile_boot_ad: [
      banner('splash', '今天也想早點回家', '', to.theme(4), { wide: bannerPath('splash', '2x3').url }),
    ],
    ad_banner_boot: [],
    ad_banner_focus: [
      banner('designer', '三分鐘找到設計師', '免費', { pageType: 300 }),
      banner('old_home', '老房子，新生活', '本週專題', to.theme(2)),
    ],
    mobile_focus_ad: [banner('kitchen', '會煮飯的家最香', '廚房專題', to.theme(4))],
    mobile_index_aggregate_fixedBanner: [
      card('weekly', '本週最多人收藏', '編輯精選', to.aggregation(1)),
      card('cream', '奶油色控集合', '慢慢看', to.aggregation(4)),
      card('panorama', '720° 走進別人家', '轉一圈看看', { pageType: 205 }),
    ],
    all_find_style_banner: styles.map((style, index) => {
      const [promise, subtitle, ...styleColors] = styleLines[index];
      const room = (shape: Shape) =>
        roomPath({ style: style.picture, space: 'living', color: 'wood', shape, home: 9900 + index, view: 1 })
          .url;
      return banner(
        style.picture,
        style.name,
        promise,
        { pageType: 200, pageId: String(style.id) },
        {
          subtitle,
          wide: room('2x1'),
          small: room('3x1'),
          vertical: room('3x4'),
          backgroundColor: styleColors[0],
          styleColors,
        },
      );
    }),
    all_decoration_guide_banner: [
      banner('budget', '裝修預算怎麼抓', '一次看懂報價單', to.search('裝修預算')),
      banner('inspect', '驗收清單', '帶著它去交屋', to.search('驗收')),
      banner('material', '材質大對決', '樣品摸給你看', to.search('材質')),
    ],
    mobile_company_list_bottom_banner: adSlot(
      'quote',
      '我家裝修要多少錢？',
      '三步驟估價',
      quote('before_quoted_price_company_list_top'),
      '6x1', // it lies over the list
    ),
    mobile_company_detail_banner: adSlot(
      'quote',
      '喜歡這家的風格？',
      '先估個價',
      quote('before_quoted_price_company_detail'),
    ),
    mobile_decoration_bottom_ad_banner: adSlot('designer', '讓設計師主動找你', '免費媒合', { pageType: 300 }),
    mobile_work_list_banner: adSlot('small_home', '小宅不小', '看專題', to.theme(1)),
    mobile_work_detail_ad_banner: adSlot(
      'quote',
      '做成這樣要多少？',
      '同款估價',
      quote('before_quoted_price_work_detail_card'),
    ),
    mobile_search_banner: adSlot('weekly', '大家都在看', '本週收藏榜', to.aggregation(1)),
    theme_list: [
      banner('old_home', '老房子，新生活', '本週專題', to.theme(2)),
      banner('small_home', '不到二十坪的好日子', '小坪數專題', to.theme(1)),
      banner('cream', '奶油色控集合', '編輯精選', to.aggregation(4)),
      banner('kitchen', '會煮飯的家最香', '廚房專題', to.theme(4)),
    ],
    category_list: (
      [
        ['裝修攻略', 'entrance', { pageType: 410 }],
        ['小坪數', 'living', to.theme(1)],
        ['老屋翻新', 'dining', to.theme(2)],
        ['會煮飯的家', 'kitchen', to.theme(4)],
        ['影音開箱', 'bedroom', { pageType: 203 }],
      ] as const
    ).map(([title, space, link], index) =>
      // The client writes the title over it.
      banner('welcome', title, '', link, {
        wide: forCard(
          roomPath({
            style: styles[index].picture,
            space,
            color: 'wood',
            shape: '16x9',
            home: 9950 + index,
            view: 1,
          }),
        ),
      }),
    ),
    mobile_mine_nav_top_banner: [
      banner('welcome', '登入後，把靈感收進看板', '', to.theme(1), {
        wide: bannerPath('welcome', '3x1').url,
      }),
    ],
  };
}

/** A promise, a second line, the background and two colours of each style, in the order of `styles`. */
const styleLines: [string, string, string, string, string][] = [
  ['線條俐落，生活輕盈', '少一點裝飾，多一點呼吸', '92,100,108', '226,226,223', '52,56,60'],
  ['陰天也明亮的家', '白牆、淺木與一點綠', '122,146,140', '240,236,226', '205,170,125'],
  ['安靜是最好的裝飾', '木格、紙燈與榻榻米', '138,120,96', '234,222,200', '112,126,92'],
  ['日用品也是風景', '棉麻、陶與原木', '176,152,122', '243,235,222', '196,160,118'],
  ['粗獷裡有規矩', '紅磚、黑鐵與皮革', '84,76,72', '160,90,66', '46,44,43'],
  ['週末在家的好理由', '線板、格窗與大沙發', '86,108,130', '238,236,230', '176,140,84'],
  ['日常也要有儀式感', '拱門、人字拼與玫瑰色', '178,142,134', '246,236,230', '200,164,108'],
  ['光影之間的分寸', '石材、金屬與絨布', '96,84,74', '226,214,198', '190,152,92'],
  ['留白，讓茶先說話', '格柵、圓窗與一株松', '110,80,60', '236,226,208', '150,62,48'],
  ['喜歡的東西都留下', '花磚、老件與大膽的顏色', '150,112,74', '222,170,82', '70,112,110'],
];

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
  let next = 1;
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
  const rows: [string, string, string, string, Link][] = [
    ['專題', '#C98B5E', '小宅不小：八個不到二十坪的家', works[4].cover.url, to.theme(1)],
    ['開箱', '#7E9B86', articles[0].title, articles[0].cover.url, to.article(articles[0].id)],
    ['影音', '#6C86A3', videos[0].title, videos[0].cover.url, to.video(videos[0])],
    ['攻略', '#B79A52', articles[3].title, articles[3].cover.url, to.article(articles[3].id)],
    ['作品', '#A0705F', `大家都在收藏：${works[7].name}`, works[7].cover.url, to.work(works[7].id)],
    ['活動', '#8C7BA6', '完工屋開放參觀，這週六見', works[12].cover.url, to.search('活動')],
  ];
  return Array.from({ length: 18 }, (_, index) => {
    const [type, iconColor, title, cover, link] = rows[index % rows.length];
    const work = works[(index * 17) % works.length];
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
