/*
 * Lists the settings as rows that hand their taps to the `SettingController`. Three rows are there
 * for everybody, two need a signed-in user, and the one for unbinding needs an `outsideName` too:
 * someone who came with Google sees six rows, someone signed out three.
 */
import { BasePage } from '@atrio/toolkit';
import { NavBar } from '@atrio/widgets';
import { SettingRow } from '../../widgets/common';
import { SettingController } from './setting_controller';

/** The settings of the app and, for who is signed in, the ways out. */
export const SettingPage = BasePage({
  name: 'SettingPage',
  backgroundColor: 'var(--line)',
  binding: () => new SettingController(),
  // With its own handler the tap on the back arrow is counted before the page closes.
  appBar: (page) => <NavBar title="設置中心" onBackTap={page.onBackTap} />,
  body: (page) => (
    <>
      <SettingRow icon="setting_clean" title="清理圖片暫存" value={page.cacheSize} onTap={page.onCleanTap} />
      <SettingRow icon="setting_push" title="推播通知" onTap={page.onPushTap} />
      <SettingRow icon="setting_about" title="關於我們" value={page.version} onTap={page.onAboutTap} />
      {page.isLogin && <SettingRow icon="setting_safe" title="帳戶安全" onTap={page.onSafeTap} />}
      {page.outsideName && (
        <SettingRow icon="setting_logout" title={`解除${page.outsideName}綁定`} onTap={page.onUnbindTap} />
      )}
      {page.isLogin && <SettingRow icon="setting_logout" title="登出" onTap={page.onLogOutTap} />}
    </>
  ),
});
