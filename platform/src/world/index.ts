import { SeededRandom } from '../pictures/seeded_random';
import { completeKinds, officialId } from './company_kinds';
import { extendArticles } from './extend_articles';
import {
  makeBoards,
  makeHelpTips,
  makeNotifications,
  makeProfiles,
  makeSuggestions,
  notices,
} from './make_accounts';
import { makeArticles } from './make_articles';
import { makeBanners } from './make_banners';
import { designerId, makeComments, makeReviews, makeUsers, ownerId } from './make_community';
import { makeCompanies } from './make_companies';
import { makeConstruction } from './make_construction';
import { makeChats, makeConsultations } from './make_conversations';
import { discoveryWords, makeAggregations, makeLabels, makePushes, makeThemes } from './make_discovery';
import { makeGuides } from './make_guides';
import { makePopups } from './make_popups';
import { makeVideos } from './make_videos';
import { makeWorks } from './make_works';
import { makeOptions } from './option_lists';
import { makeRegions } from './taiwan_regions';
import type { Option, Picture, World } from './world_types';

export type * from './world_types';
export { designerId, officialId, ownerId };

/** The same seed and moment give the same world. Parts draw from streams of their own: one may grow alone. */
export function createWorld(seed = 1, now = Date.now()): World {
  const stream = (part: number) => new SeededRandom(seed * 1000 + part);
  const companies = makeCompanies(stream(1), now);
  completeKinds(companies, stream(13));
  const works = makeWorks(stream(2), companies, 300, now);
  const articles = makeArticles(stream(3), companies, works, 150, now);
  extendArticles(articles, works);
  const videos = makeVideos(stream(4), companies, works, articles, 60, now);
  const users = makeUsers(stream(5), companies, now);
  const pictures = works.flatMap((work) => work.pictures);
  const themes = makeThemes(stream(6), articles, works, now);
  const content = { companies, works, articles, videos, themes, pictures };
  linkHeaders(content);

  const world: World = {
    now,
    options: makeOptions(),
    regions: makeRegions(),
    ...content,
    companies: companies.filter((company) => !company.isEditorial),
    editorial: companies.find((company) => company.isEditorial)!,
    users,
    aggregations: makeAggregations(stream(7), works),
    reviews: makeReviews(stream(8), companies, works, users, now),
    comments: makeComments(stream(9), content, companies, users, now),
    ...makeConstruction(stream(10), companies, now),
    boards: makeBoards(stream(11), content, now),
    profiles: makeProfiles(),
    consultations: makeConsultations(stream(12), users, content, now),
    chats: makeChats(users, content, now),
    notifications: makeNotifications(content, now),
    suggestions: makeSuggestions(now),
    pushes: makePushes(articles, works, videos, now),
    banners: makeBanners(videos),
    popups: makePopups(),
    guides: makeGuides(articles),
    labels: makeLabels(),
    ...structuredClone(discoveryWords),
    notices: structuredClone(notices),
    helpTips: makeHelpTips(),
  };
  lookAround(world);
  return world;
}

/** What stands in a company's header leads to its works. */
function linkHeaders({ companies, works }: Pick<World, 'companies' | 'works'>): void {
  for (const company of companies) {
    const own = works.filter((work) => work.companyId === company.id);
    company.header.forEach((media, index) => {
      const work = own[index];
      if (!work) return;
      media.link = { pageType: 201, pageId: String(work.id) };
      if (media.type === 'image') media.photo = work.pictures.find(isWideRoom) ?? work.cover;
    });
  }
}

/** A living room, dining room or kitchen in landscape format. */
const isWideRoom = (picture: Picture): boolean => picture.width > picture.height && picture.spaceId <= 3;

/** What the home owner has looked at and liked before. */
function lookAround(world: World): void {
  const owner = world.users.find((user) => user.id === ownerId)!;
  const seen = [
    ...world.works.slice(3, 21).map(({ id }) => ({ kind: 'work' as const, id })),
    ...world.companies.slice(0, 9).map(({ id }) => ({ kind: 'company' as const, id })),
    ...world.articles.slice(0, 12).map(({ id }) => ({ kind: 'article' as const, id })),
    ...world.videos.slice(0, 7).map(({ id }) => ({ kind: 'video' as const, id })),
    ...world.themes.slice(0, 4).map(({ id }) => ({ kind: 'topic' as const, id })),
    ...world.pictures.slice(30, 54).map(({ id }) => ({ kind: 'img' as const, id })),
  ];
  owner.visits = seen.map((visit, index) => ({ ...visit, at: world.now - (index + 1) * 3_000_000 }));
  owner.oldFavorites = world.works.slice(40, 47).map(({ id }) => ({ kind: 'work', id }));
  for (const { kind, id } of seen.filter((_, index) => index % 4 === 0)) owner.likes.add(`${kind}:${id}`);
}

/** The display text of an option, "" when there is none of this id. */
export function optionName(options: Option[], id: number): string {
  return options.find((option) => option.id === id)?.name ?? '';
}
