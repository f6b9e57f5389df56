import { DateManager } from '@atrio/basics';
import { from, int, type JsonMap, Model, many, one, strict, text, toMap } from '@atrio/network';

/** A home that a company is building. */
export class DynamicCaseModel extends Model({
  id: text,
  name: text,
  size: text,
  region: int,
  sizeCn: from('size_cn', text),
  regionCn: from('region_cn', text),
  budgetCn: from('budget_cn', text),
  roomPatternCn: from('room_pattern_cn', text),
}) {
  /** The home in one line. */
  get showLabs(): string {
    return [this.regionCn, this.roomPatternCn, this.sizeCn, this.budgetCn].filter(Boolean).join(' | ');
  }
}

/** A photo of a post; an own post names its fields in another way. */
export class DynamicImgsModel extends Model({
  imageId: from('image_id', text),
  imageUrl: from('image_url', text),
  /** Width by height. */
  aspectRatio: ({ aspect_ratio }: JsonMap) => strict.double(aspect_ratio),
}) {
  constructor(json?: unknown) {
    const photo = toMap(json);
    const { id: image_id, url: image_url } = photo;
    super(strict.text(photo.image_url) ? { ...photo, aspect_ratio: 1 } : { ...photo, image_id, image_url });
  }
}

/** Who builds the home. */
class DynamicCompanyModel extends Model({
  id: text,
  name: text,
  logoUrl: from('logo_url', text),
}) {}

/** News from a home that is being built. */
export class DynamicContentModel extends Model({
  constructionCase: from('case', one(DynamicCaseModel)),
  content: text,
  publishTime: from('publish_time', text),
  constructionStage: from('construction_stage', text),
  constructionStageCn: from('construction_stage_cn', text),
  imgList: from('images', many(DynamicImgsModel)),
  company: ({ service }: JsonMap) => new DynamicCompanyModel(service),
}) {
  /** Its whole text was asked for, and stays open while its card comes and goes. */
  isExpand = false;

  constructor(json?: unknown) {
    const post = toMap(json);
    super('construction_case' in post ? { ...post, case: post.construction_case } : post);
  }

  /** The platform gives it none. */
  get id(): string {
    return [this.publishTime, this.constructionCase.id, this.content].join();
  }

  /** The day on which it was published. */
  get showTime(): string {
    return DateManager.timeTransform('yyyy-MM-dd', { dateStr: this.publishTime });
  }

  get images(): string[] {
    return this.imgList.map(({ imageUrl }) => imageUrl);
  }
}
