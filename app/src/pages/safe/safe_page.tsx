/*
 * Lays out the account security settings as rows that hand their taps to a SafeController. The
 * phone row is there only while canVerifyPhone holds, and its value follows isPhoneVerified, so
 * neither rule is worked out here.
 */
import { BasePage } from '@atrio/toolkit';
import { NavBar } from '@atrio/widgets';
import { SettingRow } from '../../widgets/common';
import { SafeController } from './safe_controller';

/** What keeps an account safe, and the way to its end. */
export const SafePage = BasePage({
  name: 'SafePage',
  binding: () => new SafeController(),
  appBar: () => <NavBar title="帳戶安全" />,
  body: (page) => (
    <>
      <SettingRow icon="setting_pwd" title="修改密碼" onTap={page.onPasswordTap} />
      {page.canVerifyPhone && (
        <SettingRow
          icon="setting_verify"
          title="電話驗證"
          value={page.isPhoneVerified ? <span className="brand">已驗證</span> : '未驗證'}
          onTap={page.onPhoneTap}
        />
      )}
      <SettingRow icon="setting_delete" title="註銷帳戶" onTap={page.onDeleteTap} />
    </>
  ),
});
