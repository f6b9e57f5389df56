/*
 * Draws one button for each entry of a fixed table; each leads to a page of the phone's own
 * settings. A tap passes the entry's page to the system settings plugin, and when that doesn't
 * succeed, a toast names the entry's label so that the user can look for it by hand. No state is
 * kept here.
 */
import { type SystemPage, systemSettings } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import {
  IconAppWindow,
  IconBell,
  IconBrightnessUp,
  IconCode,
  IconDeviceMobile,
  IconMapPin,
  IconShieldLock,
  IconVolume,
  IconWifi,
} from '@tabler/icons-react';
import { ConsolePanel } from '../core/console_panel';
import css from './setting_panel.module.css';

/**
 * `page` is also the React key of the button, so two entries must not share one. An entry without
 * `note` gets no small print.
 */
type Shortcut = { page: SystemPage; label: string; icon: typeof IconBell; note?: string };

const shortcuts: Shortcut[] = [
  { page: 'app', label: 'APP设置', icon: IconAppWindow },
  {
    page: 'device',
    label: '关于手机',
    icon: IconDeviceMobile,
    note: 'Android手机：快速点击当前系统版本号（不是Android版本）5次进入开发者模式',
  },
  {
    page: 'developer',
    label: '开发者选项',
    icon: IconCode,
    note: 'Android手机：如果开发者选项未开启，请先前往"关于手机"选项中开启',
  },
  { page: 'notification', label: '通知栏管理', icon: IconBell },
  { page: 'sound', label: '声音设置', icon: IconVolume },
  { page: 'display', label: '屏幕调整', icon: IconBrightnessUp },
  { page: 'wifi', label: 'WIFI设置', icon: IconWifi },
  { page: 'location', label: 'GPS设置', icon: IconMapPin },
  { page: 'security', label: '安全性', icon: IconShieldLock },
];

const open = ({ page, label }: Shortcut) => {
  // The result is tested at once, without waiting, so only a failure that is known right away
  // brings up the toast.
  if (!systemSettings.open(page)) ToastManager.show(`网页打不开系统的“${label}”，请到手机设置中查看`);
};

/** Shortcuts to the phone's own settings. */
export const SettingPanel = () => (
  <ConsolePanel>
    <div className={css.list}>
      {shortcuts.map((shortcut) => (
        <button type="button" key={shortcut.page} className={css.shortcut} onClick={() => open(shortcut)}>
          <shortcut.icon size={24} />
          <span>
            {shortcut.label}
            {shortcut.note && <small className={css.note}>{shortcut.note}</small>}
          </span>
        </button>
      ))}
    </div>
  </ConsolePanel>
);
