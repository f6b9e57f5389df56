// The search: what is offered before it, while one types, and what it finds.

import type { Call } from '../core/call';
import { get, post } from '../core/endpoint';
import { findByWords, wordsOf } from '../core/find_by_words';
import { pageOf } from '../core/paging';
import { regionFirst } from '../core/region_first';
import { perRun } from '../core/run';
import { companyRow, constructionRegion, cost } from '../replies/company';
import { feedArticle, feedImage, feedVideo, feedWork } from '../replies/feed_item';
import { jump } from '../replies/jump';
import { type Company, optionName, type Work, type World } from '../world';
import { to } from '../world/links';
import { hasAnswered } from './surveys';

/**
 * The same id goes into the result list and to hasAnswered, so that the survey is left out for
 * those who have answered it.
 */
const surveyId = 2;

/** How often each suggestion was tapped. */
const clickCounts = perRun(() => new Map<string, number>());

/**
 * Suggestions and the click endpoint work together through clickCounts: a tap raises the count of
 * a word, and the next list of suggestions is ordered by it and shows it as search_count.
 */
export const searchEndpoints = [
  get('hyperf/search/before', ({ world }) => ({
    code: 200,
    message: '',
    data: {
      search_may_like_keywords: world.labels.flatMap(({ children }) =>
        children.flatMap(({ id, name }) => (world.recommendedLabelIds.includes(id) ? name : [])),
      ),
      search_hot_keywords: world.hotKeywords.map((keyword, place) => ({ keyword, is_hot: place < 3 })),
      hot_companies: mostViewed(world.companies).map(hotCompany),
      hot_works: mostViewed(world.works).map((work, place) => ({
        id: work.id,
        name: work.name,
        icon: badge(work.honors.length > 0, work.isRepresentative, place),
        open_app_params: jump(to.work(work.id)),
        company: world.companies.filter(({ id }) => id === work.companyId).map(hotCompany)[0],
      })),
    },
  })),

  get('hyperf/search/associative/words', ({ run, world, fields }) => {
    const typed = fields.text('keyword').trim();
    // Each string includes the empty one, so without this return a blank field would let all
    // keywords and companies through the name test below.
    if (!typed) return { data: [] };
    const counts = clickCounts(run);
    // Rows with equal counts keep the order they were found in, because the sort is stable. Counts
    // belong to the word alone, so a company and a home of the same name share one.
    const byClicks = <T extends { word: string }>(rows: T[]) =>
      rows.toSorted((one, other) => (counts.get(other.word) ?? 0) - (counts.get(one.word) ?? 0));
    const names = (name: string) => name.toLowerCase().includes(typed.toLowerCase());
    // The reader's history stands first, and the set keeps the first of equal words, so a word
    // from the history isn't offered again from the vocabulary.
    const keywords = [...new Set([...fields.texts('history'), ...vocabulary(world)])].filter(names);
    const companies = world.companies.filter(({ name }) => names(name));
    // Homes go through the word search instead of the plain name test that keywords and companies
    // get.
    const works = findByWords.works(world, world.works, typed);
    return {
      data: [
        ...keywords.slice(0, 6).map((word) => keywordItem(world, word)),
        ...byClicks(companies.map((company) => companyItem(world, company))).slice(0, 3),
        ...byClicks(works.map((work) => workItem(world, work))).slice(0, 4),
      ].map((item) => ({ ...item, search_count: counts.get(item.word) ?? 0 })),
    };
  }),

  post('hyperf/search/click/count', ({ run, fields }) => {
    const counts = clickCounts(run);
    const word = fields.text('keyword');
    // The first tap of a word finds no entry and counts from 0.
    counts.set(word, (counts.get(word) ?? 0) + 1);
  }),

  get('hyperf/search/result', (call) => {
    const { world, fields } = call;
    const keyword = fields.text('keyword');
    if (fields.text('type') === 'company') {
      const companies = findByWords.companies(world, regionFirst(call, world.companies), keyword);
      // Newest first replaces the order by region. This sorts in place, so the found companies
      // must be a list of their own and not world.companies itself.
      if (fields.text('sort') === 'new') companies.sort((one, other) => other.createdAt - one.createdAt);
      return pageOf(call, companies, (company) => companyRow(world, company));
    }
    const { data, meta } = pageOf(call, resultsOf(call), ({ reply }) => reply(), 20);
    // Extra rows belong to the first page of the unfiltered, mixed results; a page of 0 passes as
    // well as 1.
    const isPlain = !fields.text('type') && !fields.text('sort') && fields.int('page') <= 1;
    // With at least seven results, two or more still follow the row of keywords that goes in after
    // the fifth.
    if (isPlain && data.length > 6) {
      const words = guesses(world, keyword).slice(0, 5);
      // The rows are put in after pageOf has made meta, so its numbers don't take them into
      // account.
      data.splice(5, 0, {
        type: 'recommend_keyword',
        id: 0,
        words: words.map((word) => keywordItem(world, word)),
      });
      // The keyword row is in place by now, so index 12 means after eleven results and that row.
      // In a shorter list splice appends: seven results and the keyword row make eight entries,
      // and the survey comes ninth.
      if (!hasAnswered(call, surveyId)) data.splice(12, 0, { type: 'survey', id: surveyId, title: '' });
    }
    return { data, meta };
  }),

  get('hyperf/search/guess', (call) =>
    pageOf(call, guesses(call.world, call.fields.text('keyword')), (word) => keywordItem(call.world, word)),
  ),
];

