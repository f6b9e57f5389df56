/*
 * Makes the videos, some visiting a finished home and some teaching a lesson, together with their
 * viewers' comments. Each video starts from a work, which supplies the style and colour of the
 * cover and, for a visit, also the company and the title. Besides returning the list, it writes
 * the new ids into the works' `videoIds`, so it must run once per set of works. At the end two
 * videos are overwritten with fixed cases.
 */
import { day, hour } from '../core/durations';
import { portraitPath, roomPath } from '../pictures/picture_paths';
import { dealer, type SeededRandom } from '../pictures/seeded_random';
import { youtubeId } from './make_companies';
import { colors, spaces, styles } from './option_lists';
import { nicknames, youtubeRemarks } from './people_words';
import type { Article, Company, Video, Work, YoutubeComment } from './world_types';

const visitTitles = [
  '走進{size}坪的{style}宅，屋主最後悔的一件事',
  '{company}帶你逛：{work}',
  '只花三個月，這間房子變了一個樣',
  '一鏡到底：{work}',
  '屋主親自導覽｜{size}坪住得下全家',
  '設計師自己挑的五個細節｜{work}',
  '從毛胚到入住，四分鐘看完',
  '為什麼這扇門要開在這裡？',
];
const lessonTitles = [
  '三分鐘學會看平面圖',
  '十種木地板踩給你聽',
  '浴室防水到底做幾道？工地實拍',
  '搬家前一定要量的六個尺寸',
  '小坪數的五個視覺魔法',
  '窗簾一次搞懂：紗簾、調光簾、木百葉',
  '老師傅示範：牆角怎麼收才漂亮',
  '燈光只差這一步，客廳像飯店',
  '租屋也能改！不用釘子的布置法',
  '為什麼你家沙發怎麼擺都怪？',
];
const labelNames = ['開箱', '設計師說', '工地直擊', '裝修知識', '小坪數', '老屋', '收納', '燈光'];

export function makeVideos(
  random: SeededRandom,
  companies: Company[],
  works: Work[],
  articles: Article[],
  count: number,
  now: number,
): Video[] {
  // There has to be an editorial company, since the lessons are published under it.
  const editorial = companies.find((company) => company.isEditorial)!;
  const nextVisit = dealer(random, visitTitles);
  const nextLesson = dealer(random, lessonTitles);
  const nextRemark = dealer(random, youtubeRemarks);

  // Calls itself at most one level deep, because an answer is made with `mayHaveReplies` false. An
  // answer is dated a day after its comment, and both are capped at an hour before `now`, so
  // nothing comes from the future.
  const remark = (at: number, mayHaveReplies: boolean): YoutubeComment => {
    const author = random.int(0, nicknames.length - 1);
    return {
      author: nicknames[author],
      avatar: portraitPath(1002 + author),
      content: nextRemark(),
      favoriteCount: random.int(0, 320),
      createdAt: Math.min(at, now - hour),
      replies: mayHaveReplies && random.chance(0.3) ? [remark(at + day, false)] : [],
    };
  };

  const videos = Array.from({ length: count }, (_, index): Video => {
    const id = index + 1;
    // Every third video is a lesson until there are as many as lesson titles: with ten titles
    // these are indexes 2, 5 and so on up to 29, and from 30 on all are visits.
    const isLesson = index % 3 === 2 && index < lessonTitles.length * 3;
    const work = works[(index * 13 + 4) % works.length];
    const company = isLesson ? editorial : companies.find((item) => item.id === work.companyId)!;
    const style = styles.find((item) => item.id === work.styleId)!;
    // Each `replace` fills only the first occurrence of its placeholder, so a title may use each
    // one once. A title without placeholders passes through unchanged.
    const title = isLesson
      ? nextLesson()
      : nextVisit()
          .replace('{size}', String(work.size))
          .replace('{style}', style.name)
          .replace('{company}', company.name)
          .replace('{work}', work.name);
    // Each video has its own span of six days, so index 3 falls 18 to 24 days ago and the list is
    // newest first without sorting.
    const publishedAt = now - Math.floor((index + random.next()) * 6 * day);
    if (!isLesson) work.videoIds.push(id);
    // A lesson has `workId` 0 and its own `home` number from 9000 up, so its cover does not pass
    // for the work's home. The article is still looked up through the work, and is 0 when none
    // matches.
    return {
      id,
      companyId: company.id,
      workId: isLesson ? 0 : work.id,
      articleId: articles.find((article) => article.workId === work.id)?.id ?? 0,
      youtubeId: youtubeId(random),
      channel: isLesson ? 'Atrio 裝修教室' : company.name,
      title,
      intro: isLesson
        ? '編輯部把三個小時的採訪剪成幾分鐘，只留下裝修時真的用得到的部分。'
        : `${work.concept.split('\n')[0]}這一集，我們跟著設計師慢慢逛一圈。`,
      labels: random.some(labelNames, random.int(1, 3)),
      seconds: random.int(65, 960),
      cover: {
        id: 400_000 + id,
        ...roomPath({
          style: style.picture,
          space: spaces[(index * 2) % 5].picture,
          color: colors.find((item) => item.id === work.cover.colorId)!.picture,
          shape: '16x9',
          home: isLesson ? 9000 + id : work.id,
          view: 20,
        }),
      },
      watchCount: random.int(300, 480_000),
      collectCount: random.int(0, 3600),
      favorCount: random.int(0, 8800),
      youtubeComments: Array.from({ length: random.int(0, 7) }, () =>
        remark(publishedAt + random.int(1, 40) * day, true),
      ),
      publishedAt,
    };
  });
  // Replaced only after all videos exist, so the random draws stay the same. The checks matter
  // when `count` is below 5.
  const [first, , , , fifth] = videos;
  if (first) first.youtubeComments = discussion(first.publishedAt);
  if (fifth) Object.assign(fifth, { youtubeId: '', youtubeComments: [] });
  return videos;
}

/** Of three comments the first has more answers than its row shows, the last none. */
function discussion(at: number): YoutubeComment[] {
  // One index chooses author, text, likes and time: index 3 has 36 likes and comes 40 minutes
  // after `at`. Indexes go up to 6, so both word lists need at least seven entries.
  const said = (index: number, replies: YoutubeComment[] = []): YoutubeComment => ({
    author: nicknames[index],
    avatar: portraitPath(1002 + index),
    content: youtubeRemarks[index],
    favoriteCount: index * 12,
    createdAt: at + (index + 1) * 600_000,
    replies,
  });
  return [said(0, [said(3), said(4), said(5)]), said(1, [said(6)]), said(2)];
}
