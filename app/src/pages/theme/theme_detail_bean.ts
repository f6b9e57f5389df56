import { flag, from, int, Model, many, one, shared, text } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';
import { ArticleModel } from '../../models/article_model';

/** An entry of a topic: an article of the platform, or a link with texts of its own. */
class ThemeAssociate extends Model({
  type: text,
  title: text,
  intro: text,
  coverImg: from('cover_img', text),
  url: text,
  article: one(ArticleModel),
}) {}

class ThemeGroup extends Model({
  name: text,
  /** Whether its name stands above its entries. */
  isShow: from('is_show', flag),
  associates: from('assocs.data', many(ThemeAssociate)),
}) {}

export class ThemeRecommend extends Model({
  topicId: from('topic_id', int),
  title: text,
  coverImg: from('cover_img', text),
}) {}

/** A topic with all that belongs to it. */
export class ThemeDetailBean extends Model({
  title: text,
  intro: text,
  /** How its entries are drawn: "large", "small" or "company". */
  mode: text,
  isFavor: shared('topic', flag),
  isCollect: shared('topic', flag),
  favorCount: shared('topic', from('favor_count', int)),
  collectCount: shared('topic', from('collect_count', int)),
  lineShareCount: from('line_share_count', text),
  fbShareCount: from('fb_share_count', text),
  groups: from('groups.data', many(ThemeGroup)),
  shareUrl: from('meta.share_url', text),
  recommend: from('meta.recommend', many(ThemeRecommend)),
}) {}

type CardMode = 'large' | 'small' | 'company';

export type ThemeRow = { mode: 'title'; title: string } | { mode: CardMode; article: ArticleModel };

/** The groups of a topic as one list. */
export function themeRows({ groups, mode }: ThemeDetailBean): ThemeRow[] {
  return groups.flatMap(({ name, isShow, associates }): ThemeRow[] => {
    const articles = associates.flatMap((entry) => articleOf(entry) ?? []);
    const cards = articles.map((article) => ({ mode: rowMode(mode, article), article }));
    return isShow ? [{ mode: 'title', title: name }, ...cards] : cards;
  });
}

/** Large cards say whose article it is, where that is known. */
function rowMode(mode: string, { company }: ArticleModel): CardMode {
  if (mode === 'small' || mode === 'company') return mode;
  return mode === 'large' && company.name ? 'company' : 'large';
}

function articleOf({ type, article, title, intro, coverImg, url }: ThemeAssociate): ArticleModel | undefined {
  if (type === 'article') return article;
  if (type !== 'link') return undefined;
  const appJumpModel = AppJumpModel.to(800, { jump_url: url });
  return Object.assign(new ArticleModel(), { title, intro, coverImg, url, appJumpModel });
}
