import { from, Model, one, text } from '@atrio/network';
import { observable } from 'mobx';
import { AppJumpModel } from './app_jump_model';
import { CompanyModel } from './company_model';

export class ArticleModel extends Model({
  id: text,
  title: text,
  intro: text,
  viewCount: from('view_count', text),
  favorCount: from('favor_count', text),
  collectCount: from('collect_count', text),
  /** The picture's address itself. */
  coverImg: from('cover_img', text),
  company: one(CompanyModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {
  /** Picked, in lists from which articles are chosen. */
  @observable accessor selected = false;
}
