/*
 * Describes the request inspector to the toolbox. The container is exported directly, while the
 * panel's code waits for panel() to be called.
 */
import { IconWorldUp } from '@tabler/icons-react';
import type { Pluggable } from '../core/pluggable';

export { httpContainer } from './http_container';

export const dioInspector: Pluggable = {
  name: 'DioInspector',
  displayName: '网络请求',
  icon: IconWorldUp,
  keepState: true,
  panel: async () => (await import('./http_panel')).HttpPanel,
};
