/*
 * Grows the guide as a tree of four levels: chapters, then subjects or styles, then items, then
 * search labels. Every entry comes from the inner `node`, which numbers it from a shared counter
 * and gives it a cover, while `subject` and `style` fill the middle levels from the tables at the
 * end. Those tables are matched by position with `guideSubjects` and `styles`, so an entry added,
 * removed or moved in one list has to be followed in the other.
 */
import { roomPath, type SpaceName, type StyleName } from '../pictures/picture_paths';
import { guideSubjects } from './article_words';
import { to } from './links';
import { colors, styles } from './option_lists';
import type { Article, GuideNode, Photo } from './world_types';

/** The decoration guide: what there is to know, subject by subject, and what each style is made of. */
export function makeGuides(articles: Article[]): GuideNode[] {
  let lastId = 0;

  const node = (
    level: GuideNode['level'],
    name: string,
    description: string,
    space: SpaceName,
    more: Partial<GuideNode> & { style?: StyleName } = {},
  ): GuideNode => {
    // Children are arguments of their parent's call and so are numbered before it. The four labels
    // of the first item take 1 to 4, the item itself 5, and its subject gets 15 after all three
    // items.
    const id = ++lastId;
    // `style` is taken out here because it only serves the cover and must not end up in the node.
    // Without one, the id picks a style in turn.
    const { style = styles[id % styles.length].picture, ...rest } = more;
    const color = colors[id % colors.length].picture;
    const cover: Photo = {
      id: 460_000 + id,
      ...roomPath({ style, space, color, shape: '4x3', home: 9700 + id, view: 1 }),
    };
    // `rest` comes last so that a caller's link, count or children replace the defaults above it.
    return {
      id,
      level,
      name,
      description,
      link: to.search(name),
      cover,
      articleCount: 0,
      children: [],
      ...rest,
    };
  };

  // The names are separated by single spaces, so a label cannot contain one itself. Its
  // description puts the item in front, as in 預算分配：每坪行情, while the search link uses the name
  // alone.
  const labels = (item: string, names: string, space: SpaceName) =>
    names.split(' ').map((name) => node(4, name, `${item}：${name}`, space));

  const subject = (index: number): GuideNode => {
    const { name, titles, intros } = guideSubjects[index];
    const space = subjectSpaces[index];
    // Label ids of the subjects start at 1 in `makeLabels`, hence the `+ 1`.
    const about = articles.filter(({ type, labelIds }) => type === '攻略' && labelIds.includes(index + 1));
    const items = subjectItems[index].map(([item, names], place) => {
      // The article with the item's own title is preferred, otherwise the subject's articles are
      // used in turn. If there are none, `place % 0` is NaN, the lookup gives undefined and the
      // item links to a search.
      const article = about.find(({ title }) => title === titles[place]) ?? about[place % about.length];
      return node(3, item, titles[place], space, {
        link: article ? to.article(article.id) : to.search(item),
        articleCount: 3 + ((index * 11 + place * 7) % 20),
        children: labels(item, names, space),
      });
    });
    // The first sentence of the intro, without its full stop, serves as the description.
    return node(2, name, intros[0].split('。')[0], space, { children: items });
  };

  const style = ({ name, picture }: (typeof styles)[number], index: number): GuideNode => {
    const items = styleRooms[index].map(([description, names], place) => {
      const [room, space] = rooms[place];
      // 北歐風 and 客廳 become 北歐客廳.
      const item = name.replace('風', '') + room;
      return node(3, item, description, space, { style: picture, children: labels(item, names, space) });
    });
    return node(2, name, items[0].description, 'living', { style: picture, children: items });
  };

  // The numbers are positions in `guideSubjects`, and the first four chapters together use each of
  // 0 to 9 once. The tables below are constants declared after this function, so it can only be
  // called once the module has finished loading.
  return [
    node(1, '裝修之前', '想清楚再動手', 'living', { children: [0, 7, 3].map(subject) }),
    node(1, '空間設計', '一間一間來', 'kitchen', { children: [1, 5, 8].map(subject) }),
    node(1, '好住細節', '住進去才知道', 'entrance', { children: [2, 6].map(subject) }),
    node(1, '風格材質', '好看有道理', 'bedroom', { children: [9, 4].map(subject) }),
    node(1, '風格圖鑑', '找到自己的樣子', 'dining', { children: styles.map(style) }),
  ];
}

/** The room that shows what a subject is about, in the order of `guideSubjects`. */
const subjectSpaces: SpaceName[] = [
  'living',
  'kitchen',
  'entrance',
  'balcony',
  'dining',
  'bathroom',
  'living',
  'study',
  'kids',
  'bedroom',
];

