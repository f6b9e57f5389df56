// The tabs of the home page and their endless waterfalls.

import type { Call } from '../core/call';
import { get, post } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { type Ranking, rankedCompanies } from '../core/rankings';
import { regionFirst, regionOf } from '../core/region_first';
import { findResource, readKind } from '../core/resources';
import { perRun } from '../core/run';
import { feedArticle, feedCompany, feedImage, feedRanking, feedVideo, feedWork } from '../replies/feed_item';
import { addNote } from '../stand_in/recorder';
import type { ResourceKey, Work, World } from '../world';
import { hasAnswered } from './surveys';

const pageSize = 20;

const surveyId = 1;

/** An entry of a feed, written out when its page is asked for; nothing when its reader is done with it. */
type Entry = { key?: ResourceKey; companyId?: number; reply: () => unknown };

export const homeFeedEndpoints = [
  get('v1/tabs', ({ world }) =>
    world.homeTabs.map(({ name, type, sourceId }) => ({ name, type, source_id: sourceId })),
  ),

  // Homes like the user's own, or the designers' favourites while the platform knows nothing of it.
  get('v1/tabs/my_home', (call) => {
    const { world, ownerKey } = call;
    const home = world.profiles.find((profile) => ownerKey && profile.ownerKey === ownerKey);
    const isAlike = ({ styleId, kindId, size }: Work) =>
      home && (styleId === home.styleId || (kindId === home.kindId && Math.abs(size - home.size) <= 8));
    const works = world.works.filter((work) => (home ? isAlike(work) : work.isRepresentative));
    return feedPage(call, 'home', mix(call, works));
  }),

  // Works of companies that pay for the place; so few that the client goes on with the other feed.
  get('v1/tabs/new_vip_works', (call) =>
    feedPage(call, 'recommend', regionFirst(call, paidWorks(call.world)).map(workEntry(call.world))),
  ),

  get('v1/tabs/new_search', (call) => {
    const type = call.fields.text('type');
    return feedPage(call, type, feedOf(call, type, call.fields.int('source_id')));
  }),

  post('v1/user_feedbacks', (call) => {
    const { world, fields } = call;
    const kind = readKind(fields.text('source_type'));
    const { id } = findResource(world, kind, fields.int('id'));
    const hidden = hiddenOf(call);
    hidden.add(`${kind}:${id}`);
    const work = kind === 'work' && world.works.find((item) => item.id === id);
    if (work && fields.text('choice') === '這公司不喜歡') hidden.add(`company:${work.companyId}`);
    addNote(call.run, 'statistics', 'v1/user_feedbacks', fields);
  }),
];

/** What visitors don't want to see, by device; users keep it in their account. */
const hiddenByVisitors = perRun(() => new Map<string, Set<ResourceKey>>());

function hiddenOf({ run, user, device }: Call): Set<ResourceKey> {
  if (user) return user.hidden;
  const all = hiddenByVisitors(run);
  const hidden = all.get(device) ?? new Set();
  if (device) all.set(device, hidden);
  return hidden;
}

/** What the reader hides is left out of its page, so that no other entry changes pages. */
function feedPage(call: Call, type: string, entries: Entry[]) {
  const hidden = hiddenOf(call);
  const isHidden = ({ key, companyId }: Entry) =>
    (key && hidden.has(key)) || (companyId && hidden.has(`company:${companyId}`));
  const { data, meta } = pageOf(call, entries, (entry) => entry, pageSize);
  return { type, data: data.flatMap((entry) => (isHidden(entry) ? [] : (entry.reply() ?? []))), meta };
}

const paidWorks = ({ works, companies }: World) => {
  const paying = companies.filter(({ paidLevel }) => paidLevel === 'vip' || paidLevel === 'plus');
  return paying.flatMap(({ id }) => works.find((work) => work.companyId === id) ?? []).slice(0, 6);
};

