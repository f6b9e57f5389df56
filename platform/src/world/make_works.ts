/*
 * Builds the interior-design works of the world, each with its pictures, texts, sizes and counts,
 * out of word lists, option lists and the companies passed in. One seeded source feeds every draw,
 * so the order of the draws is part of the result: a draw added or moved changes the values drawn
 * after it. For each work the company comes first and limits style and region, then the pictures
 * are made. The title follows, and its words decide which household the text speaks of and which
 * room becomes the cover.
 */
import { day } from '../core/durations';
import {
  type ColorName,
  panoramaPath,
  planPath,
  roomPath,
  type Shape,
  type SpaceName,
} from '../pictures/picture_paths';
import { dealer, type SeededRandom } from '../pictures/seeded_random';
import { beginnerId, newcomerId } from './company_kinds';
import { makeHonors } from './make_companies';
import { colors, countFor, elements, kinds, spaces, styles } from './option_lists';
import { counties } from './taiwan_regions';
import {
  type Household,
  households,
  problems,
  styleSentences,
  titleLines,
  titlePhrases,
  titlePlaces,
  workLabels,
} from './work_words';
import type { Company, Picture, Work } from './world_types';

/** The rooms that a home shows, living room first; the small ones skip some. */
const tours: SpaceName[][] = [
  ['living', 'living', 'dining', 'kitchen', 'bedroom', 'bathroom', 'entrance', 'study'],
  ['living', 'dining', 'kitchen', 'bedroom', 'kids', 'bathroom', 'study', 'balcony', 'entrance'],
  ['living', 'living', 'dining', 'bedroom', 'bedroom', 'bathroom', 'kitchen'],
  ['living', 'kitchen', 'dining', 'living', 'bedroom', 'study', 'balcony', 'kids', 'bathroom', 'entrance'],
  ['living', 'bedroom', 'bathroom', 'study', 'entrance'],
  ['dining', 'kitchen', 'living', 'study', 'bedroom', 'bedroom', 'balcony', 'bathroom'],
];
/**
 * A home steps through this list by 5 for each picture. As 5 and 8 share no factor, eight pictures
 * in a row use every position once; a list whose length is a multiple of 5 would give all pictures
 * of a home the same shape.
 */
const pictureShapes: Shape[] = ['3x4', '4x3', '4x5', '3x2', '1x1', '2x3', '4x3', '3x4'];

/** What else each style likes to be painted in, besides white and wood. */
const accents: Record<string, ColorName[]> = {
  modern: ['grey', 'white', 'black', 'blue'],
  nordic: ['white', 'green', 'yellow', 'blue', 'grey'],
  japanese: ['wood', 'beige', 'green'],
  muji: ['wood', 'beige', 'white'],
  industrial: ['black', 'grey', 'red'],
  american: ['blue', 'white', 'green', 'beige'],
  french: ['pink', 'white', 'beige', 'blue'],
  luxury: ['beige', 'black', 'green', 'grey'],
  chinese: ['wood', 'red', 'beige', 'green'],
  mixed: ['yellow', 'green', 'red', 'blue', 'pink'],
};

/**
 * The numbers are ids in `elements`, which follow from the order of that list, so 1 is 電視牆 and 12
 * is 天花板. Rooms left out here, such as the bathroom, get the last element of the list instead.
 */
const elementsOf: Partial<Record<SpaceName, number[]>> = {
  living: [1, 4, 5, 9, 12],
  dining: [2, 3, 8],
  kitchen: [3, 2],
  bedroom: [10, 4, 12],
  study: [5, 7],
  entrance: [6, 8],
  kids: [4, 11],
};

/**
 * Needs at least one company that isn't editorial, and each of those needs a style and a service
 * region to pick from. The ids of the works run from 1 to `count`.
 */
