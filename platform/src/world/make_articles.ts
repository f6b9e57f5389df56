/*
 * Makes guides, activities and stories of finished homes, each an Article with ready HTML.
 * makeArticles settles the counts and dates first, then hands over to makeGuide, makeActivity or
 * makeVisit by the position in a cycle of fifteen. Companies and works must be made before, and a
 * visit writes its article id back into its work. The draws share one random source, so adding or
 * moving a draw changes what is drawn after it.
 */
import { day } from '../core/durations';
import {
  materialBoardPath,
  portraitPath,
  roomPath,
  type Shape,
  sitePath,
  spaceNames,
} from '../pictures/picture_paths';
import { dealer, type SeededRandom } from '../pictures/seeded_random';
import { figure, heading, list, paragraph, table, workCard, youtubeFrame } from './article_html';
import {
  activities,
  type GuideSubject,
  guideSubjects,
  highlights,
  ownerRequires,
  visitOpenings,
  visitParts,
} from './article_words';
import { personName, youtubeId } from './make_companies';
import { colors, styles } from './option_lists';
import { counties } from './taiwan_regions';
import type { Article, Company, Photo, Work } from './world_types';

/** What an article has whatever it is about. */
type Common = Pick<Article, 'id' | 'viewCount' | 'collectCount' | 'favorCount' | 'publishedAt'>;

/** The editors' guides, activities, and visits to finished homes, in turns. */
export function makeArticles(
  random: SeededRandom,
  companies: Company[],
  works: Work[],
  count: number,
  now: number,
): Article[] {
  // There must be an editorial company, since it signs the guides and some of the activities.
  const editorial = companies.find((company) => company.isEditorial)!;
  // One entry for each title, with labelId counted from 1 by the subject's position. The list is
  // used up by shift below, so no entry serves twice.
  const guides = random.shuffled(
    guideSubjects.flatMap((subject, index) =>
      subject.titles.map((title) => ({ subject, labelId: index + 1, title })),
    ),
  );
  const nextActivity = dealer(random, activities);
  const nextWords = {
    opening: dealer(random, visitOpenings),
    ownerRequire: dealer(random, ownerRequires),
    highlight: dealer(random, highlights),
  };

  return Array.from({ length: count }, (_, index): Article => {
    // Of fifteen turns, 3, 7 and 11 are guides, 9 is an activity and the other eleven are visits.
    // Once the guides run out, their turns become visits too.
    const turn = index % 15;
    // With next() between 0 and 1, article 1 falls in the latest 2.6 days, article 2 in the 2.6
    // days before that, and so on, so ids rise as dates go back.
    const common: Common = {
      id: index + 1,
      viewCount: random.int(90, 120_000),
      collectCount: random.int(0, 5200),
      favorCount: random.int(0, 3100),
      publishedAt: now - Math.floor((index + random.next()) * 2.6 * day),
    };
    const guide = turn % 4 === 3 ? guides.shift() : undefined;
    if (guide) return makeGuide(random, common, editorial, guide);
    // Steps of 11 spread neighbouring articles over the works: with 30 works, positions 0 to 3
    // give 0, 11, 22 and 3.
    const work = works[(index * 11) % works.length];
    const company = companies.find((item) => item.id === work.companyId)!;
    // Fifteen is odd, so the host alternates: position 9 goes to the editors, position 24 to the
    // company of the chosen work.
    if (turn === 9) return makeActivity(random, common, index % 2 ? editorial : company, nextActivity());
    return makeVisit(random, common, company, work, nextWords, turn % 2 === 0);
  });
}

type Guide = { subject: GuideSubject; labelId: number; title: string };

function makeGuide(random: SeededRandom, common: Common, editorial: Company, guide: Guide): Article {
  const { subject, labelId, title } = guide;
  const photos = articlePhotos(random, common.id, 3);
  const sections = random.some(subject.sections, random.int(3, 5));
  const intro = random.pick(subject.intros);
  // Three photos serve up to five sections: the first stands under the intro, the others in
  // sections 2 and 3, and later sections find none and go without.
  return {
    ...common,
    ...aboutNoWork(editorial, intro, photos),
    type: '攻略',
    title,
    labelIds: [labelId],
    html: [
      paragraph(intro),
      figure(photos[0], title),
      ...sections.flatMap(([name, text], part) => [
        heading(`${part + 1}. ${name}`),
        paragraph(text),
        ...(part > 0 && photos[part] ? [figure(photos[part], name)] : []),
      ]),
      ...(subject.table ? [heading('一張表看懂'), table(subject.table)] : []),
      heading('編輯小提醒'),
      list(subject.tips),
      ...(common.id % 3 === 0 ? [youtubeFrame(youtubeId(random))] : []),
      paragraph('裝修沒有標準答案，只有適合你的答案。把這篇收藏起來，下次見設計師時帶著去。'),
    ].join(''),
  };
}

