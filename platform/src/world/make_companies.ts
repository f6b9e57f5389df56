/*
 * Makes the companies with all that hangs on them: addresses, honours, designers, phone, header
 * and prices. makeCompanies walks the word rows in order and first settles what several fields
 * share, such as county, main style, honours and photos, then builds the record, calling the small
 * makers as it goes. The draws come from one random source, so one more or one fewer shifts those
 * that follow. personName and youtubeId serve the articles as well.
 */
import { day } from '../core/durations';
import { type ColorName, logoPath, portraitPath, roomPath, type SpaceName } from '../pictures/picture_paths';
import { dealer, type SeededRandom } from '../pictures/seeded_random';
import {
  chatTips,
  companyWords,
  givenNames,
  honorNames,
  positions,
  rankLabels,
  serviceLabels,
  servicePoints,
  streets,
  surnames,
  teamRemarks,
} from './company_words';
import { kinds, styles } from './option_lists';
import { type County, populatedCounties, regionGroups } from './taiwan_regions';
import type { Address, Company, Designer, HeaderMedia, Honor, Phone, Photo } from './world_types';

export const personName = (random: SeededRandom): string => random.pick(surnames) + random.pick(givenNames);

function makeAddress(random: SeededRandom, id: number, county: County): Address {
  const section = random.pick(county.sections);
  const street = `${random.pick(streets)}${random.int(2, 480)}號${random.pick(['', '', '2樓', '5樓之1', '9樓', '12樓之3'])}`;
  return {
    id,
    regionId: county.id,
    region: county.name,
    section,
    street,
    full: county.name + section + street,
    lat: Number((county.lat + random.between(-0.03, 0.03)).toFixed(5)),
    lng: Number((county.lng + random.between(-0.03, 0.03)).toFixed(5)),
  };
}

export function makeHonors(random: SeededRandom, count: number, firstId: number, thisYear: number): Honor[] {
  // Ids are given before the sort, so they follow the draw and not the year. makeCompanies passes
  // id * 100 as firstId, which leaves each company room for a hundred honours.
  return random
    .some(honorNames, count)
    .map((name, index) => ({
      id: firstId + index,
      year: thisYear - random.int(0, 6),
      name,
      isImportant: name.includes('設計大獎'),
    }))
    .sort((one, other) => other.year - one.year);
}

/**
 * One array for all companies, as is paymentStages: changing it through one company changes it for
 * the others.
 */
const serviceProcess = [
  ['線上諮詢', '諮詢', '聊聊坪數、預算與生活習慣，約定看屋時間。'],
  ['現場丈量', '丈量', '到府丈量並檢查漏水、管線與採光。'],
  ['平面配置', '平面', '提出兩到三種格局，一起選出最適合的一種。'],
  ['風格提案', '提案', '以 3D 圖與材質樣板確認每個空間。'],
  ['簽約報價', '簽約', '逐項報價，工期與付款方式寫進合約。'],
  ['工程施作', '施工', '每週回報進度，重要節點邀請業主到場。'],
  ['驗收入住', '驗收', '逐項點交，附上管線照片與保固書。'],
].map(([title, shortTitle, detail], index) => ({ id: index + 1, title, shortTitle, detail }));

const paymentStages = [
  { name: '簽約', rate: '30%' },
  { name: '木作進場', rate: '30%' },
  { name: '油漆進場', rate: '30%' },
  { name: '驗收完成', rate: '10%' },
];

/**
 * Lowest and highest price for each kind, found by name. Each name in kinds needs a row, or the
 * destructuring in makeCompanies throws.
 */
const prices: Record<string, [number, number]> = {
  新成屋: [6, 9],
  預售屋: [6, 9],
  老屋翻新: [9, 14],
  透天別墅: [9, 16],
  商業空間: [7, 12],
  辦公空間: [5, 9],
};

/**
 * Living rooms come up twice but not side by side, so neighbouring views of a company differ in
 * space.
 */
const coverSpaces: SpaceName[] = ['living', 'dining', 'living', 'kitchen', 'study'];
const coverColors: ColorName[] = ['white', 'wood', 'green', 'beige', 'grey', 'blue', 'pink', 'yellow'];