export function makeWorks(random: SeededRandom, companies: Company[], count: number, now: number): Work[] {
  const thisYear = new Date(now).getFullYear();
  // Made once, outside the loop, because the dealer counts the titles it has given out; a new one
  // for each work would start over. Making it already draws from `random`, for the phrases and the
  // shuffle.
  const nextTitle = titleDealer(random);
  const nextProblem = dealer(random, problems);
  const nextTour = dealer(random, tours);
  const nextHousehold = dealer(random, households);
  const designers = companies.filter((company) => !company.isEditorial);

  return Array.from({ length: count }, (_, index): Work => {
    const id = index + 1;
    const company = nextCompany(designers, index);
    // The pick in the other cases is from the whole list, which holds the first style again, so a
    // company's first style ends up with more than 70% of its works.
    const styleId = random.chance(0.7) ? company.styleIds[0] : random.pick(company.styleIds);
    const style = styles.find((item) => item.id === styleId)!;
    // `accents` is keyed by plain text, so the compiler doesn't notice a style picture that has no
    // entry there.
    const colorName = random.pick(accents[style.picture]);
    const color = colors.find((item) => item.picture === colorName)!;
    // These are positions from 0, not ids, and repeats act as weights: 新成屋 has three chances in
    // eight, 老屋翻新 two, and 預售屋, 透天別墅 and 商業空間 one each. 辦公空間, at position 5, isn't drawn.
    const kind = kinds[random.pick([0, 0, 1, 2, 2, 3, 0, 4])];
    // The kind is recognised by its name, here and for the shop texts below, so a new wording in
    // `kinds` has to be repeated in both places.
    const size = kind.name === '透天別墅' ? random.int(48, 120) : random.int(12, 58);
    const regionId = random.pick(company.serviceRegionIds);
    const county = counties.find((item) => item.id === regionId)!;
    const [problem, solution] = nextProblem();

    const pictures = nextTour().map((space, view): Picture => {
      const spaceId = spaces.find((item) => item.picture === space)!.id;
      // For index 2 and view 3 this is 6 + 15 = 21, and 21 % 8 = 5, so the shape is '2x3'. The
      // part with `index` lets neighbouring works start at different shapes.
      const shape = pictureShapes[(index * 3 + view * 5) % pictureShapes.length];
      // Each work has 20 picture ids to itself: view 4 of work 3 is 10_000 + 60 + 4 = 10_064. The
      // longest tour has 10 rooms; one of more than 20 would run into the ids of the next work.
      return {
        id: 10_000 + id * 20 + view,
        ...roomPath({ style: style.picture, space, color: colorName, shape, home: id, view }),
        workId: id,
        companyId: company.id,
        spaceId,
        styleId,
        colorId: color.id,
        elementIds: random.some(elementsOf[space] ?? [elements.length], 2),
        viewCount: random.int(40, 18_000),
        collectCount: random.int(0, 900),
        favorCount: random.int(0, 700),
      };
    });
    const isCommercial = kind.name === '商業空間';
    const name = nextTitle(`${size}坪${style.name}`);
    // A household is dealt only if the title suggests none, so the wording of a title also shifts
    // which households later works get. Shops take this step too, though their text doesn't use
    // the result.
    const household = householdOfTitle(name) ?? nextHousehold();
    // Ids 2, 8, 14 and so on. None of them is a multiple of 3, so no work has both a panorama and
    // a floor plan.
    const isVr = id % 6 === 2;
    // A budget is 0 in about 12% of works, which means private; otherwise size times 6 to 13,
    // rounded to tens, so 30 坪 at 8.2 gives 246 and then 250. Even the smallest home comes to
    // about 70, so rounding can't produce a 0 by accident. The cover is the first picture of the
    // room in the title; if the title names none, or the tour skips that room, it is the first
    // picture, or the second where `id % 4` is 1.
    return {
      id,
      companyId: company.id,
      name,
      concept: [
        isCommercial
          ? '這是一間開在巷子裡的小店，老闆希望客人推門進來就慢下來。'
          : random.pick(household.openings),
        `${problem}；${solution}。`,
        random.pick(styleSentences[styleId]),
        isCommercial ? '開幕三個月，靠窗的位子永遠要先訂。' : random.pick(household.closings),
      ].join('\n'),
      label: random.pick(workLabels),
      styleId,
      kindId: kind.id,
      roomId: countFor(size, 16, 26, 42, 62),
      hallId: countFor(size, 20, 81),
      bathId: countFor(size, 24, 60),
      size,
      budget: random.chance(0.12) ? 0 : Math.round((size * random.between(6, 13)) / 10) * 10,
      regionId,
      section: random.pick(county.sections),
      cover: pictures.find(({ spaceId }) => spaceId === spaceOfTitle(name)) ?? pictures[id % 4 === 1 ? 1 : 0],
      pictures,
      ...(id % 3 === 0 && { floorPlan: { id: 700_000 + id, ...planPath(id) } }),
      ...(isVr && { panorama: { id: 800_000 + id, ...panoramaPath(style.picture, colorName, id) } }),
      isRepresentative: index < designers.length,
      isNew: id % 9 === 0,
      honors: makeHonors(random, Math.max(0, random.int(-5, 2)), 50_000 + id * 10, thisYear),
      articleIds: [],
      videoIds: [],
      viewCount: random.int(120, 88_000),
      collectCount: random.int(0, 3200),
      favorCount: random.int(0, 2100),
      createdAt: now - random.int(1, 900) * day - random.int(0, day),
    };
  });
}

