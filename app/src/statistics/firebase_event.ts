import { logI } from '@atrio/log_wrapper';
import { analytics, type EventParameters } from '@atrio/plugins';
import { EnvConfig } from '../settings/env_config';
import { recordOf } from '../ui/page_records';
import { eventSource } from './event_source';
import { type EventType, eventNames } from './event_type';

/** The resource page in front, as event parameters; none while another page is there. */
export const sourceParameters = (): EventParameters =>
  eventSource.id && eventSource.type ? { source_id: eventSource.id, source_type: eventSource.type } : {};

/** The first layer of analytics events: one name for each thing a person does. */
export const FirebaseEvent = {
  /** `parameter` fills the gap that some event names have. */
  add(
    type: EventType,
    { parameter = '', parameters }: { parameter?: string; parameters?: EventParameters } = {},
  ) {
    const name = eventNames[type].replaceAll('{parameter}', parameter).replaceAll('-', '_');
    const all = { ...parameters, ...sourceParameters() };
    analytics.logEvent(name, all);
    if (EnvConfig.networkEvent) {
      logI(`🟢🟢 Firebase Event => name: ${name} parameters: ${JSON.stringify(all)}`);
    }
  },

  logScreenView(page: string, parameters?: EventParameters) {
    analytics.logEvent('screen_view', {
      screen_name: recordOf(page).title ?? page,
      screen_class: page,
      ...sourceParameters(),
      ...parameters,
    });
  },
};
