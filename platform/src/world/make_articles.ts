import {
  materialBoardPath,
  portraitPath,
  roomPath,
  type Shape,
  sitePath,
  spaceNames,
} from '../pictures/picture_paths';
import { dealer, type SeededRandom } from '../pictures/seeded_random';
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

const day = 86_400_000;

const escapeHtml = (text: string): string => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
const paragraph = (text: string): string => `<p>${escapeHtml(text)}</p>`;
/** Below an empty line, as editors write them. */
const heading = (text: string): string => `<p><br></p><h2>${escapeHtml(text)}</h2>`;
const list = (items: string[]): string =>
  `<ul>${items.map((item) => `<li>${escapeHtml(item)}</li>`).join('')}</ul>`;
const figure = (photo: Photo, caption = ''): string =>
  `<p><img src="${photo.url}" data-width="${photo.width}" data-height="${photo.height}" alt="${escapeHtml(caption)}"></p>`;

function table({ head, rows }: NonNullable<GuideSubject['table']>): string {
  const line = (cells: string[], tag: 'th' | 'td') =>
    `<tr>${cells.map((cell) => `<${tag}>${cell}</${tag}>`).join('')}</tr>`;
  return `<table><thead>${line(head, 'th')}</thead><tbody>${rows.map((row) => line(row, 'td')).join('')}</tbody></table>`;
}

const workCard = (work: Work): string =>
  `<a class="article-work-view" href="/works/${work.id}"><div class="work-img-arr">${work.pictures
    .slice(0, 3)
    .map((photo) => `<div><img class="work-img" src="${photo.url}"></div>`)
    .join(
      '',
    )}<div><span class="num">${work.pictures.length}</span></div></div><div class="tip-view">${escapeHtml(work.name)}</div></a>`;

const youtubeFrame = (id: string): string =>
  `<iframe src="https://www.youtube.com/embed/${id}" allowfullscreen></iframe>`;

export function makeArticles(
  random: SeededRandom,
  companies: Company[],
  works: Work[],
  count: number,
  now: number,
): Article[] {
  const editorial = companies.find((company) => company.isEditorial)!;
  const guides = random.shuffled(
    guideSubjects.flatMap((subject, index) => subject.titles.map((title) => ({ subject, index, title }))),
  );
  const nextActivity = dealer(random, activities);
  const nextOpening = dealer(random, visitOpenings);
  const nextRequire = dealer(random, ownerRequires);
  const nextHighlight = dealer(random, highlights);
  let guide = 0;

  return Array.from({ length: count }, (_, index): Article => {
    const id = index + 1;
    const turn = index % 15;
    const common = {
      id,
      viewCount: random.int(90, 120_000),
      collectCount: random.int(0, 5200),
      favorCount: random.int(0, 3100),
      publishedAt: now - Math.floor((index + random.next()) * 2.6 * day),
    };
    if (turn % 4 === 3 && guide < guides.length) {
      const { subject, index: subjectIndex, title } = guides[guide++];
      const photos = articlePhotos(random, id, 3);
      const sections = random.some(subject.sections, random.int(3, 5));
      const intro = random.pick(subject.intros);
      return {
        ...common,
        type: '攻略',
        companyId: editorial.id,
        workId: 0,
        title,
        intro,
        firstSentence: intro.split('。')[0],
        ownerRequire: '',
        designHighlight: '',
        author: 'Atrio 編輯部',
        authorAvatar: editorial.logo,
        labelIds: [subjectIndex + 1],
        cover: photos[0],
        photos,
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
          ...(id % 3 === 0 ? [youtubeFrame(youtubeId(random))] : []),
          paragraph('裝修沒有標準答案，只有適合你的答案。把這篇收藏起來，下次見設計師時帶著去。'),
        ].join(''),
      };
    }
    const work = works[(index * 11) % works.length];
    const company = companies.find((item) => item.id === work.companyId)!;
    if (turn === 9) {
      const host = id % 2 ? company : editorial;
      const [title, text] = nextActivity();
      const photos = articlePhotos(random, id, 2);
      return {
        ...common,
        type: '活動',
        companyId: host.id,
        workId: 0,
        title: `${host.name}｜${title}`,
        intro: text,
        firstSentence: text.split('。')[0],
        ownerRequire: '',
        designHighlight: '',
        author: host.name,
        authorAvatar: host.logo,
        labelIds: [8],
        cover: photos[0],
        photos,
        html: [
          figure(photos[0], title),
          paragraph(text),
          heading('怎麼參加'),
          list(['在這裡留下聯絡方式', '等候專人確認時段', '當天帶著平面圖出發']),
          figure(photos[1]),
        ].join(''),
      };
    }

    const isUnboxing = turn % 2 === 0;
    const region = counties.find((item) => item.id === work.regionId)!.name;
    const fill = (text: string) =>
      text.replace('{who}', '屋主').replace('{size}', String(work.size)).replace('{region}', region);
    const opening = fill(nextOpening());
    const parts = random.some(visitParts, random.int(4, 6));
    const ownerRequire = nextRequire();
    const designHighlight = nextHighlight();
    const style = styles.find((item) => item.id === work.styleId)!;
    const color = colors.find((item) => item.id === work.cover.colorId)!;
    const before: Photo = {
      id: 600_000 + id,
      ...sitePath({
        style: style.picture,
        space: 'living',
        color: color.picture,
        shape: '4x3',
        home: work.id,
        view: 0,
      }),
    };
    work.articleIds.push(id);
    return {
      ...common,
      type: isUnboxing ? '開箱文' : '個案文',
      companyId: company.id,
      workId: work.id,
      title: isUnboxing
        ? `開箱｜${work.name.split('｜')[0]}：${region}${work.size}坪${style.name}`
        : `${work.name.split('｜')[0]}，${designHighlight}`,
      intro: work.concept.split('\n')[0],
      firstSentence: opening,
      ownerRequire,
      designHighlight,
      author: isUnboxing ? personName(random) : company.name,
      authorAvatar: isUnboxing ? portraitPath(4000 + id) : company.logo,
      labelIds: [work.kindId === 3 ? 4 : random.int(1, guideSubjects.length)],
      cover: work.pictures[1],
      before,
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
  });
}

function articlePhotos(random: SeededRandom, id: number, count: number): Photo[] {
  const shapes: Shape[] = ['4x3', '3x2', '16x9'];
  return Array.from({ length: count }, (_, view) => {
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
    return { id: 500_000 + id * 10 + view, ...path };
  });
}
