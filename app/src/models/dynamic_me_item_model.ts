import { from, Model, one, text } from '@atrio/network';
import { DynamicContentModel } from './dynamic_content_model';

/** A post of the designer's own company, and how far its review has come. */
export class DynamicMeItemModel extends Model({
  id: text,
  /** "-1": refused, "0": being reviewed. */
  status: text,
  statusCn: from('status_cn', text),
  content: one(DynamicContentModel),
}) {
  /** What is being built, and how far it is. */
  get showNameAndStage(): string {
    return `${this.content.constructionCase.name} | ${this.content.constructionStageCn}`;
  }

  get showImageUrl(): string {
    return this.content.images[0] ?? '';
  }
}
