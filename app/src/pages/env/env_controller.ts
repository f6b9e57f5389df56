import { SpManager } from '@atrio/cache';
import { clipboard } from '@atrio/plugins';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { EnvConfig } from '../../settings/env_config';
import { signOut, userInfoManager, VersionCacheManager } from '../../user';
import { enterCustomUser, enterDeveloperAddress, enterProxy } from './env_dialogs';

export const environments = [
  { env: 1, label: 'Release', title: () => '正式环境' },
  { env: 2, label: 'Debug', title: () => 'DEBUG环境' },
  { env: 3, label: 'Dev', title: () => `开发环境 ${EnvConfig.devIP}` },
];

/** What is only turned on or off, by the name it is stored under. */
export const plainSwitches = [
  ['EnableFloatBtn', '是否打开调试悬浮按钮'],
  ['NetLogPrint', '是否打印网络请求Log'],
  ['DebugLogPrint', '是否打印调试Log'],
  ['WebDebug', '是否开启web调试'],
  ['UploadEventLocal', '是否打印Firebase埋点事件'],
  ['ImLog', 'IM调试日志打印'],
  ['ImageLog', '图片调试日志打印'],
] as const;

/** Chooses the platform, the test user and the developer switches. They hold once saved, all of them after a restart. */
export class EnvController extends BaseController {
  @observable accessor env = EnvConfig.env;
  readonly switches = observable.map(plainSwitches.map(([name]) => [name, SpManager.getBool(name)]));
  @observable accessor proxy = EnvConfig.proxyIsOpen;
  @observable accessor customUser = EnvConfig.customUserIsOpen;
  private cookie = EnvConfig.cookie;

  get copyable() {
    return [
      ['IMEI', userInfoManager.imei],
      ['Firebase Token', userInfoManager.pushToken],
      // No service gives the app these two.
      ['JPush Token', ''],
      ['Apple Access Token', ''],
    ];
  }

  get environment() {
    return environments.find(({ env }) => env === this.env) ?? environments[0];
  }

  onEnvSwitch = async (env: number): Promise<void> => {
    this.env = env;
    // The real platform sends nobody on to a developer.
    if (env === 1) this.cookie = this.cookie.replace(/;?dev=[^;]*/, '');
    if (env === 3) this.chooseDeveloper(await enterDeveloperAddress());
  };

  private chooseDeveloper(address = ''): void {
    if (!address || address === '192.168.') return;
    const isAdded = this.cookie && !this.cookie.includes('dev');
    this.cookie = `${isAdded ? `${this.cookie};` : ''}dev=${address}`;
  }

  onProxySwitchChange = async (isOn: boolean): Promise<void> => {
    this.proxy = isOn;
    if (!isOn) return;
    const entered = await enterProxy();
    this.proxy = !!entered;
    if (!entered) return;
    SpManager.setString('proxyAddress', entered.address);
    SpManager.setString('proxyPort', entered.ports);
    ToastManager.show('代理模式已开启，保存重启App生效');
  };

  onCustomUserSwitchChange = async (isOn: boolean): Promise<void> => {
    this.customUser = isOn;
    if (!isOn) return;
    const entered = await enterCustomUser();
    this.customUser = !!entered;
    if (!entered) return;
    // A test user who is there now would go on under the new one's token.
    if (EnvConfig.customUserIsOpen) leaveUser({ isSamePlatform: true });
    SpManager.setString('customUserIMEI', entered.imei);
    SpManager.setString('customUserToken', entered.token);
    ToastManager.show('自定义用户信息已开启，保存重启App生效');
  };

  copy = async (text: string): Promise<void> => {
    ToastManager.show((await clipboard.write(text)) ? '複製成功' : '複製失敗');
  };

  onSave = (): void => {
    const { env, proxy, customUser, cookie } = this;
    const isSamePlatform = env === EnvConfig.env;
    if (!isSamePlatform || customUser !== EnvConfig.customUserIsOpen) leaveUser({ isSamePlatform });
    for (const [name, isOn] of this.switches) SpManager.setBool(name, isOn);
    SpManager.setInt('Env', env);
    SpManager.setString('Env_Dev_IP', EnvConfig.devIP);
    SpManager.setString('Env_Cookie', cookie);
    SpManager.setBool('proxyIsOpen', proxy);
    SpManager.setBool('customUserIsOpen', customUser);
    void this.push('EnvSavePage');
  };

  onPopPage = (): void => this.pop();
}

/**
 * Clears all that belongs to whoever uses the app now. On the same platform their own session stays, for when the
 * test user has gone.
 */
function leaveUser({ isSamePlatform }: { isSamePlatform: boolean }): void {
  const ownToken = SpManager.getString('accessToken202309');
  void signOut();
  VersionCacheManager.setAccessToken(isSamePlatform ? ownToken : '');
}
