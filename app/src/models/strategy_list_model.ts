import { from, int, Model, type ModelClass, many, one, text } from '@atrio/network';
import { AppJumpModel } from './app_jump_model';
import { ImageModel } from './image_model';

/** The article behind an entry of the guide. */
class StrategySourceModel extends Model({
  id: int,
  article_count: int,
  cover_img: one(ImageModel),
}) {}

class StrategyHomeBanner extends Model({ id: int, text, cover_img: text }) {}

/** A node of the decoration guide: groups hold entries, these hold items, and those hold labels. */
export class StrategyListModel extends Model({
  id: int,
  name: text,
  description: text,
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  children: from(
    'children_labels',
    many((): ModelClass<StrategyListModel> => StrategyListModel),
  ),
  source: one(StrategySourceModel),
  banners: many(StrategyHomeBanner),
  /** The icon of a group. */
  cover_img: one(ImageModel),
}) {}
