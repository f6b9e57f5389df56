/*
 * Draws a column of buttons, one for the whole room and one for each peer, and slides a tab to the
 * selected one. The selection lives in the notifier: a tap stores the device's id there, and the
 * observer draws again.
 */
import { IconBrowser, IconDeviceDesktop, IconDeviceMobile, IconDevices } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import type { ChatNotifier } from './chat_notifier';
import css from './device_rail.module.css';

/**
 * The keys have to cover the platforms a peer can report, as the icon is looked up without a
 * fallback.
 */
const icons = {
  unknown: IconDeviceDesktop,
  desktop: IconDeviceDesktop,
  mobile: IconDeviceMobile,
  web: IconBrowser,
};

/** Who is in the room; a tab that joins the messages marks the one that was tapped. */
export const DeviceRail = observer(({ chat }: { chat: ChatNotifier }) => {
  const devices = chat.room?.peers ?? [];
  const items = [
    { id: '', name: '全部设备', Icon: IconDevices },
    ...devices.map(({ id, name, platform }) => ({ id, name, Icon: icons[platform] })),
  ];
  // When the selected device has left, this is -1, and the tab goes to the first entry. Each entry
  // counts for 60px, so index 2 puts the tab at 120px.
  const selected = items.findIndex(({ id }) => id === chat.selectedDevice);
  return (
    <nav aria-label="设备" className={css.rail}>
      <div className={css.items}>
        <i className={css.tab} style={{ translate: `0 ${Math.max(0, selected) * 60}px` }} />
        {items.map(({ id, name, Icon }) => (
          <button
            key={id}
            type="button"
            aria-label={name}
            title={name}
            className={css.item}
            onClick={() => chat.onLeftNavIconTap(id)}
          >
            <Icon size={24} />
          </button>
        ))}
      </div>
    </nav>
  );
});