function makeActivity(
  random: SeededRandom,
  common: Common,
  host: Company,
  [title, text]: [title: string, text: string],
): Article {
  const photos = articlePhotos(random, common.id, 2);
  return {
    ...common,
    ...aboutNoWork(host, text, photos),
    type: '活動',
    title: `${host.name}｜${title}`,
    labelIds: [8],
    html: [
      figure(photos[0], title),
      paragraph(text),
      heading('怎麼參加'),
      list(['在這裡留下聯絡方式', '等候專人確認時段', '當天帶著平面圖出發']),
      figure(photos[1]),
    ].join(''),
  };
}

/**
 * The fields that guides and activities fill alike; workId 0 means no work. firstSentence loses
 * its full stop, and an intro without one is kept whole.
 */
const aboutNoWork = (host: Company, intro: string, photos: Photo[]) => ({
  companyId: host.id,
  workId: 0,
  intro,
  firstSentence: intro.split('。')[0],
  ownerRequire: '',
  designHighlight: '',
  author: host.name,
  authorAvatar: host.logo,
  cover: photos[0],
  photos,
});

type VisitWords = Record<'opening' | 'ownerRequire' | 'highlight', () => string>;

/** A finished home, told by whoever lives there (an unboxing) or by the company that made it. */
function makeVisit(
  random: SeededRandom,
  common: Common,
  company: Company,
  work: Work,
  nextWords: VisitWords,
  isUnboxing: boolean,
): Article {
  const { id } = common;
  const region = counties.find((item) => item.id === work.regionId)!.name;
  const opening = nextWords
    .opening()
    .replace('{who}', '屋主')
    .replace('{size}', String(work.size))
    .replace('{region}', region);
  const parts = random.some(visitParts, random.int(4, 6));
  const ownerRequire = nextWords.ownerRequire();
  const designHighlight = nextWords.highlight();
  const style = styles.find((item) => item.id === work.styleId)!;
  const homeName = work.name.split('｜')[0];
  // Changes the work that was passed in, so that it links back to the article. Running
  // makeArticles again on the same works would add ids a second time.
  work.articleIds.push(id);
  // The work needs at least two pictures: the first opens the text, the second is the cover and
  // also goes with the first part. Parts beyond the last picture have none.
  return {
    ...common,
    type: isUnboxing ? '開箱文' : '個案文',
    companyId: company.id,
    workId: work.id,
    title: isUnboxing
      ? `開箱｜${homeName}：${region}${work.size}坪${style.name}`
      : `${homeName}，${designHighlight}`,
    intro: work.concept.split('\n')[0],
    firstSentence: opening,
    ownerRequire,
    designHighlight,
    author: isUnboxing ? personName(random) : company.name,
    authorAvatar: isUnboxing ? portraitPath(4000 + id) : company.logo,
    labelIds: [work.kindId === 3 ? 4 : random.int(1, guideSubjects.length)],
    cover: work.pictures[1],
    before: photoBefore(work, id),
    photos: work.pictures,
    html: [
      paragraph(opening),
      figure(work.pictures[0], work.name),
      ...work.concept.split('\n').slice(0, 2).map(paragraph),
      ...parts.flatMap(([name, text], part) => [
        heading(name),
        paragraph(text),
        ...(work.pictures[part + 1] ? [figure(work.pictures[part + 1], name)] : []),
      ]),
      heading('這個家的資料'),
      list([
        `地點：${region}${work.section}`,
        `坪數：${work.size}坪`,
        `風格：${style.name}`,
        `設計：${company.name}`,
      ]),
      workCard(work),
    ].join(''),
  };
}

/** The living room as a building site. */
function photoBefore(work: Work, articleId: number): Photo {
  // Goes by the work and not the article, so two visits to one home ask for the same building site
  // under different photo ids.
  const path = sitePath({
    style: styles.find((item) => item.id === work.styleId)!.picture,
    space: 'living',
    color: colors.find((item) => item.id === work.cover.colorId)!.picture,
    shape: '4x3',
    home: work.id,
    view: 0,
  });
  return { id: 600_000 + articleId, ...path };
}

function articlePhotos(random: SeededRandom, id: number, count: number): Photo[] {
  const shapes: Shape[] = ['4x3', '3x2', '16x9'];
  return Array.from({ length: count }, (_, view) => {
    // Even articles open with a board of materials, odd ones with a room. Space and colour are
    // drawn for rooms only.
    const style = random.pick(styles).picture;
    const path =
      view === 0 && id % 2 === 0
        ? materialBoardPath(style, '4x3', id)
        : roomPath({
            style,
            space: random.pick(spaceNames),
            color: random.pick(colors).picture,
            shape: shapes[view % 3],
            home: 6000 + id,
            view,
          });
    // Article 12, view 2 gives 500122. Ids stay unique for up to ten photos an article, and clear
    // of the range of photoBefore while article ids are under 10000.
    return { id: 500_000 + id * 10 + view, ...path };
  });
}