/**
 * Sorts a copy, as the order of the world's own lists matters to other endpoints. Fewer than ten
 * items come back complete.
 */
const mostViewed = <T extends { viewCount: number }>(items: T[]): T[] =>
  items.toSorted((one, other) => other.viewCount - one.viewCount).slice(0, 10);

/**
 * The place counts from 0 and the first rule that fits wins: a prize winner in place 2 is 'hot',
 * in place 3 'honor'.
 */
function badge(hasPrize: boolean, isRecommended: boolean, place: number): string {
  if (place < 3) return 'hot';
  if (hasPrize) return 'honor';
  return isRecommended ? 'recommend' : '';
}

/**
 * Made to be passed to map directly, which hands over the index as the place.
 */
const hotCompany = (company: Company, place: number) => ({
  id: company.id,
  user_id: company.userId,
  name: company.name,
  logo_url: company.logo,
  icon: badge(company.honors.length > 0, company.isSelected, place),
  open_app_params: jump(to.company(company.id)),
});

/** All keywords that the platform offers by itself. */
const vocabulary = ({ hotKeywords, labels, options }: World): string[] => [
  ...new Set([
    ...hotKeywords,
    ...labels.flatMap(({ children }) => children.map(({ name }) => name)),
    ...options.element.map(({ name }) => name),
    ...options.style.flatMap((style) => options.space.slice(0, 4).map((space) => style.name + space.name)),
    ...options.region.map(({ name }) => `${name}室內設計`),
  ]),
];

/** Keywords beside the one that is searched: first those that share a word with it. */
function guesses(world: World, keyword: string): string[] {
  // Words that share nothing stay in the list, behind the others, to fill it up to 18. If the
  // parts are 北歐 and 廚房, 北歐風廚房 scores 2 and 北歐風 scores 1; equal scores keep the order of the
  // vocabulary.
  const words = wordsOf(world, keyword);
  const shared = (word: string) => words.filter((part) => word.includes(part)).length;
  return vocabulary(world)
    .filter((word) => word !== keyword)
    .toSorted((one, other) => shared(other) - shared(one))
    .slice(0, 18);
}

/**
 * The common shape of the suggestions. The word is also the key under which taps are counted, so
 * it has to be the text that the client sends back.
 */
const item = (type: string, id: number, word: string, info = {}) => ({ type, id, word, score: 0, info });

/**
 * The id is the word's place in the vocabulary, counted from 1. A word from elsewhere, such as the
 * reader's history, has the index -1 and so gets 0.
 */
const keywordItem = (world: World, word: string) =>
  item('keyword', vocabulary(world).indexOf(word) + 1, word);

const workItem = ({ options }: World, work: Work) =>
  item('work', work.id, work.name, {
    open_app_params: jump(to.work(work.id)),
    style_cn: optionName(options.style, work.styleId),
  });

const companyItem = (world: World, company: Company) =>
  item('company', company.id, company.name, {
    open_app_params: jump(to.company(company.id)),
    cost_cn: cost(company),
    construction_region_cn: constructionRegion(world, company),
    user_id: company.userId,
  });

/** Something found; it is written out when its page is asked for. */
type Result = { at: number; reply: () => unknown };

/**
 * Searches the kinds that are asked for and brings them into one list. Without a type all four
 * kinds take part; a kind that isn't wanted gives an empty list, which adds nothing to either
 * order below.
 */
function resultsOf(call: Call): Result[] {
  const { world, fields } = call;
  const keyword = fields.text('keyword');
  const type = fields.text('type');
  const wants = (kind: string) => !type || type === kind;

  const works = wants('work') ? findByWords.works(world, regionFirst(call, world.works), keyword) : [];
  const articles = wants('article') ? findByWords.articles(world, world.articles, keyword) : [];
  const videos = wants('video') ? findByWords.videos(world, world.videos, keyword) : [];
  const pictures = wants('image') ? findByWords.pictures(world, world.pictures, keyword) : [];
  // Among the others a home shows itself once.
  const shownPictures = type ? pictures : [...new Map(pictures.map((one) => [one.workId, one])).values()];
  // Pictures are dated by their home. The map spares a search through all works for each picture,
  // and one without a known home gets 0, which puts it last among the newest.
  const madeAt = new Map(world.works.map(({ id, createdAt }) => [id, createdAt]));

  const lists: Result[][] = [
    works.map((work) => ({ at: work.createdAt, reply: () => feedWork(world, work) })),
    articles.map((article) => ({ at: article.publishedAt, reply: () => feedArticle(world, article) })),
    videos.map((video) => ({ at: video.publishedAt, reply: () => feedVideo(video) })),
    shownPictures.map((picture) => ({
      at: madeAt.get(picture.workId) ?? 0,
      reply: () => ({ ...feedImage(picture), url: picture.url }),
    })),
  ];
  // Here the date decides across all kinds, so the order within each list no longer counts.
  if (fields.text('sort') === 'new') return lists.flat().sort((one, other) => other.at - one.at);
  // Three homes get the places 1/4, 1/2 and 3/4 and a single article gets 1/2, so the article
  // comes after the second home: on a tie the earlier list goes first. A single kind keeps its
  // order.
  return mix(lists);
}

/** One list in which the entries of each are spread evenly, in their order. */
const mix = <T>(lists: T[][]): T[] =>
  lists
    .flatMap((list) => list.map((entry, index) => ({ entry, place: (index + 1) / (list.length + 1) })))
    .sort((one, other) => one.place - other.place)
    .map(({ entry }) => entry);
