import { readJson } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { appInfo } from '@atrio/plugins';
import { action, observable } from 'mobx';
import { UserInfo } from './user_info';
import { VersionCacheManager } from './version_cache_manager';

export type UserRoleType = 'Visitor' | 'User' | 'Designer';

SpManager.keepSecret('user_info_key');

/** Who is using the app. Screens that read it follow each sign-in and sign-out. */
export class UserInfoManager {
  @observable accessor userId = '';
  @observable accessor regType = '';
  @observable accessor mobile = '';
  @observable accessor role: UserRoleType = 'Visitor';
  /** The device's address for push messages; it stays when the user leaves. */
  pushToken = '';

  constructor() {
    SpManager.whenReady(() => this.restore());
  }

  get token(): string {
    return VersionCacheManager.accessToken;
  }

  /** Only the token counts: the profile may still be on its way. */
  get isLogin(): boolean {
    return this.token !== '';
  }

  /** The device id that the platform knows; a developer may set another. */
  get imei(): string {
    const custom = SpManager.getBool('customUserIsOpen') && SpManager.getString('customUserIMEI');
    return custom || appInfo.fingerImei;
  }

  updateUserInfo(info: UserInfo): void {
    storeProfile(info);
    this.setValue(info);
  }

  /** The user has proved to hold this number. */
  changeMobile(mobile: string): void {
    this.mobile = mobile;
    const stored = readProfile();
    if (stored) storeProfile(Object.assign(stored, { mobile }));
  }

  /** The first step of `signOut`, which is what others call. */
  @action forget(): void {
    VersionCacheManager.deleteAccessToken();
    SpManager.remove('user_info_key');
    this.restore();
  }

  /** Takes on who is stored, if anybody is. */
  @action restore(): void {
    const stored = this.isLogin && readProfile();
    if (stored) return this.setValue(stored);
    this.role = 'Visitor';
    this.userId = this.regType = this.mobile = '';
  }

  @action private setValue({ userId, regType, mobile, role }: UserInfo): void {
    this.userId = userId;
    this.regType = regType;
    this.mobile = mobile;
    this.role = role === 'design' ? 'Designer' : 'User';
  }
}

const storeProfile = (info: UserInfo) => SpManager.setString('user_info_key', JSON.stringify(info.toJson()));

/** Nothing for an unreadable one: still signed in, and the next load of the user brings it back. */
function readProfile(): UserInfo | undefined {
  const json = readJson(SpManager.getString('user_info_key'));
  return json === undefined ? undefined : new UserInfo(json);
}

export const userInfoManager = new UserInfoManager();
