import { clock } from '@atrio/basics';
import { int, Model, text } from '@atrio/network';

/** One event of the platform's own behaviour log: what was done to which resource, on which page. */
export class ESEventModel extends Model({
  /** The page's code, as in a jump description. */
  page_type: text,
  page_id: text,
  source_type: text,
  source_id: text,
  event_category: text,
  event_action: text,
  event_name: text,
  event_value: int,
  timestamps: () => clock.now(),
}) {
  /** Where an event belongs to a region, its id. */
  declare region?: number;
}
