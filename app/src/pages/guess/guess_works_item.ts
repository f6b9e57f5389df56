import { flag, from, int, Model, many, one, shared, text } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';
import { ImageModel } from '../../models/image_model';

/** A work that the platform recommends. */
export class GuessWorksItem extends Model({
  id: int,
  name: text,
  styleCn: from('style_cn', text),
  sizeCn: from('size_cn', text),
  regionCn: from('region_cn', text),
  patternCn: from('pattern_cn', text),
  /** Why it was chosen; statistics want to know. */
  strategyName: from('strategy_name', text),
  /** It is in one of the user's boards. */
  isCollect: shared('work', from('is_collect', flag)),
  images: from('images.data', many(ImageModel)),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {}
