import { BasePage, NavBar } from '@atrio/ostra_mvc';
import { SettingRow } from '../../widgets/common';
import { PushController } from './push_controller';
import css from './push_page.module.css';

/** Whether push messages come to this device, and the way to where the phone silences them. */
export const PushPage = BasePage({
  name: 'PushPage',
  backgroundColor: 'var(--ground)',
  binding: () => new PushController(),
  appBar: () => <NavBar title="推播" />,
  body: (page) => (
    <div className={css.rows}>
      <div className={css.row}>
        推播消息通知
        <button
          type="button"
          role="switch"
          aria-label="推播消息通知"
          aria-checked={page.isOn}
          onClick={() => page.onNotificationTap(!page.isOn)}
        />
      </div>
      <SettingRow title="靜音模式" onTap={page.onSilenceTap} />
    </div>
  ),
});
