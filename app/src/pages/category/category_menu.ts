import { from, int, Model, type ModelClass, many, text } from '@atrio/network';

/** A label, or a group of them. */
export class CategoryMenu extends Model({
  id: int,
  name: text,
  /** 1: stands out among the others. */
  isHighlight: from('is_highlight', int),
  childrenLabels: from(
    'children_labels.data',
    many((): ModelClass<CategoryMenu> => CategoryMenu),
  ),
}) {}

/** All groups; the labels that the platform recommends come beside them. */
export class CategoryMenuData extends Model({
  data: many(CategoryMenu),
  recommendLabelName: from('meta.recommend_Label_name', text),
  recommendLabels: from('meta.recommend_labels', many(CategoryMenu)),
}) {
  /** The recommended labels as the first group; it has no id. */
  get menus(): CategoryMenu[] {
    const recommended = new CategoryMenu({ name: this.recommendLabelName });
    recommended.childrenLabels = this.recommendLabels;
    return [recommended, ...this.data];
  }
}
