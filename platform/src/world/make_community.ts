/*
 * Makes the people and what they say: accounts, company reviews and comment threads. makeUsers
 * must run first, since reviews and comments take their writers from its list; the companies,
 * works, articles and videos they speak of must exist as well. ownerId and designerId are fixed
 * accounts that other makers build on. Writers dealt at random come from ownersOf, which leaves
 * out the home owner, and what she says is added in separate steps.
 */
import { day, hour } from '../core/durations';
import { portraitPath, roomPath } from '../pictures/picture_paths';
import { dealer, type SeededRandom } from '../pictures/seeded_random';
import { newcomerId } from './company_kinds';
import { colors, styles } from './option_lists';
import { nicknames, remarks, replies, reviews, scoreLabels, signatures, talks } from './people_words';
import { populatedCounties } from './taiwan_regions';
import type { Article, Comment, Company, Kind, Review, User, Video, Work } from './world_types';

export const ownerId = 1001;
export const designerId = 2001;

/** The home owner 1001, sixty others after her, and one account for each company, 2001 upwards. */
export function makeUsers(random: SeededRandom, companies: Company[], now: number): User[] {
  const nextSignature = dealer(random, signatures);
  // A function, so that each user gets sets and a visits list of their own. It deals a signature
  // even for the owner, who then overrides it.
  const common = (id: number) => ({
    id,
    signature: nextSignature(),
    sex: random.pick([1, 2] as const),
    regionId: random.pick(populatedCounties).id,
    hasAgreedToTerms: true,
    likes: new Set<never>(),
    hidden: new Set<never>(),
    visits: [],
    createdAt: now - random.int(20, 1500) * day,
  });
  const owner: User = {
    ...common(ownerId),
    role: 'owner',
    nickname: '小澄',
    avatar: portraitPath(ownerId),
    signature: '正在打造第一個家',
    sex: 2,
    regionId: 1,
    mobile: '0912345678',
    email: '',
    registeredBy: 'mobile',
  };
  const others = nicknames.map((nickname, index): User => {
    // Counts from 1002. Company accounts start at 2001, so there is room for 999 nicknames.
    const id = ownerId + 1 + index;
    return {
      ...common(id),
      role: 'owner',
      nickname,
      avatar: portraitPath(id),
      mobile: `0900${String(100_000 + index * 7_311).slice(-6)}`,
      email: '',
      registeredBy: random.pick(['mobile', 'mobile', 'google', 'facebook'] as const),
    };
  });
  // Company 1 has userId 2001, which is designerId, so it gets the fixed email. A company with an
  // empty logo leaves its account an empty avatar.
  const designers = companies.map(
    (company): User => ({
      ...common(company.userId),
      role: 'designer',
      companyId: company.id,
      nickname: company.name,
      avatar: company.logo,
      mobile: '',
      email: company.userId === designerId ? 'designer@example.com' : `company-${company.id}@example.com`,
      registeredBy: 'email',
    }),
  );
  return [owner, ...others, ...designers];
}

/**
 * Keeps the fixed owner out of the dealing, so nothing is written in her name by chance.
 */
const ownersOf = (users: User[]): User[] =>
  users.filter((user) => user.role === 'owner' && user.id !== ownerId);

export function makeReviews(
  random: SeededRandom,
  companies: Company[],
  works: Work[],
  users: User[],
  now: number,
): Review[] {
  const nextText = dealer(random, reviews);
  const nextUser = dealer(random, ownersOf(users));
  const list: Review[] = [];
  for (const company of companies) {
    // Leaves some companies without reviews: the editors, the newcomer, and ids 6, 14, 22 and so
    // on.
    if (company.isEditorial || company.id % 8 === 6 || company.id === newcomerId) continue;
    const count = company.id === 1 ? 14 : random.int(1, 9);
    // The first character of the first designer's name, which replaces {d} in the text; a company
    // without designers gets 陳.
    const family = (company.designers[0]?.name ?? '陳')[0];
    const rooms = works.filter((work) => work.companyId === company.id).flatMap((work) => work.pictures);
    for (let index = 0; index < count; index++) {
      const user = nextUser();
      // Scores are drawn in tenths between 3.8 and 5.0 and put highest first. The total is their
      // mean to one decimal: 4.8, 4.6, 4.5 and 4.0 average 4.475 and give 4.5.
      const scores = random
        .some(scoreLabels, 4)
        .map((label) => ({ label, score: random.int(38, 50) / 10 }))
        .sort((one, other) => other.score - one.score);
      list.push({
        id: list.length + 1,
        companyId: company.id,
        userId: user.id,
        author: user.nickname,
        avatar: user.avatar,
        content: nextText().replace('{d}', family),
        photos: random.some(rooms, random.pick([0, 0, 1, 2, 3, 4])),
        total: Math.round((scores.reduce((sum, { score }) => sum + score, 0) / scores.length) * 10) / 10,
        scores,
        status: '審核通過',
        hasContract: random.chance(0.7),
        isRecommend: random.chance(0.9),
        publishedAt: now - random.int(2, 700) * day,
      });
    }
  }
  const owner = users.find((user) => user.id === ownerId)!;
  for (const review of ownReviews(owner)) {
    // Both id and date read the length before the push. After 100 reviews, hers are 101, 102 and
    // 103, dated 100, 101 and 102 hours back.
    const id = list.length + 1;
    list.push({ id, ...review, publishedAt: now - list.length * hour });
  }
  // Ids were given before this sort, so they do not follow the dates.
  return list.sort((one, other) => other.publishedAt - one.publishedAt);
}

