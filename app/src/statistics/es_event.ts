import { clock } from '@atrio/basics';
import type { RequestOptions } from '@atrio/network';
import type { ESEventModel } from '../models/es_event_model';
import { optionV2 } from '../network';
import { report } from './report';
import { SendQueue } from './send_queue';

/** The platform's own behaviour log. What still waits when the app is closed is lost. */
class ESEvent {
  private readonly behaviors = eventQueue('api/user_behaviors', optionV2);
  private readonly events = eventQueue('v1/events');

  /** For jumps, popups and what is done on detail pages. */
  saveBehavior = (event?: ESEventModel) => save(this.behaviors, event);
  /** For the entries of lists. */
  saveEventV1 = (event?: ESEventModel) => save(this.events, event);

  sendBehaviors = () => this.behaviors.flush();
  sendEventsV1 = () => this.events.flush();
}

const eventQueue = (path: string, options?: RequestOptions) =>
  new SendQueue<object>((data) => report(path, { data }, options));

/** A copy, since a card's event is the same one at every tap. */
function save(queue: SendQueue<object>, event?: ESEventModel): void {
  if (event?.event_category && event.event_action) queue.add({ ...event, timestamps: clock.now() });
}

export const esEvent = new ESEvent();
