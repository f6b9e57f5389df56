/*
 * Fills the banner positions, keyed by name, with pictures, words and links. One local builder,
 * banner, supplies the defaults and the running id, and card and adSlot call it with overrides of
 * their own. The first video lends its title and film to one banner, and each style gets a banner
 * from its row in styleLines. Nothing is drawn at random here.
 */
import { bannerPath, forCard, roomPath, type Shape } from '../pictures/picture_paths';
import { to } from './links';
import { styles } from './option_lists';
import type { Banner, Link, Video } from './world_types';

/** By the position that each is shown at. */
export function makeBanners(videos: Video[]): Record<string, Banner[]> {
  // Ids follow the order in which the object below is evaluated, so a banner put in the middle
  // raises the ids of those after it.
  let id = 0;
  // Whatever is in more replaces the default, as it is spread last. adSlot changes type and wide
  // that way, while small and vertical still come from name.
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
  // The source goes into the address unescaped, so keep it to letters, digits and underscores.
  const quote = (source: string) => to.page(`/decorationfrom?type=${source}`);
  // Gives a list of one banner, ready to be the whole value of a position. Only wide follows
  // shape; small stays 3x1.
  const adSlot = (name: string, title: string, text: string, link: Link, shape: Shape = '3x1') => [
    banner(name, title, text, link, { type: 'ad_banner', wide: bannerPath(name, shape).url }),
  ];

  // Needs at least one video, five styles for category_list, and a styleLines row for each style.
  // An empty list, as for ad_banner_boot, keeps the key present with nothing to show.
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
      // The rest pattern gathers all three colours, so the first serves as backgroundColor and
      // stays in styleColors too: the first row gives 92,100,108 for the one and three entries for
      // the other. Rows are matched by position, and a style without a row would throw here.
      const [promise, subtitle, ...styleColors] = styleLines[index];
      // The same room in three shapes, since only shape varies between the calls. Homes count from
      // 9900 here and from 9950 in category_list, so the two sets stay apart for up to fifty
      // styles.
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
      banner('welcome', '登入後，把喜歡的家收進靈感集', '', to.theme(1), {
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