/** The first company has all there is: the ready-made designer works there. The last are the platform's editors. */
export function makeCompanies(random: SeededRandom, now: number): Company[] {
  // Taken from now and not from the clock, so the founding and honour years agree with the other
  // dates.
  const thisYear = new Date(now).getFullYear();
  const nextCounty = dealer(random, populatedCounties);
  const nextTeam = dealer(random, teamRemarks);
  const nextTip = dealer(random, chatTips);
  const nextRank = dealer(random, rankLabels);

  return [...companyWords, editorialWords].map(([name, fullName, concept], index): Company => {
    // Ids start at 1 in row order, and the editors, put last, get the highest. userId is 2000 +
    // id, so company 1 belongs to account 2001.
    const id = index + 1;
    const isEditorial = index === companyWords.length;
    const county = id === 1 ? populatedCounties[0] : nextCounty();
    // includes compares by identity, so regionGroups must hold the very county objects that
    // populatedCounties holds.
    const group = regionGroups.find((item) => item.counties.includes(county))!;
    const nearby = group.counties.map((item) => item.id);
    const mainStyle = styles[index % styles.length];
    // The main style may be drawn again. The Set below drops the repeat, so its id still comes
    // first and appears once.
    const styleIds = [mainStyle.id, ...random.some(styles, 3).map((style) => style.id)];
    // Company 1 and the editors are settled before chance is asked: the first has phone and chat,
    // the editors have chat but no phone.
    const hasPhone = id === 1 || (!isEditorial && random.chance(0.75));
    const hasChat = id === 1 || isEditorial || random.chance(0.8);
    const paidLevel = random.pick(['', '', 'base', 'base', 'plus', 'vip'] as const);
    // Negative draws become 0, so having no honours is more common than any other single count.
    const honorCount = id === 1 ? 5 : Math.max(0, random.int(-3, 6));
    const honors = makeHonors(random, honorCount, id * 100, thisYear);
    // View 0 is the cover and views 1 to 3 serve the header. For company 1 the cover is
    // coverSpaces[1], dining, in coverColors[3], beige, with photo id 900010.
    const room = (view: number, shape: '3x2' | '16x9'): Photo => ({
      id: 900_000 + id * 10 + view,
      ...roomPath({
        style: mainStyle.picture,
        space: coverSpaces[(id + view) % coverSpaces.length],
        color: coverColors[(id * 3 + view) % coverColors.length],
        shape,
        home: 5000 + id,
        view,
      }),
    });
    const labels = random.some(serviceLabels, random.int(0, 5));
    // Honours are sorted newest first, so this is the latest important one. Its name is put before
    // the other service labels.
    const award = honors.find((honor) => honor.isImportant);
    const minBudget = random.pick([60, 80, 100, 120, 150, 200, 300]);
    // Without a phone the key is absent and not undefined. Ids 5, 16, 27 and so on have an empty
    // logo, which user avatars and article authors take over.
    return {
      id,
      userId: 2000 + id,
      isEditorial,
      name,
      fullName,
      companyNo: String(random.int(24_000_000, 90_999_999)),
      logo: id !== 1 && id % 11 === 5 ? '' : logoPath(id),
      cover: room(0, '3x2'),
      header: makeHeader(random, id, name, concept, (view) => room(view, '16x9')),
      concept,
      teamRemark: nextTeam(),
      foundedYear: thisYear - random.int(2, 24),
      staff: random.pick(['1-5人', '6-10人', '11-20人', '21-50人']),
      styleIds: [...new Set(styleIds)],
      serviceRegionIds: nearby,
      constructionRegionIds: random.chance(0.3)
        ? regionGroups.flatMap((item) => item.counties.map((one) => one.id))
        : nearby,
      addresses: Array.from({ length: id === 1 ? 3 : random.pick([1, 1, 1, 2]) }, (_, place) =>
        makeAddress(random, id * 10 + place, place === 0 ? county : random.pick(group.counties)),
      ),
      ...(hasPhone && { phone: makePhone(random, id) }),
      hasChat,
      takesConsultations: id === 1 || (!isEditorial && random.chance(0.85)),
      hasAutoReply: random.chance(0.4),
      chatTip: hasChat ? nextTip() : '',
      website: random.chance(0.5) ? `https://company-${id}.example.com` : '',
      facebook: random.chance(0.6) ? `https://facebook.example.com/company-${id}` : '',
      line: random.chance(0.5) ? `@home${1000 + id}` : '',
      minBudget,
      designFee: random.pick([0, -1, 3000, 3500, 4500, 5000, 6000, 8000]),
      measureFee: random.pick(['免費', '免費', '3,000元，簽約可折抵', '視地區報價']),
      partialWork: random.pick(['可接局部裝修', '不接局部裝修', '限廚房與衛浴']),
      constructionPrices: random.some(kinds, random.int(2, 5)).map((kind) => {
        // For 老屋翻新 the result lies between 9-14 and 9-17: the low price is fixed and the high one
        // gains up to 3.
        const [low, high] = prices[kind.name];
        return { kindId: kind.id, price: `${low}-${high + random.int(0, 3)}` };
      }),
      paymentStages,
      process: serviceProcess,
      warranty: random.pick(['1年', '2年', '3年', '結構防水5年，其他1年']),
      serviceTime: {
        startDay: '週一',
        endDay: random.pick(['週五', '週六', '週日']),
        startTime: '10:00',
        endTime: random.pick(['18:00', '19:00', '21:00']),
      },
      servicePoints: random.some(servicePoints, random.int(3, 7)),
      serviceLabels: award ? [award.name, ...labels] : labels,
      rankLabel: nextRank(),
      selectedLabels: random.some(selectedLabelKeys, random.int(1, 3)),
      designers: isEditorial ? [] : makeDesigners(random, id),
      honors,
      paidLevel,
      isAd: paidLevel === 'vip',
      isSelected: id === 1 || random.chance(0.35),
      isRegistered: random.chance(0.6),
      isIdentityChecked: random.chance(0.7),
      certificate: random.pick(['none', 'none', 'team', 'personal'] as const),
      viewCount: random.int(800, 96_000),
      collectCount: random.int(3, 4200),
      favorCount: random.int(10, 2600),
      messageCount: random.int(0, 900),
      createdAt: now - random.int(200, 2800) * day,
    };
  });
}

