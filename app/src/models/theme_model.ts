import { from, isJsonMap, Model, one, shared, strict, text, toList } from '@atrio/network';
import { observable } from 'mobx';
import { AppJumpModel } from './app_jump_model';

/** A topic ("專題"): articles about one subject. */
export class ThemeModel extends Model({
  id: text,
  title: text,
  intro: text,
  favorCount: shared('topic', from('favor_count', text)),
  collectCount: shared('topic', from('collect_count', text)),
  viewCount: from('view_count', text),
  /** How many articles there are. */
  articles: text,
  /** Addresses of the pictures. */
  images: ({ items }) =>
    toList(items)
      .filter(isJsonMap)
      .map((item) => strict.text(item.image_url)),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {
  /** Picked, in lists from which topics are chosen. */
  @observable accessor selected = false;
}
