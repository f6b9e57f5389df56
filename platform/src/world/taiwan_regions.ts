/*
 * Keeps the counties and cities of Taiwan in four groups, with their position, districts and
 * weight, and derives every other form from that one table. The flat list serves lookups by id,
 * the weighted list serves random picks, and `makeRegions` builds the tree of groups, counties and
 * districts. A change to the table therefore reaches all three.
 */
import type { Region } from './world_types';

export type County = {
  id: number;
  name: string;
  lat: number;
  lng: number;
  sections: string[];
  /**
   * A whole number, since it becomes an array length. 0 keeps a county in `counties` but out of
   * `populatedCounties`; 台北市 with 12 fills 12 of the 70 entries there.
   */
  weight: number;
};

/**
 * Districts come as one text, parted by single spaces; a double space would create a district
 * without a name. Their order decides their ids in `makeRegions`.
 */
const county = (
  id: number,
  name: string,
  lat: number,
  lng: number,
  weight: number,
  sections: string,
): County => ({
  id,
  name,
  lat,
  lng,
  weight,
  sections: sections.split(' '),
});

/** `weight` says how many of the world's companies and homes stand there. */
export const regionGroups = [
  {
    id: 101,
    name: '北部',
    counties: [
      county(
        1,
        '台北市',
        25.0478,
        121.5319,
        12,
        '中正區 大同區 中山區 松山區 大安區 萬華區 信義區 士林區 北投區 內湖區 南港區 文山區',
      ),
      county(
        2,
        '新北市',
        25.0169,
        121.4628,
        11,
        '板橋區 三重區 中和區 永和區 新莊區 新店區 土城區 蘆洲區 汐止區 樹林區 淡水區 林口區 三峽區',
      ),
      county(3, '桃園市', 24.9936, 121.301, 7, '桃園區 中壢區 八德區 平鎮區 楊梅區 蘆竹區 龜山區 大園區'),
      county(4, '新竹市', 24.8138, 120.9675, 3, '東區 北區 香山區'),
      county(5, '新竹縣', 24.8387, 121.0178, 3, '竹北市 竹東鎮 湖口鄉 新豐鄉 寶山鄉'),
      county(6, '基隆市', 25.1276, 121.7392, 1, '仁愛區 信義區 中正區 安樂區 七堵區'),
      county(7, '宜蘭縣', 24.7021, 121.7378, 1, '宜蘭市 羅東鎮 礁溪鄉 五結鄉 冬山鄉'),
    ],
  },
  {
    id: 102,
    name: '中部',
    counties: [
      county(
        8,
        '台中市',
        24.1477,
        120.6736,
        9,
        '西屯區 南屯區 北屯區 西區 北區 南區 東區 太平區 大里區 豐原區 沙鹿區',
      ),
      county(9, '苗栗縣', 24.5602, 120.8214, 1, '苗栗市 頭份市 竹南鎮 後龍鎮'),
      county(10, '彰化縣', 24.0809, 120.5386, 2, '彰化市 員林市 鹿港鎮 和美鎮 溪湖鎮'),
      county(11, '南投縣', 23.9157, 120.6639, 1, '南投市 草屯鎮 埔里鎮 竹山鎮'),
      county(12, '雲林縣', 23.7075, 120.5434, 1, '斗六市 虎尾鎮 斗南鎮 西螺鎮'),
    ],
  },
  {
    id: 103,
    name: '南部',
    counties: [
      county(
        13,
        '高雄市',
        22.6273,
        120.3014,
        8,
        '左營區 鼓山區 三民區 苓雅區 前鎮區 新興區 楠梓區 鳳山區 仁武區 橋頭區',
      ),
      county(14, '台南市', 22.9999, 120.2269, 5, '中西區 東區 南區 北區 安平區 安南區 永康區 善化區 新市區'),
      county(15, '嘉義市', 23.4801, 120.4491, 1, '東區 西區'),
      county(16, '嘉義縣', 23.4518, 120.2555, 1, '民雄鄉 太保市 朴子市 水上鄉'),
      county(17, '屏東縣', 22.6727, 120.4874, 1, '屏東市 潮州鎮 東港鎮 恆春鎮'),
    ],
  },
  {
    id: 104,
    name: '東部與離島',
    counties: [
      county(18, '花蓮縣', 23.9872, 121.6015, 1, '花蓮市 吉安鄉 新城鄉 壽豐鄉'),
      county(19, '台東縣', 22.7583, 121.1444, 1, '台東市 卑南鄉 鹿野鄉'),
      county(20, '澎湖縣', 23.5711, 119.5793, 0, '馬公市 湖西鄉'),
      county(21, '金門縣', 24.4326, 118.3171, 0, '金城鎮 金湖鎮'),
      county(22, '連江縣', 26.1505, 119.9289, 0, '南竿鄉 北竿鄉'),
    ],
  },
];

/**
 * Holds the same objects as the groups, not copies, in the order of the ids 1 to 22.
 */
export const counties: County[] = regionGroups.flatMap((group) => group.counties);

/** One entry for each point of weight: picking from it favours the big cities. */
export const populatedCounties: County[] = counties.flatMap((item) => Array<County>(item.weight).fill(item));

/**
 * Matched by exact name, so a county renamed in the table silently stops being hot.
 */
const hotCounties = new Set(['台北市', '新北市', '桃園市', '台中市', '台南市', '高雄市']);

/**
 * Builds new objects on each call, so a change to the returned tree leaves the table as it was.
 */
export function makeRegions(): Region[] {
  // A district's id is its county's id times 1000 plus its position from 1. That tells districts
  // of the same name apart: 信義區 is 1007 in 台北市 and 6002 in 基隆市. Counties (1 to 22), groups (101 to
  // 104) and districts (from 1001) don't overlap, so an id is unique in the whole tree. Only
  // counties can be hot.
  return regionGroups.map((group) => ({
    id: group.id,
    name: group.name,
    isHot: false,
    children: group.counties.map((item) => ({
      id: item.id,
      name: item.name,
      isHot: hotCounties.has(item.name),
      children: item.sections.map((name, index) => ({
        id: item.id * 1000 + index + 1,
        name,
        isHot: false,
        children: [],
      })),
    })),
  }));
}