/** Three items a subject with what is looked up most about them, in the order of `guideSubjects`. */
const subjectItems: [name: string, labels: string][][] = [
  [
    ['預算分配', '每坪行情 預備金 軟裝預算 家電預算'],
    ['追加防雷', '書面確認 追加上限 常見追加'],
    ['報價單', '單位怎麼看 一式陷阱 比價方法 付款期數'],
  ],
  [
    ['檯面高度', '身高公式 水槽高度'],
    ['中島設計', '中島尺寸 走道寬度 吧檯餐桌 插座位置'],
    ['動線順序', '冰箱位置 三角動線 備餐區'],
  ],
  [
    ['收納邏輯', '使用頻率 櫃體深度 層板間距 開放收納'],
    ['小宅收納', '臥榻收納 樓梯收納 床下空間'],
    ['玄關收納', '鞋櫃深度 雨傘包裹 穿鞋椅 鑰匙托盤'],
  ],
  [
    ['看屋重點', '漏水痕跡 管線年份 結構裂縫 採光通風'],
    ['舊料新用', '磨石子 檜木門片 鐵窗花'],
    ['漏水處理', '外牆滲水 浴室漏水'],
  ],
  [
    ['地板比較', '實木地板 海島型 超耐磨 磁磚'],
    ['檯面比較', '石英石 岩板 美耐板'],
    ['牆面材料', '乳膠漆 礦物塗料 壁紙 木皮'],
  ],
  [
    ['通風除濕', '暖風機 對外窗 除霉'],
    ['乾濕分離', '淋浴拉門 最小尺寸 排水坡度 浴缸'],
    ['長輩浴室', '扶手位置 止滑地磚'],
  ],
  [
    ['自然採光', '玻璃隔間 淺色牆面 鏡面反射'],
    ['三層燈光', '主燈 間接光 檯燈 色溫'],
    ['西曬對策', '遮陽簾 隔熱膜 植栽'],
  ],
  [
    ['初次見面', '準備清單 預算說明 看作品集 作息表'],
    ['合約重點', '工期罰則 保固條款 付款條件'],
    ['發包方式', '設計師 統包 自己發包'],
  ],
  [
    ['成長型兒童房', '可變家具 上下舖 書桌高度'],
    ['親子客廳', '遊戲區 收納矮櫃 安全圓角 塗鴉牆'],
    ['學習角落', '檯燈選擇 共讀書桌'],
  ],
  [
    ['北歐風格', '淺木色 織品 留白 燈具'],
    ['日式與無印', '障子門 榻榻米 棉麻'],
    ['奶油風格', '配色比例 圓弧線條 櫃門選擇'],
  ],
];

const rooms: [name: string, space: SpaceName][] = [
  ['客廳', 'living'],
  ['廚房', 'kitchen'],
  ['臥室', 'bedroom'],
];

/** What makes the three rooms, with what is looked up most about them, in the order of `styles`. */
const styleRooms: [description: string, labels: string][][] = [
  [
    ['灰沙發配一張好椅子', '灰階配色 無主燈 懸浮電視櫃'],
    ['沒有把手的櫃門', '隱藏式把手 嵌入家電'],
    ['把衣櫃藏進牆裡', '隱形門 間接光 床頭收納 遮光簾'],
  ],
  [
    ['淺木地板和一條羊毛毯', '淺木地板 單椅 落地燈 地毯'],
    ['白磚牆加兩層木層架', '地鐵磚 開放層架'],
    ['亞麻床單曬過的味道', '亞麻寢具 床頭吊燈 灰綠牆'],
  ],
  [
    ['矮桌、蒲團與午後的光', '矮桌 障子門 紙燈'],
    ['拉門後面的小廚房', '木格拉門 一字型廚房 陶器收納'],
    ['榻榻米上一夜好眠', '榻榻米 和室收納'],
  ],
  [
    ['棉麻沙發，愈坐愈軟', '棉麻沙發 原木茶几 藤籃 無電視牆'],
    ['鍋子放在外面就好看', '洞洞板 琺瑯鍋'],
    ['只放一張原木床架', '原木床架 懶人收納 米白牆'],
  ],
  [
    ['紅磚牆前的皮沙發', '文化石 皮沙發 軌道燈'],
    ['黑鐵層架掛滿工具', '黑鐵層架 水泥檯面'],
    ['水泥牆也可以很暖', '清水模漆 鎢絲燈 鐵件衣架 深色窗簾'],
  ],
  [
    ['大沙發圍著壁爐坐', '線板 壁爐 格紋抱枕 百葉窗'],
    ['格門櫃和早餐中島', '格門櫃 早餐吧'],
    ['床尾凳上放一本書', '床尾凳 壁板 桌燈'],
  ],
  [
    ['人字拼地板走向拱門', '人字拼 拱門 石膏線'],
    ['玫瑰色的櫃門', '粉色櫃門 黃銅把手'],
    ['雕花鏡子和薄紗簾', '雕花鏡 紗簾 梳妝檯'],
  ],
  [
    ['一整面石紋電視牆', '大理石紋 鍍鈦條 絨布沙發'],
    ['金屬檯邊映著燈光', '茶鏡 金屬收邊'],
    ['絨布床頭板包住安靜', '絨布床頭 皮革繃板 水晶壁燈 更衣室'],
  ],
  [
    ['格柵後面一株松', '格柵 圓窗 茶席 水墨畫'],
    ['深木色的茶水檯', '茶水檯 深木色'],
    ['圓窗下的床', '宮燈 屏風 絲綢寢具'],
  ],
  [
    ['花磚、老件和新沙發', '花磚 老件 撞色 藝術掛畫'],
    ['每扇櫃門一個顏色', '彩色櫃門 復古冰箱'],
    ['旅行帶回來的掛毯', '掛毯 古董燈 植物角落'],
  ],
];
