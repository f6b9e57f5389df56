/*
 * Puts the transfer screen together and ties the life of its ChatNotifier to its own. The notifier
 * is made here and handed to the rail, the list, the edit box and the dialogs, which share its
 * state instead of passing values among themselves. Dragging files into the room sets a flag
 * there, which brings up a window that takes the drop and hands the files back to the notifier.
 */
import { IconDotsVertical, IconQrcode } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type DragEvent, useEffect, useState } from 'react';
import { ChatEditBox } from './chat_edit_box';
import { ChatNotifier } from './chat_notifier';
import css from './chat_room.module.css';
import { DeviceRail } from './device_rail';
import { MessageList } from './message_list';
import { RoomDialogs } from './room_dialogs';
import { RoomToast } from './toast_util';

/** Texts and files, to and from the devices in the same network. */
export const ChatRoom = observer(() => {
  // The function form makes one notifier for the life of the component, not a new one at each
  // render.
  const [chat] = useState(() => new ChatNotifier());
  // A disposed notifier stays disposed and closes any room that it opens afterwards, so it can't
  // be started a second time.
  useEffect(() => {
    chat.initNotifier();
    return () => chat.dispose();
  }, [chat]);

  const onDragEnter = ({ dataTransfer }: DragEvent) => {
    // Selected text or a dragged link has no "Files" type and must not bring up the drop window.
    if (dataTransfer.types.includes('Files')) chat.onDragEntered();
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: files can be chosen in the menu as well
    <section className={css.room} onDragEnter={onDragEnter}>
      <div className={css.body}>
        <header className={css.appbar}>
          <h1 className={css.title}>全部设备</h1>
          <i
            className={css.status}
            role="img"
            aria-label={chat.connectState ? '已连接' : '未连接'}
            data-connected={chat.connectState || undefined}
          />
          <button
            type="button"
            aria-label="房间二维码"
            className={css.button}
            onClick={() => chat.show('qrcode')}
          >
            <IconQrcode size={20} />
          </button>
          <button type="button" aria-label="更多" className={css.button} onClick={() => chat.show('menu')}>
            <IconDotsVertical size={20} />
          </button>
        </header>
        <div className={css.content}>
          <DeviceRail chat={chat} />
          <div className={css.chat}>
            <MessageList chat={chat} />
            <ChatEditBox chat={chat} />
          </div>
        </div>
      </div>
      <RoomDialogs chat={chat} />
      {chat.dragging && <DropWindow chat={chat} />}
      <RoomToast />
    </section>
  );
});

/** Covers the room while files are held over it, so that they can be dropped anywhere. */
function DropWindow({ chat }: { chat: ChatNotifier }) {
  // All items have to be read before this handler returns, since the browser empties the drag data
  // after the event.
  const onDrop = (event: DragEvent) => {
    // Without this the browser would open the dropped file in place of the page.
    event.preventDefault();
    // Folders are left out. Items that aren't files have no entry and pass this filter, but
    // `getAsFile` gives null for them and `flatMap` drops the empty array.
    const items = [...event.dataTransfer.items].filter((item) => !item.webkitGetAsEntry()?.isDirectory);
    chat.onDragDone(items.flatMap((item) => item.getAsFile() ?? []));
  };
  // An element only receives a drop if it cancels `dragover`.
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: see above
    <div
      className={css.drop}
      onDragOver={(event) => event.preventDefault()}
      onDragLeave={chat.onDragExited}
      onDrop={onDrop}
    >
      释放以分享文件到共享窗口~
    </div>
  );
}
