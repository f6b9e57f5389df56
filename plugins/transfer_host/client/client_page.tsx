/*
 * Lays out the room's page: its name and connection, the messages, and the editor beneath them.
 * ClientPage observes the controller and redraws when messages, the room's state or dragging
 * change. The editor keeps its text in the DOM field instead of React state and hands finished
 * texts and files to the controller. What is sent comes back to the page as new items, not through
 * the editor.
 */
import { isEnter } from '@atrio/basics';
import { isTooLong } from '@atrio/toolbox/transfer/messages';
import { useLastingEnd } from '@atrio/toolbox/transfer/use_lasting_end';
import { IconArrowUp, IconPlus } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type ClipboardEvent, type KeyboardEvent, useEffect, useRef } from 'react';
import type { ClientController } from './client_controller';
import { ClientMessage } from './client_message';
import css from './client_page.module.css';

export const ClientPage = observer(function ClientPage({ controller }: { controller: ClientController }) {
  // The controller only appends to items, which is why a message's index can serve as its key
  // below.
  const { room, roomName, items, isDragging } = controller;
  const list = useRef<HTMLDivElement>(null);
  // Depends on the number of messages alone, so a new one scrolls to the end, while the progress
  // of a file leaves the reader's place as it is.
  useEffect(() => list.current?.scrollTo({ top: list.current.scrollHeight }), [items.length]);
  useLastingEnd(list);

  return (
    <div className={css.page}>
      <header className={css.header}>
        <h1>{roomName || '文件传输'}</h1>
        <p role="status" className={room.isOpen && roomName ? css.here : css.away}>
          {room.isOpen && roomName ? '已连接' : '正在连接…'}
        </p>
      </header>
      <main className={css.list} ref={list}>
        {items.length === 0 && (
          <p className={css.empty}>
            在这里发送的文字和文件，
            <br />
            房间里的每台设备都能收到
          </p>
        )}
        {items.map((item, index) => (
          <ClientMessage
            key={index}
            item={item}
            isFirst={items[index - 1]?.message.deviceId !== item.message.deviceId}
          />
        ))}
      </main>
      <Editor controller={controller} />
      {isDragging && <div className={css.drop}>释放以分享文件到共享窗口~</div>}
    </div>
  );
});

function Editor({ controller }: { controller: ClientController }) {
  const field = useRef<HTMLTextAreaElement>(null);
  const grow = () => {
    // This scrollHeight is from before the reset and only steps in if the new measurement is 0.
    const { style, scrollHeight } = field.current!;
    // An element's scrollHeight is never less than its visible height, so without this reset the
    // field could grow but not shrink when lines are deleted.
    style.height = 'auto';
    style.height = `${field.current!.scrollHeight || scrollHeight}px`;
  };
  const onInput = () => {
    // A custom complaint stays until it is emptied, so the first change after a refused send takes
    // it back.
    field.current!.setCustomValidity('');
    grow();
  };
  const send = () => {
    const { value } = field.current!;
    // An empty string makes the field valid again. With any other, reportValidity shows it to the
    // user and answers false, and the text stays in the field to be shortened or copied.
    field.current!.setCustomValidity(isTooLong(value) ? '文字太长，请作为文件发送' : '');
    if (!field.current!.reportValidity()) return;
    controller.sendText(value);
    field.current!.value = '';
    // Setting the value from code fires no input event, so the height has to be brought back by
    // hand.
    grow();
    field.current!.focus();
  };
  const onKeyDown = (event: KeyboardEvent) => {
    // Shift with Enter is left to the textarea, which starts a new line.
    if (!isEnter(event) || event.shiftKey) return;
    event.preventDefault();
    send();
  };
  const onPaste = (event: ClipboardEvent) => {
    const { files } = event.clipboardData;
    // Pasted text carries no files and takes the browser's usual way into the field.
    if (!files.length) return;
    event.preventDefault();
    void controller.sendFiles(files);
  };
  return (
    <footer className={css.editor}>
      <label className={css.button} title="选择文件">
        <IconPlus size={24} />
        <input
          type="file"
          multiple
          aria-label="选择文件"
          onChange={({ currentTarget }) => {
            // The files are copied into an array first, since emptying the input also empties its
            // own list.
            void controller.sendFiles([...(currentTarget.files ?? [])]);
            // Otherwise choosing the same file again would be no change, and nothing would be
            // sent.
            currentTarget.value = '';
          }}
        />
      </label>
      <textarea
        ref={field}
        rows={1}
        placeholder="输入文字"
        aria-label="文字"
        onInput={onInput}
        onKeyDown={onKeyDown}
        onPaste={onPaste}
      />
      <button type="button" className={css.send} aria-label="发送" onClick={send}>
        <IconArrowUp size={22} />
      </button>
    </footer>
  );
}