/** Which works a tab is about. */
const tabs: Record<string, (work: Work, id: number) => boolean> = {
  style: ({ styleId }, id) => styleId === id,
  kind: ({ kindId }, id) => kindId === id,
  keyword: ({ size }) => size < 20, // the one on offer is "small homes"
};

function feedOf(call: Call, type: string, id: number): Entry[] {
  const { world } = call;
  if (type === 'space') {
    // Each work shows itself with its picture of that room.
    return regionFirst(call, world.works).flatMap((work) => {
      const picture = work.pictures.find(({ spaceId }) => spaceId === id);
      return picture ? [{ ...workEntry(world)(work), reply: () => feedWork(world, work, picture) }] : [];
    });
  }
  if (Object.hasOwn(tabs, type)) {
    const works = world.works.filter((work) => tabs[type](work, id));
    return mix(call, works);
  }
  const paid = new Set(paidWorks(world));
  const works = world.works.filter((work) => !paid.has(work));
  return withGuests(call, mix(call, works));
}

const workEntry =
  (world: World) =>
  (work: Work): Entry => ({
    key: `work:${work.id}`,
    companyId: work.companyId,
    reply: () => feedWork(world, work),
  });

/** Works with the pictures, articles, videos and companies that belong to them; those of the region first. */
function mix(call: Call, unsorted: Work[]): Entry[] {
  const { world } = call;
  const works = regionFirst(call, unsorted);
  const ids = new Set(works.map(({ id }) => id));
  const companyIds = new Set(works.map(({ companyId }) => companyId));
  const isAbout = ({ workId }: { workId: number }) => ids.has(workId) || !workId;

  const work = works.map(workEntry(world));
  const image = works
    .filter(({ id }) => id % 3 === 0)
    .map(({ pictures, companyId }): Entry => {
      const picture = pictures.at(-1)!;
      return { key: `img:${picture.id}`, companyId, reply: () => feedImage(picture) };
    });
  const article = fromTheMiddle(world.articles.filter(isAbout)).map(
    (item): Entry => ({
      key: `article:${item.id}`,
      companyId: item.companyId,
      reply: () => feedArticle(world, item),
    }),
  );
  const video = fromTheMiddle(world.videos.filter(isAbout)).map(
    (item): Entry => ({
      key: `video:${item.id}`,
      companyId: item.companyId,
      reply: () => feedVideo(item),
    }),
  );
  const company = regionFirst(call, world.companies)
    .filter(({ id }) => companyIds.has(id))
    .map((item): Entry => ({ companyId: item.id, reply: () => feedCompany(world, item) }));

  const turns = [work, article, work, image, work, company, work, video, work, article, work, image];
  const mixed: Entry[] = [];
  while (work.length) for (const turn of turns) mixed.push(...turn.splice(0, 1));
  return mixed;
}

/** Keeps an article or a video away from the work that it shows. */
function fromTheMiddle<T>(list: T[]): T[] {
  const middle = list.length >> 1;
  return [...list.slice(middle), ...list.slice(0, middle)];
}

/** Puts the rankings, the tools and a question between the entries. */
function withGuests(call: Call, entries: Entry[]): Entry[] {
  const { world } = call;
  const regionId = regionOf(call) || world.regions[0].children[0].id;
  const best = (ranking: Ranking) => () =>
    feedRanking(ranking, rankedCompanies(world, ranking, regionId).slice(0, 10));
  const survey = { type: 'survey', id: surveyId, title: '今天推薦的家，您喜歡嗎？' };
  const guests: [place: number, reply: () => unknown][] = [
    [3, best('hot')],
    [8, () => ({ type: 'recommend', id: 0 })],
    [13, () => (hasAnswered(call, surveyId) ? undefined : survey)],
    [26, best('style')],
    [47, best('service')],
  ];
  for (const [place, reply] of guests) entries.splice(place, 0, { reply });
  return entries;
}
