import { type Field, flag, from, int, Model, maybe, text } from '@atrio/network';
import { ESEventModel } from './es_event_model';

/** Arrives percent-encoded; one that is malformed is kept as it came. */
const keyword: Field<string> = {
  read(value, readers) {
    const encoded = readers.text(value);
    try {
      return decodeURIComponent(encoded);
    } catch {
      return encoded;
    }
  },
  write: (keyword) => encodeURIComponent(keyword.toWellFormed()),
};

/**
 * A target described by the platform: `page_type` selects a page, the other fields are its arguments.
 * Items, banners, popups, push messages and app links all carry one.
 */
export class AppJumpModel extends Model({
  page_type: int,
  /** Id of the work, video, article, theme, company, aggregation or commented resource. */
  page_id: text,
  /** A secondary kind: of the resource for comments, of the source for a consultation. */
  type: text,
  /** Web address; also what opens when the app doesn't know the page type. */
  jump_url: text,
  push_id: text,
  keyword,
  searchTabIndex: int,
  /** The works a consultation is about. */
  sourceId: text,
  optionType: text,
  /** The video's id at the video platform. */
  video_id: text,
  click: from('event.click', maybe(ESEventModel)),
  exposure: from('event.exposure', maybe(ESEventModel)),
  push_type: text,
  img_url: text,
  strategy_name: text,
  /** Whether the company takes consultations. */
  is_open_message: flag,
}) {
  /** A target that the app itself describes. */
  static to(page_type: number, target: Partial<AppJumpModel> = {}): AppJumpModel {
    return Object.assign(new AppJumpModel(), { is_open_message: true }, target, { page_type });
  }
}
