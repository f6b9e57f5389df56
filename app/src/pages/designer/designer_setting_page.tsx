/*
 * Lists the settings as rows that pass their taps to DesignerSettingController; the version and
 * the size of the pictures come from there too.
 */
import { BasePage } from '@atrio/toolkit';
import { NavBar } from '@atrio/widgets';
import { SettingRow } from '../../widgets/common';
import { DesignerSettingController } from './designer_setting_controller';
import css from './designer_setting_page.module.css';

/** The settings of a designer. */
export const DesignerSettingPage = BasePage({
  name: 'DesignerSettingPage',
  binding: () => new DesignerSettingController(),
  appBar: () => <NavBar title="設置" />,
  // The handlers are passed on bare, which works because the controller keeps them as fields.
  // Turned into ordinary methods, they would lose their 'this'.
  body: (page) => (
    <div className={css.rows}>
      <SettingRow title="關於Atrio室內設計" value={page.version} onTap={page.onAboutTap} />
      <SettingRow title="推播" onTap={page.setupPush} />
      <SettingRow title="清除圖片暫存" value={page.cacheSize} onTap={page.clearCache} />
      <SettingRow title="修改密碼" onTap={page.onPasswordTap} />
      <SettingRow title="登出帳號" onTap={page.signOut} />
    </div>
  ),
});
