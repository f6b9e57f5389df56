import { double, from, int, type JsonMap, Model, one, shared, strict, text, toMap } from '@atrio/network';
import { observable } from 'mobx';
import { AppJumpModel } from './app_jump_model';
import { ImageDetailModel } from './image_detail_model';
import { ImageModel } from './image_model';

/** Something to keep in a board: its id, and the platform's name of its kind. */
export interface InspirationSource {
  readonly source_id: string;
  /** "image" is a photo of the user's own, "img" one of the platform's pictures. */
  readonly source_type: 'work' | 'img' | 'article' | 'video' | 'topic' | 'company' | 'image';
}

/** A company in a board. */
export class CompanyModel2 extends Model({
  name: text,
  logoUrl: ({ logo_url, logo }) => strict.text(logo_url ?? logo),
  backgroundUrl: from('background_url', text),
  aspectRatio: from('aspect_ratio', double.or(1)),
  styleCn: from('style_cn', text),
  collectCount: from('collect_count', text),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {}

const kindOfEntry = ({ source_type }: JsonMap) => strict.text(source_type);

/** A work, article, video or topic in a board; only works have a style, a size and a region. */
export class InspirationContent extends Model({
  name: text,
  collectCount: shared(kindOfEntry, from('collect_count', text)),
  coverImg: from('cover_img', one(ImageModel)),
  company: one(CompanyModel2),
  styleCn: from('style_cn', text),
  sizeCn: from('size_cn', text),
  patternCn: from('pattern_cn', text),
  regionCn: from('region_cn', text),
  /** What the work's company pays for: "base", "plus", any other for the highest, "" for nothing. */
  adLevel: from('ad_level', text),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {}

/** An entry of a board. */
export class InspirationItem
  extends Model({
    id: int,
    source_id: text,
    source_type: ({ source_type }) => strict.text(source_type) as InspirationSource['source_type'],
    /** Nothing for a kind that this version doesn't know. */
    source: readSource,
  })
  implements InspirationSource
{
  /** Ticked, while the board is being tidied up. */
  @observable accessor selected = false;
}

function readSource({ source_type, source_id, source }: JsonMap) {
  switch (source_type) {
    case 'img':
    case 'image':
      return new ImageDetailModel(toMap(source));
    case 'work':
    case 'article':
    case 'video':
    case 'topic':
      return new InspirationContent({ ...toMap(source), id: source_id, source_type });
    case 'company':
      return new CompanyModel2(source);
    default:
      return undefined;
  }
}
