/*
 * Reads two kinds of works from JSON and turns either into the content of a chat message. Both
 * offer the `id` by which `PickedWorks` tells them apart; the first holds its values itself, the
 * second takes them from a nested `work`.
 */
import { type JsonMap, Model, one, text } from '@atrio/network';
import { workContent } from '../../im/message_content';
import { ImageModel } from '../../models/image_model';
import { OldWorkModel } from '../../models/work_model';

/** A work of the designer's company. */
export class WorksBean extends Model({
  id: text,
  title: text,
  label: text,
  image: one(ImageModel),
}) {
  /**
   * `toWellFormed` replaces half a surrogate pair, as left by an emoji cut in two, with U+FFFD.
   */
  get toMessage(): JsonMap {
    const { id, title, label, image } = this;
    return workContent({ id, title, label: label.toWellFormed(), cover: image.url });
  }
}

/** A work that the home owner has collected. */
export class CollectionWorksItem extends Model({ type: text, work: one(OldWorkModel) }) {
  get id(): string {
    return this.work.id;
  }

  /** As the list shows it. */
  get label(): string {
    // Missing parts leave no stray slash: style `A`, no size and budget `B` give `A/B`.
    return [this.work.style, this.work.size, this.work.budget].filter(Boolean).join('/');
  }

  get toMessage(): JsonMap {
    const { id, title, labelStr, image } = this.work;
    return workContent({ id, title, label: labelStr, cover: image.url });
  }
}
