import { flag, from, int, live, Model, many, one, shared, strict, text, texts } from '@atrio/network';
import { CompanyModel } from '../../models/company_model';
import { HouseInfo } from '../../models/house_info_model';
import { ImageModel } from '../../models/image_model';

class LabelUrlItem extends Model({ name: text }) {}

/** An article with its text. */
export class ArticleDetailBean extends Model({
  id: int,
  name: text,
  author: text,
  publishTime: from('publish_time', text),
  viewCount: from('view_count', text),
  commentCount: live(from('comment_count', int)),
  favorCount: shared('article', from('favor_count', int)),
  collectCount: shared('article', from('collect_count', int)),
  isFavor: shared('article', from('is_favor', flag)),
  isCollect: shared('article', from('is_collect', flag)),
  /** HTML. */
  content: text,
  /** The addresses of its pictures, in order. */
  imgs: texts,
  category: text,
  /** What the owner says first. Editors leave signs of HTML in it. */
  firstSentence: ({ first_sentence }) =>
    strict.text(first_sentence).replaceAll('&nbsp;', '').replaceAll('&amp;', '&'),
  coverImg: from('cover_img', one(ImageModel)),
  company: one(CompanyModel),
  houseInfo: from('house_info', one(HouseInfo)),
  labelUrl: from('open_app_url.label_url', many(LabelUrlItem)),
  /** The work that it is about; below 1 for none. */
  workId: from('work_id', int),
}) {
  /** It shows a finished home, and puts its designer first. */
  get isUnboxing(): boolean {
    return ['開箱文', '個案文'].includes(this.category);
  }

  get labels(): string[] {
    return this.labelUrl.map(({ name }) => name).filter(Boolean);
  }

  /** Whether a design company stands behind it, and not our own editors. */
  get hasCompany(): boolean {
    return this.company.name !== '' && !this.company.isSelfEditorialDepartment;
  }
}
