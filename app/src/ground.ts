import { occasions } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { shellServices } from './actions/shell_services';
import { jsonClient, whenPlatformIsBack } from './network';
import { esEvent } from './statistics/es_event';
import { onSignIn } from './user';

/** Gives the packages and the lower rooms what they need of the app. Tests of pages start with it, too. */
export function layGround(): void {
  RefreshNotifier.client = jsonClient;
  Object.assign(occasions, { platformIsBack: whenPlatformIsBack, signedIn: onSignIn });
  Object.assign(shellServices, {
    saveBehavior: esEvent.saveBehavior,
    saveEventV1: esEvent.saveEventV1,
  });
}
