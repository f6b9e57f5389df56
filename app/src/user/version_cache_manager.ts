import { readJson } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { isJsonMap, type JsonMap } from '@atrio/network';
import { createAtom } from 'mobx';

SpManager.keepSecret('accessToken202309', 'customUserToken');

/** Tells screens that read `accessToken`, or what follows from it, when it changes. */
const tokenChange = createAtom('accessToken');
SpManager.follow('accessToken202309', () => tokenChange.reportChanged());

/** The stored access token and the marks of the first start. */
export const VersionCacheManager = {
  /** Empty when nobody is signed in. The developer's custom user goes before the one who signed in. */
  get accessToken(): string {
    tokenChange.reportObserved();
    return SpManager.getString(
      SpManager.getBool('customUserIsOpen') ? 'customUserToken' : 'accessToken202309',
    );
  },

  setAccessToken(token: string): void {
    SpManager.setString('accessToken202309', token);
    tokenChange.reportChanged();
  },

  /** A custom user leaves alone: whoever lent them the app has it back. */
  deleteAccessToken(): void {
    SpManager.remove(SpManager.getBool('customUserIsOpen') ? 'customUserIsOpen' : 'accessToken202309');
    tokenChange.reportChanged();
  },

  /** The banner item for the welcome page, as `setSplashImage` got it. */
  getSplashImage(): JsonMap | undefined {
    const item = readJson(SpManager.getString('SplashImage'));
    return isJsonMap(item) ? item : undefined;
  },

  setSplashImage(item: { toJson(): JsonMap }): void {
    SpManager.setString('SplashImage', JSON.stringify(item.toJson()));
  },

  /** The decoration-profile step is still to come. */
  get isShowLabel(): boolean {
    return !SpManager.getBool('Decoration');
  },

  setLabelState(): void {
    SpManager.setBool('Decoration', true);
  },

  get isNewUser(): boolean {
    return !SpManager.getBool('NewVersionUser');
  },

  setNewUser(): void {
    SpManager.setBool('NewVersionUser', true);
  },

  get isShowGuide(): boolean {
    return SpManager.getBool('ShowGuidePage', true);
  },
};
