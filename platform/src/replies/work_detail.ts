/*
 * Builds the replies around a work and its pictures: the full work, one picture with its work, a
 * similar work, and the card for passing a picture on. workImage describes a picture both inside a
 * work and at the top of a picture reply. pictureDetail in turn embeds the complete workDetail, so
 * one picture brings along all pictures of its work. The reader's user decides the collected and
 * liked flags, and the origin goes into the shared addresses.
 */
import { forCard } from '../pictures/picture_paths';
import type { Article, Picture, User, Work, World } from '../world';
import { optionName } from '../world';
import { to } from '../world/links';
import { isKept } from './board';
import { company, companyOf } from './company';
import { events } from './events';
import { homeFacts } from './home_facts';
import { image, ratio } from './image';
import { jump } from './jump';
import { day } from './taiwan_time';
import { workRecord } from './work';

/** Who reads, and at which address: both change what a work says of itself. */
type Reading = { world: World; user?: User; origin: string };

/** A work with all its pictures, as its reader sees it. */
export function workDetail({ world, user, origin }: Reading, item: Work) {
  // Articles keep their order in world.articles, whatever the order of articleIds, and an id
  // without an article is passed over.
  const about = world.articles.filter(({ id }) => item.articleIds.includes(id));
  // Likes are kept as keys of kind and id, so work 7 is looked up as `work:7`; without a user the
  // answer is false. The honors carry only their names here, whereas workCard adds an id to each.
  return {
    ...workRecord(world, item, origin),
    favor_count: item.favorCount,
    is_collect: isKept(world, user, 'work', item.id),
    is_favor: user?.likes.has(`work:${item.id}`) ?? false,
    honors: item.honors.map(({ name }) => ({ h_name: name })),
    company: company(world, companyOf(world, item.companyId)),
    images: item.pictures.map((picture) => workImage({ world, user, origin }, picture)),
    articles: about.map(workArticle),
  };
}

const workArticle = ({ id, title, publishedAt, cover }: Article) => ({
  id,
  title,
  publish_time: day(publishedAt),
  open_app_params: jump(to.article(id)),
  cover_img: image(cover),
});

function workImage({ world, user, origin }: Reading, picture: Picture) {
  // `url` is the path that forCard makes for the picture, and watermark_url is its stored url.
  // Both the shared address and the jump lead to the work, since they use workId and not the
  // picture's own id.
  return {
    id: picture.id,
    w_id: picture.workId,
    space_cn: optionName(world.options.space, picture.spaceId),
    url: forCard(picture),
    watermark_url: picture.url,
    share_url: `${origin}/works/${picture.workId}`,
    aspect_ratio: ratio(picture),
    open_app_params: jump(to.work(picture.workId)),
    is_collect: isKept(world, user, 'img', picture.id),
  };
}

/** A picture of a feed, a search, a board or a history, with the whole work that it belongs to. */
export function pictureDetail(reading: Reading, picture: Picture) {
  const { world } = reading;
  // The owner comes from the picture's own companyId, while the nested work looks up its company
  // by the work's companyId.
  const owner = companyOf(world, picture.companyId);
  // Style and colour at this level are those of the picture; the nested work has its own facts.
  // The picture's workId must belong to a work in the world: the `!` only quiets the type checker,
  // and workDetail would throw on undefined.
  return {
    ...workImage(reading, picture),
    style_cn: optionName(world.options.style, picture.styleId),
    color_scheme: optionName(world.options.img_colors, picture.colorId),
    company: {
      id: owner.id,
      user_id: owner.userId,
      name: owner.name,
      logo_url: owner.logo,
      has_im: owner.hasChat ? 1 : 0,
      is_open_message: owner.takesConsultations ? 1 : 0,
      open_app_params: jump(to.company(owner.id)),
    },
    work: workDetail(reading, world.works.find(({ id }) => id === picture.workId)!),
    events: events(206, 'img', picture.id, to.work(picture.workId)),
  };
}

/** A work that may please whoever looks at another one. */
export function similarWork(world: World, item: Work) {
  const owner = companyOf(world, item.companyId);
  // The id stays as stored while view_count becomes text, a mixture that neither workCard nor
  // workRecord has.
  return {
    id: item.id,
    name: item.name,
    ...homeFacts(world, item),
    view_count: `${item.viewCount}`,
    is_vr: item.panorama !== undefined,
    is_ad: owner.isAd,
    open_app_params: jump(to.work(item.id)),
    company: company(world, owner),
    cover_img: image(item.cover),
    events: events(202, 'work', item.id, to.work(item.id)),
  };
}

/** What a card with one picture says when it is passed on. */
export function pictureCard({ world, origin }: Reading, picture: Picture) {
  const owner = companyOf(world, picture.companyId);
  // As in pictureDetail, the work has to exist, because its name and id are read below without a
  // check.
  const work = world.works.find(({ id }) => id === picture.workId)!;
  const { style_cn, size_cn, region_cn } = homeFacts(world, work);
  // Empty facts drop out before joining, so no stray separator remains: `Modern`, `Taipei` and an
  // empty size give `Modern | Taipei`.
  return {
    service_exist: true,
    service_logo: owner.logo,
    service_name: owner.name,
    work_name: work.name,
    label: [style_cn, region_cn, size_cn].filter(Boolean).join(' | '),
    img_src: picture.url,
    aspect_ratio: `${ratio(picture)}`,
    link: `${origin}/works/${work.id}`,
  };
}
