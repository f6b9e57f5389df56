import { flag, from, int, loose, Model, many, one, text } from '@atrio/network';
import { observable } from 'mobx';
import { AppJumpModel } from './app_jump_model';
import { ArticleModel } from './article_model';
import { CompanyModel } from './company_model';
import { ESEventModel } from './es_event_model';
import { ImageModel } from './image_model';

/** A work as the older endpoints send it: panorama lists, the browsing history, a company's works to send. */
export class OldWorkModel extends Model({
  id: text,
  title: text,
  viewCount: from('view_count', text),
  style: text,
  size: text,
  budget: text,
  region: text,
  workStyle: from('work_style', text),
  workKind: from('work_kind', text),
  isNew: from('is_new', flag),
  isVr: from('is_vr', flag),
  image: one(ImageModel),
  company: one(CompanyModel),
  article: one(ArticleModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {
  /** Picked, in lists from which works are chosen. */
  @observable accessor selected = false;

  get labelStr(): string {
    return hashLine([this.style, this.size, this.region]);
  }

  get worksLabel(): string {
    return `  # ${this.workStyle} ${this.workKind}`;
  }
}

/** An award of a work. */
export class WorkHonorsModel extends Model({ id: text, name: from('h_name', text) }) {}

/** A work in the works list, on company pages and in articles: what to take for a card. */
export class WorkModel extends Model({
  id: text,
  name: text,
  styleCn: from('style_cn', text),
  sizeCn: from('size_cn', text),
  regionCn: from('region_cn', text),
  kindCn: from('kind_cn', text),
  budgetCn: from('budget_cn', text),
  roomCn: from('room_cn', text),
  isRepresent: from('is_represent', flag),
  viewCount: from('view_count', text),
  /** What the company pays for: "base", "plus", any other for the highest, "" for nothing. */
  adLevel: from('ad_level', text),
  honors: many(WorkHonorsModel),
  coverImg: from('cover_img', one(ImageModel)),
  company: one(CompanyModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  click: from('events.click', one(ESEventModel)),
  exposure: from('events.exposure', one(ESEventModel)),
}) {
  get labelStr(): string {
    return hashLine([this.styleCn, this.sizeCn, this.regionCn]);
  }

  get labelWrapper(): string {
    const words = [this.sizeCn, this.roomCn, this.styleCn, this.budgetCn].filter(Boolean).join(' ');
    return words && `「${words}」`;
  }
}

/** The work that an article about it belongs to: more words, no pictures, numbers as numbers. */
export class ArticleWorkModel extends Model(
  {
    id: int,
    styleCn: from('style_cn', text),
    kindCn: from('kind_cn', text),
    sizeCn: from('size_cn', text),
    regionCn: from('region_cn', text),
    budgetCn: from('budget_cn', text),
  },
  loose,
) {}

/** "#北歐風、32坪", of the words that there are. */
export function hashLine(words: readonly string[]): string {
  const line = words.filter(Boolean).join('、');
  return line && `#${line}`;
}
