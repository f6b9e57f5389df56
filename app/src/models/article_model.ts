/*
 * Maps an article's JSON to a model, with the company and the jump target as nested models. The
 * selected flag stands outside the field map, so it is observable state of the app, not article
 * data.
 */
import { from, Model, one, shared, text } from '@atrio/network';
import { observable } from 'mobx';
import { AppJumpModel } from './app_jump_model';
import { CompanyModel } from './company_model';

export class ArticleModel extends Model({
  id: text,
  title: text,
  intro: text,
  viewCount: from('view_count', text),
  favorCount: shared('article', from('favor_count', text)),
  collectCount: shared('article', from('collect_count', text)),
  /** The picture's address itself. */
  coverImg: from('cover_img', text),
  company: one(CompanyModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {
  /** Picked, in lists from which articles are chosen. */
  @observable accessor selected = false;
}
