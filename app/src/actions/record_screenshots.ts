import { screenshot } from '@atrio/plugins';
import type { PageScope } from '@atrio/toolkit';
import { type SharedResource, shellServices } from './shell_services';

/** Who takes a screenshot of something wants to show it: that counts as sharing, while its page is open. */
export const recordScreenshots = (scope: PageScope, resource: SharedResource): void =>
  void scope.own(screenshot.listen(() => shellServices.recordShare(resource, 'screenshot')));
