/*
 * Sends the pop-ups of the world in the form the app reads, each with its link, its timing and the
 * events to report for it.
 */
import { get } from '../core/endpoint';
import { jump } from '../replies/jump';
import type { Popup } from '../world';

export const popupEndpoints = [
  get('api/popboxs/customize', ({ world }) => ({ data: { popboxs: world.popups.map(reply) } })),
];

function reply(popup: Popup) {
  // Shared by both events below, which differ only in `event_action`. Ids go out as text here,
  // while the reply itself keeps the number.
  const event = {
    page_type: `${popup.location}`,
    page_id: '',
    source_type: 'popbox',
    source_id: `${popup.id}`,
    event_category: 'popbox',
    event_name: popup.component,
    event_value: 0,
  };
  return {
    id: popup.id,
    title: popup.title,
    img_url: popup.picture,
    content: popup.content,
    closed_way: ['blank', 'button'],
    is_closed: popup.component === 'image' ? 1 : 0,
    open_app_params: jump(popup.link),
    button: popup.buttons,
    location: popup.location,
    appear_rule: popup.rule,
    component: popup.component,
    content_type: popup.component === 'form' ? 'valuation' : '',
    delay_seconds: popup.delay,
    start_time: 0,
    end_time: 0,
    events: { click: { ...event, event_action: 'click' }, exposure: { ...event, event_action: 'exposure' } },
  };
}
