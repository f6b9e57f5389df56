import { BasePage } from '@atrio/toolkit';
import { NavBar, Switch, WrapperImage } from '@atrio/widgets';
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
        <Switch label="推播消息通知" isOn={page.isOn} onChanged={page.onNotificationTap} />
      </div>
      <button type="button" className={css.row} onClick={page.onSilenceTap}>
        靜音模式
        <WrapperImage name="icon/icon_arrow_right" size="13px" color="var(--ink3)" />
      </button>
    </div>
  ),
});