/** Companies in turn, so that neighbours in a list differ. What the two smallest don't build, the first one does. */
function nextCompany(designers: Company[], index: number): Company {
  // Steps of 7 reach every designer once per round only while their number isn't a multiple of 7.
  // With 10 designers the order is 0, 7, 4, 1, 8, 5, 2, 9, 6, 3.
  const company = designers[(index * 7) % designers.length];
  // The newcomer gets no works in its turn, and the beginner only those of the first round.
  const isBusy = company.id !== newcomerId && (company.id !== beginnerId || index < designers.length);
  // The first designer isn't checked again, so it must be neither of the two small companies for
  // their limits to hold.
  return isBusy ? company : designers[0];
}

/** A title that speaks of the kitchen shows the kitchen. */
const titleSpaces: [words: RegExp, space: SpaceName][] = [
  [/餐桌|一張桌子|圍爐|早餐/, 'dining'],
  [/廚房|中島|煮|烘焙|粉筆/, 'kitchen'],
  [/書牆|書架|圖書|轉角遇見書/, 'study'],
  [/陽台|天空|一片天/, 'balcony'],
  [/玄關|綠門|鞋/, 'entrance'],
  [/浴缸/, 'bathroom'],
  [/孩子|樹屋|遊樂場/, 'kids'],
  [/床|安靜|月光|晨霧/, 'bedroom'],
];

/**
 * The first pattern that fits wins, so a title with both 早餐 and 廚房 counts as dining. Without a
 * match `space` is undefined, which equals no picture name, and the caller falls back to its
 * default cover.
 */
function spaceOfTitle(title: string): number | undefined {
  const space = titleSpaces.find(([words]) => words.test(title))?.[1];
  return spaces.find(({ picture }) => picture === space)?.id;
}

/** A title that speaks of cats belongs to people who have some. */
const titleHouseholds: [words: RegExp, who: string][] = [
  [/貓|狗/, '毛孩家庭'],
  [/三代|爸媽|奶奶|爺爺|爸爸/, '三代同堂'],
  [/孩子|媽媽|樹屋/, '四口之家'],
  [/一個人|租屋|深夜|黑膠/, '一個人住'],
  [/退休/, '退休夫妻'],
  [/兩個人/, '新婚夫妻'],
];

/**
 * Order matters here too: 爸爸 together with 孩子 gives 三代同堂, because that row comes first. Undefined
 * means that the caller deals a household itself.
 */
function householdOfTitle(title: string): Household | undefined {
  const who = titleHouseholds.find(([words]) => words.test(title))?.[1];
  return households.find((household) => household.who === who);
}

/** Every title once, in a mixed order; from the second round on size and style tell them apart. */
function titleDealer(random: SeededRandom): (facts: string) => string {
  // Every phrase is filled in with several places. One without `{p}` would yield the same title
  // for each of them.
  const phrases = titlePhrases.flatMap((phrase) =>
    random.some(titlePlaces, 5).map((place) => phrase.replace('{p}', place)),
  );
  const titles = random.shuffled([...titleLines, ...phrases]);
  let next = 0;
  return (facts) => {
    const title = titles[next % titles.length];
    // Compares the count before this title and then raises it, so on the next line `next` includes
    // the current title. With 40 titles, the 41st call is the first repeat.
    const isRepeat = next++ >= titles.length;
    // Every fifth title carries the facts in the first round as well.
    return isRepeat || next % 5 === 0 ? `${title}｜${facts}` : title;
  };
}
