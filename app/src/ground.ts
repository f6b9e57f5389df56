import { BaseListController } from '@atrio/ostra_mvc';
import { outage } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { shellServices } from './actions/shell_services';
import { formClient, jsonClient, whenPlatformIsBack } from './network';
import { esEvent } from './statistics/es_event';
import { onSignIn } from './user';

/** Gives the packages and the lower rooms what they need of the app. Tests of pages start with it, too. */
export function layGround(): void {
  BaseListController.client = formClient;
  RefreshNotifier.client = jsonClient;
  outage.whenOver = (retry) => {
    const ends = [whenPlatformIsBack(retry), onSignIn(retry)];
    return () => {
      for (const end of ends) end();
    };
  };
  Object.assign(shellServices, {
    saveBehavior: esEvent.saveBehavior,
    saveEventV1: esEvent.saveEventV1,
  });
}
