/*
 * Draws the chat's stack of open dialogs, each within a barrier that takes taps beside it and the
 * back key. `chat.dialogs` holds names, which the table below turns into components. The dialogs
 * keep no open state of their own: they close, or lead on to another, by calling the
 * `ChatNotifier`.
 */
import { systemSettings } from '@atrio/plugins';
import { CustomAlertDialog } from '@atrio/widgets';
import { IconScan, IconSquarePlus } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { useCloseOnBack } from '../core/use_close_on_back';
import type { ChatNotifier } from './chat_notifier';
import { QRScanView } from './qr_scan_view';
import { QrcodeDialog } from './qrcode_dialog';
import css from './room_dialogs.module.css';
import { showToast } from './toast_util';

type ChatProps = { chat: ChatNotifier };

/**
 * The keys are the names that `chat.dialogs` may hold, and also reach the style sheet as
 * `data-look`. `qrcode` is an observer because it reads `chat.links`, which may change while it is
 * open.
 */
const dialogs = {
  menu: BubbleDialog,
  join: JoinChatDialog,
  qrcode: observer(({ chat }: ChatProps) => <QrcodeDialog links={chat.links} />),
  scanner: ({ chat }: ChatProps) => <QRScanView onScanned={chat.onScanned} onFailed={chat.onScannerFailed} />,
  camera: CameraDialog,
};

/** What lies over the room. A tap beside it closes the uppermost, as does the back key. */
export const RoomDialogs = observer(({ chat }: ChatProps) =>
  chat.dialogs.map((name) => {
    // The name is also the React key, so a dialog must not be in the stack twice.
    const Dialog = dialogs[name];
    return (
      <Barrier key={name} look={name} onClose={chat.closeDialog}>
        <Dialog chat={chat} />
      </Barrier>
    );
  }),
);

type BarrierProps = { look: string; onClose: () => void; children: ReactNode };

/**
 * Clicks inside the dialog bubble up to here as well, but their target is an inner element. Only
 * one on the barrier itself has `target` equal to `currentTarget` and closes it.
 */
function Barrier({ look, onClose, children }: BarrierProps) {
  useCloseOnBack(onClose);
  return (
    // biome-ignore lint/a11y: the back key closes it, too
    <div
      className={css.barrier}
      data-look={look}
      onClick={(event) => event.target === event.currentTarget && onClose()}
    >
      {children}
    </div>
  );
}

/** How to come into another room. */
function BubbleDialog({ chat }: ChatProps) {
  // The menu has to go first: closing takes the uppermost dialog, which after `show` would be the
  // new one.
  const join = () => {
    chat.closeDialog();
    chat.show('join');
  };
  return (
    <div role="menu" className={css.menu}>
      <button type="button" role="menuitem" className={css.entry} onClick={chat.enterQrScanPage}>
        <IconScan size={20} />
        扫描二维码
      </button>
      <button type="button" role="menuitem" className={css.entry} onClick={join}>
        <IconSquarePlus size={20} />
        加入房间
      </button>
    </div>
  );
}

/**
 * The typed link lives in this component, so it is gone once the dialog closes, and the field is
 * empty at the next opening.
 */
function JoinChatDialog({ chat }: ChatProps) {
  const [link, setLink] = useState('');

  const joinChat = () => {
    // An empty field leaves the dialog open, so that the link can still be typed.
    if (!link) return showToast('URL不能为空');
    chat.closeDialog();
    // Not awaited: the dialog has closed by now, whatever comes of the joining.
    void chat.sendJoinEvent(link);
  };

  return (
    <div role="dialog" aria-label="加入房间" className={css.join}>
      <h2 className={css.title}>加入房间</h2>
      <label className={css.link}>
        <input
          inputMode="url"
          autoCapitalize="off"
          autoComplete="off"
          placeholder="请输入房间链接地址"
          value={link}
          onChange={({ currentTarget }) => setLink(currentTarget.value)}
        />
        链接地址在被连接设备的二维码处查看
      </label>
      <button type="button" className={css.confirm} onClick={joinChat}>
        加入
      </button>
    </div>
  );
}

function CameraDialog({ chat }: ChatProps) {
  // The dialog closes in either case; where `open` reports that it couldn't show the settings, the
  // toast tells the user to look in the browser's own.
  const openAppSettings = () => {
    chat.closeDialog();
    if (!systemSettings.open()) showToast('請到瀏覽器的設置中開啟相機權限');
  };
  return (
    <div role="alertdialog" aria-label="相機權限開啟" className={css.camera}>
      <CustomAlertDialog
        title={<span className={css.cameraTitle}>相機權限開啟</span>}
        content="是否前往設置中開啟相機權限"
        cancelText="取消"
        cancelColor="#bdbdbd"
        cancelCallback={chat.closeDialog}
        confirmText="前往"
        confirmColor="#2196f3"
        confirmCallback={openAppSettings}
      />
    </div>
  );
}
