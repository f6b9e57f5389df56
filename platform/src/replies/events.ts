import type { Kind, Link } from '../world';

/** What the client reports about an entry of a list: that it was tapped, and that it was seen. */
export function events(listPage: number, kind: Kind | 'banner', id: number, { pageType }: Link) {
  const event = {
    page_type: `${listPage}`,
    page_id: '',
    source_type: kind,
    source_id: `${id}`,
    event_category: kind,
    event_name: `list_${pageType}`,
    event_value: 0,
  };
  return { click: { ...event, event_action: 'click' }, exposure: { ...event, event_action: 'exposure' } };
}