/** What the home owner has written: one of each status. */
function ownReviews({ id, nickname, avatar }: User): Omit<Review, 'id' | 'publishedAt'>[] {
  // Gives the total and three labels the same mark, so the total is still the mean of its scores.
  const stars = (total: number) => ({
    total,
    scores: scoreLabels.slice(0, 3).map((label) => ({ label, score: total })),
  });
  // Spread first in each review, so that later fields win, as isRecommend does in the third.
  const common = { userId: id, author: nickname, avatar, photos: [], hasContract: false, isRecommend: true };
  const [style, space, color] = [styles[1].picture, 'dining', colors[5].picture] as const;
  const table = roomPath({ style, space, color, shape: '4x3', home: 7001, view: 1 });
  return [
    {
      ...common,
      ...stars(5),
      companyId: 1,
      content: '第一次見面就帶了三種平面配置，把我想要的大餐桌擺在最亮的地方。還沒完工，先給溝通過程五顆星！',
      photos: [{ id: 950_001, ...table }],
      status: '審核通過',
      hasContract: true,
    },
    {
      ...common,
      ...stars(5),
      companyId: 5,
      content: '約了週六下午丈量，設計師提早十分鐘到，連樓下的管理規約都先問好了。',
      status: '審核中',
    },
    {
      ...common,
      ...stars(2),
      companyId: 12,
      content: '電話打不通，等了一個禮拜。',
      status: '審核拒絕',
      isRecommend: false,
    },
  ];
}

/** Comments with their replies, newest first. Companies answer questions about their own homes. */
export function makeComments(
  random: SeededRandom,
  content: { works: Work[]; articles: Article[]; videos: Video[] },
  companies: Company[],
  users: User[],
  now: number,
): Comment[] {
  const nextTalk = dealer(random, talks);
  const nextRemark = dealer(random, remarks);
  const nextReply = dealer(random, replies);
  const nextUser = dealer(random, ownersOf(users));
  const list: Comment[] = [];
  let id = 0;
  // Adds one comment and returns its id for replies to name. A topId of 0 marks the start of a
  // thread; answeredId is the comment replied to and falls back to topId.
  const say = (
    about: { kind: Kind; resourceId: number },
    userId: number,
    text: string,
    createdAt: number,
    topId = 0,
    answeredId = topId,
  ): number => {
    list.push({
      id: ++id,
      ...about,
      userId,
      content: text,
      topId,
      answeredId,
      favoriteCount: random.int(0, 40),
      createdAt,
    });
    return id;
  };

  const discuss = (kind: Kind, resource: { id: number; companyId: number }, count: number) => {
    const about = { kind, resourceId: resource.id };
    const company = companies.find((item) => item.id === resource.companyId)!;
    for (let index = 0; index < count; index++) {
      // At least 3 hours back, so that the replies below, at most 2 hours later, do not land in
      // the future.
      const at = now - random.int(3, 2400) * hour;
      if (random.chance(0.6)) {
        const [question, answer] = nextTalk();
        const topId = say(about, nextUser().id, question, at);
        if (random.chance(0.8)) {
          const answerId = say(about, company.userId, answer, at + hour, topId);
          // Stays in the thread of topId but answers the company's reply, so here topId and
          // answeredId differ.
          if (random.chance(0.4)) say(about, nextUser().id, '謝謝回覆！', at + 2 * hour, topId, answerId);
        }
      } else {
        const topId = say(about, nextUser().id, nextRemark(), at);
        // Counts down, so of two replies the first one added has the later date.
        for (let more = random.int(0, 2); more > 0; more--)
          say(about, nextUser().id, nextReply(), at + more * hour, topId);
      }
    }
  };

  for (const article of content.articles)
    discuss('article', article, article.id === 1 ? 24 : random.int(0, 5));
  for (const video of content.videos) discuss('video', video, video.id === 1 ? 14 : random.int(0, 4));
  for (const work of content.works.slice(0, 60)) discuss('work', work, random.int(0, 2));

  // Somebody answers the home owner, so that her message centre has something to tell.
  for (const article of content.articles.slice(0, 6)) {
    const about = { kind: 'article' as const, resourceId: article.id };
    // Article 1 gives 9 hours, article 6 gives 54. Her own comment is an hour older than its
    // answer.
    const at = now - article.id * 9 * hour;
    const topId = say(about, ownerId, nextRemark(), at - hour);
    say(about, nextUser().id, nextReply(), at, topId);
  }

  // A thread of several pages, with numbers to call.
  const [article] = content.articles;
  const about = { kind: 'article' as const, resourceId: article.id };
  const question =
    '想約這週六丈量，麻煩打 0912-345-678 給我，白天可以打公司 02-2345-6789。樓下停車要先登記，記得提前說。';
  const answerer = companies.find(({ id }) => id === article.companyId)!;
  const topId = say(about, nextUser().id, question, now - 2 * hour);
  const answerId = say(about, answerer.userId, '好的，下午會請專人聯絡您！', now - hour, topId);
  // Twenty-three replies a minute apart, the last 37 minutes ago. Minutes 4, 8, 12, 16 and 20
  // answer the company, the others the question.
  for (let minute = 1; minute <= 23; minute++)
    say(
      about,
      nextUser().id,
      nextReply(),
      now - hour + minute * 60_000,
      topId,
      minute % 4 ? topId : answerId,
    );
  // Dates set in whole hours can be equal; the higher id then comes first, which keeps the order
  // fixed.
  return list.sort((one, other) => other.createdAt - one.createdAt || other.id - one.id);
}