/** Three pictures of the system's choice, or a film: the company's own file or a link to the video site. */
function makeHeader(
  random: SeededRandom,
  id: number,
  name: string,
  concept: string,
  photo: (view: number) => Photo,
): HeaderMedia[] {
  // Ids 4, 13, 22 and so on have a local film, and 7, 16, 25 and so on a linked one with a
  // youtubeId. The rest, company 1 among them, have three pictures.
  if (id % 9 !== 4 && id % 9 !== 7) {
    const picture = { type: 'image', from: 'system', title: '', description: '', youtubeId: '' } as const;
    return [1, 2, 3].map((view) => ({ ...picture, photo: photo(view) }));
  }
  const isLink = id % 9 === 7;
  return [
    {
      type: 'video',
      from: isLink ? 'link' : 'local',
      photo: photo(1),
      title: `${name}｜走進我們做的家`,
      description: concept,
      youtubeId: isLink ? youtubeId(random) : '',
    },
  ];
}

/**
 * Two host numbers serve all companies, so the extension tells them apart: company 1 has 10037,
 * company 2 has 10074.
 */
const makePhone = (random: SeededRandom, id: number): Phone => ({
  id,
  hostTel: random.chance(0.6) ? '02-7700-0123' : '0900-000-123',
  extension: String(10_000 + id * 37),
  contact: `${personName(random)}${random.pick(['設計師', '小姐', '先生'])}`,
  isMobile: random.chance(0.3),
});

/**
 * Company 1 has at least two designers; others may have none. Positions go up by two and stop at
 * the last: with five positions, places 0 to 3 give 0, 2, 4 and 4. At most eight designers fit
 * within the ten avatar numbers set aside for each company.
 */
const makeDesigners = (random: SeededRandom, companyId: number): Designer[] =>
  Array.from({ length: random.pick([0, 1, 2, 3, 4, 6]) + (companyId === 1 ? 2 : 0) }, (_, place) => ({
    id: companyId * 100 + place,
    name: personName(random),
    yearsOfWork: random.int(3, 24),
    position: positions[Math.min(place * 2, positions.length - 1)],
    avatar: portraitPath(3000 + companyId * 10 + place),
  }));

const editorialWords: [string, string, string] = [
  'Atrio 編輯部',
  'Atrio 編輯部',
  '每天走訪一個真實的家，把好看背後的道理和踩過的雷整理給你。',
];

export const selectedLabelKeys = ['fast_reply', 'small_home', 'old_home', 'family', 'award', 'transparent'];

/**
 * Eleven characters from an alphabet of 64, so it has the form of a video id but need not lead to
 * a film.
 */
export function youtubeId(random: SeededRandom): string {
  const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_-';
  return Array.from({ length: 11 }, () => random.pick([...letters])).join('');
}
