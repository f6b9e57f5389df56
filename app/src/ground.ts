import { occasions, reasons } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { shellServices } from './actions/shell_services';
import './cache/forget_person';
import { goneReason, jsonClient, whenPlatformIsBack } from './network';
import { esEvent } from './statistics/es_event';
import { statisticsDuration } from './statistics/statistics_duration';
import { statisticsVisit } from './statistics/statistics_visit';
import { onSignIn } from './user';
import { closeForNextPerson } from './user/next_person';

type Background = typeof import('./background_services');

/** Comes after the first screen; until then there is little for it to do. */
let background: Background | undefined;
let tellStart = (_: Background) => {};
const isStarted = new Promise<Background>((resolve) => {
  tellStart = resolve;
});

/** Gives the packages and the lower rooms what they need of the app. Tests of pages start with it, too. */
export function layGround(): void {
  RefreshNotifier.client = jsonClient;
  Object.assign(occasions, { platformIsBack: whenPlatformIsBack, signedIn: onSignIn });
  reasons.of = goneReason;
  closeForNextPerson();
  Object.assign(shellServices, {
    // The first page asks before there are any.
    showPopups: (location, options) =>
      void isStarted.then(({ popupManager }) => popupManager.showAtLocation(location, options)),
    visit: (page) => statisticsVisit.visit(page),
    followReading: () => statisticsDuration.follow(),
    leavePushedPage: () => background?.statisticsManager.leavePushedPage(),
    saveBehavior: esEvent.saveBehavior,
    saveEventV1: esEvent.saveEventV1,
    recordShare: (resource, type) => background?.statisticsManager.recordShare(resource, type),
    sourceFromZhCN: () => background?.statisticsManager.sourceFromZhCN() ?? '',
    submitPushToken: () => void background?.FirebaseMessageService.submitFirebaseToken(),
  } satisfies typeof shellServices);
}

/** Fails when its code can't be fetched. */
export async function startBackground(): Promise<void> {
  background = await import('./background_services');
  void background.startBackgroundServices();
  tellStart(background);
}
