// Finds things by words, in any order: each must stand somewhere in what a thing tells about itself.

import { companyOf, constructionRegion, styleNames } from '../replies/company';
import { homeFacts } from '../replies/home_facts';
import {
  type Article,
  type Company,
  type GuideNode,
  type Option,
  optionName,
  type Picture,
  type Theme,
  type Video,
  type Work,
  type World,
} from '../world';

/** What people call homes that have this. */
const everydayWords: Record<string, string> = {
  中島吧台: '中島廚房',
  貓跳台: '寵物宅 寵物友善',
  開放式衣櫃: '更衣室',
  陽台: '陽台花園',
  衛浴: '浴室',
  臥室: '臥房',
  米色: '奶油風',
};
const smallHome = '小坪數 小宅 開放格局';
const noTvWall = '無電視牆 無電視客廳';

/** Texts in which letters that mean the same are the same. */
const plain = (text: string) => text.toLowerCase().replaceAll('臺', '台');

/** The names of all options, and their everyday words. */
const tell = (options: Option[], ids: Iterable<number>): string =>
  [...ids]
    .map((id) => optionName(options, id))
    .map((name) => `${name} ${everydayWords[name] ?? ''}`)
    .join(' ');

function aboutPictures({ options }: World, pictures: Picture[]): string {
  const all = (read: (picture: Picture) => number[]) => new Set(pictures.flatMap(read));
  return [
    tell(
      options.space,
      all(({ spaceId }) => [spaceId]),
    ),
    tell(
      options.img_colors,
      all(({ colorId }) => [colorId]),
    ),
    tell(
      options.element,
      all(({ elementIds }) => elementIds),
    ),
  ].join(' ');
}

const tvWall = 1;

function aboutWork(world: World, work: Work): string {
  const hasTvWall = work.pictures.some(({ elementIds }) => elementIds.includes(tvWall));
  return [
    work.name,
    work.concept,
    ...Object.values(homeFacts(world, work)),
    work.section,
    companyOf(world, work.companyId).name,
    aboutPictures(world, work.pictures),
    work.size < 20 ? smallHome : '',
    hasTvWall ? '' : noTvWall,
  ].join(' ');
}

const aboutPicture = (world: World, picture: Picture): string =>
  [
    optionName(world.options.style, picture.styleId),
    companyOf(world, picture.companyId).name,
    aboutPictures(world, [picture]),
  ].join(' ');

/** The home that an article or a video shows, and who made it. */
function aboutOrigin(world: World, { workId, companyId }: Article | Video): string {
  const work = world.works.find(({ id }) => id === workId);
  return work ? aboutWork(world, work) : companyOf(world, companyId).name;
}

const aboutArticle = (world: World, article: Article): string =>
  [
    article.title,
    article.intro,
    article.type,
    article.author,
    ...world.labels.flatMap(({ children }) =>
      children.flatMap(({ id, name }) => (article.labelIds.includes(id) ? name : [])),
    ),
    article.html.replace(/<[^>]*>/g, ' '),
    aboutOrigin(world, article),
  ].join(' ');

const aboutVideo = (world: World, video: Video): string =>
  [video.title, video.intro, ...video.labels, aboutOrigin(world, video)].join(' ');

const aboutCompany = (world: World, company: Company): string =>
  [
    company.name,
    company.fullName,
    company.concept,
    ...styleNames(world, company),
    constructionRegion(world, company),
    ...company.addresses.map(({ full }) => full),
    tell(
      world.options.kind,
      company.constructionPrices.map(({ kindId }) => kindId),
    ),
    ...company.serviceLabels,
    ...world.selectedLabels.flatMap(({ label, value }) =>
      company.selectedLabels.includes(label) ? value : [],
    ),
  ].join(' ');

const aboutTheme = (_world: World, { title, intro, label }: Theme): string => `${title} ${intro} ${label}`;

/** What all of it is about: these narrow nothing down beside other words. */
const tradeWords = ['室內', '設計', '裝修', '公司'];

/** Words that the platform knows, so that it finds them in "北歐風客廳", too. */
function knownWords({ options, labels }: World): string[] {
  const names = [options.style, options.space, options.kind, options.element, options.img_colors]
    .flat()
    .map(({ name }) => name);
  const places = options.region.map(({ name }) => name);
  return [
    ...tradeWords,
    ...names,
    ...names.map((name) => name.replace(/風$/, '')),
    ...places,
    ...places.map((name) => name.replace(/[市縣]$/, '')),
    ...labels.flatMap(({ children }) => children.map(({ name }) => name)),
    ...[...Object.values(everydayWords), smallHome, noTvWall].flatMap((words) => words.split(' ')),
  ].filter((word) => word.length > 1);
}

/** What a question says besides what it is about. */
const fillers = /怎麼辦|怎麼|如何|推薦|哪裡|[的嗎呢?？!！,，、。.\s]+/g;

/** The words of a search; a single letter counts only when there is nothing else. */
export function wordsOf(world: World, keyword: string): string[] {
  const known = [...new Set(knownWords(world))].sort((one, other) => other.length - one.length);
  const cut = new RegExp(`(${known.map((word) => word.replace(/[^\p{L}\p{N}]/gu, '\\$&')).join('|')})`);
  const parts = plain(keyword)
    .replace(fillers, ' ')
    .split(' ')
    .flatMap((part) => part.split(cut));
  const words = [...new Set(parts.filter((part) => part.length > 1))];
  const telling = words.filter((word) => !tradeWords.includes(word));
  return [telling, words].find(({ length }) => length) ?? parts.filter(Boolean);
}

/** The headings under which the guide has a word, the nearest first. */
function headingsOf(nodes: GuideNode[], word: string): string[] | undefined {
  for (const { name, children } of nodes) {
    if (name === word) return [];
    const below = headingsOf(children, word);
    if (below) return [...below, name];
  }
}

/**
 * The things that have all words, first those that carry them in their title. For a word of the guide that nothing
 * has, those about its heading.
 */
function finder<T>(about: (world: World, item: T) => string, title: (item: T) => string = () => '') {
  const find = (world: World, items: T[], keyword: string): T[] => {
    const words = wordsOf(world, keyword);
    if (!words.length) return [];
    const inTitle = (item: T) => words.filter((word) => plain(title(item)).includes(word)).length;
    return items
      .filter((item) => {
        const text = plain(about(world, item));
        return words.every((word) => text.includes(word));
      })
      .toSorted((one, other) => inTitle(other) - inTitle(one));
  };
  return (world: World, items: T[], keyword: string): T[] => {
    for (const word of [keyword, ...(headingsOf(world.guides, keyword.trim()) ?? [])]) {
      const found = find(world, items, word);
      if (found.length) return found;
    }
    return [];
  };
}

const works = finder(aboutWork, ({ name }) => name);
const companiesThemselves = finder(aboutCompany, ({ name }) => name);

/** Those that say it of themselves, then those that have built such a home. */
function companies(world: World, items: Company[], keyword: string): Company[] {
  const found = companiesThemselves(world, items, keyword);
  const builders = new Set(works(world, world.works, keyword).map(({ companyId }) => companyId));
  return [...found, ...items.filter((item) => builders.has(item.id) && !found.includes(item))];
}

export const findByWords = {
  works,
  pictures: finder(aboutPicture),
  articles: finder(aboutArticle, ({ title }) => title),
  videos: finder(aboutVideo, ({ title }) => title),
  companies,
  themes: finder(aboutTheme, ({ title }) => title),
};
