/*
 * Draws the text field, its button, the file menu and the progress of an upload, all from the
 * notifier it is given. What is typed goes to the notifier and comes back as the field's value, so
 * the field empties as soon as the notifier clears its text. The button sends when there is text
 * and otherwise opens or closes the menu, where a hidden-away file input passes on what was
 * chosen.
 */
import { isEnter } from '@atrio/basics';
import { IconFiles, IconPlus, IconSend } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import type { ChangeEvent, KeyboardEvent } from 'react';
import css from './chat_edit_box.module.css';
import type { ChatNotifier } from './chat_notifier';

/** Where texts are written; while there is none, its button leads to the files. */
export const ChatEditBox = observer(({ chat }: { chat: ChatNotifier }) => {
  // Read during the render, so that the observer draws again when one of them changes.
  const { text, upload, isMenuOpen } = chat;

  // With Shift, the browser breaks the line where the caret is.
  const onKeyDown = (event: KeyboardEvent) => {
    if (!isEnter(event) || event.shiftKey) return;
    // Otherwise the browser would still put a line break into the field after the text was sent.
    event.preventDefault();
    chat.sendTextMsg();
  };

  const onFilesChosen = ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    // The spread copies the files into an array first, because resetting the value below empties
    // the input's own selection, while the notifier sends them later, one by one.
    chat.sendFiles([...currentTarget.files!]);
    currentTarget.value = ''; // the same one can be chosen again
  };

  // The share is rounded down: 0.999 shows as 99%, and 100% appears only when the share reaches 1.
  // The closed menu stays in the page, so `inert` has to keep focus and taps out of it.
  return (
    <footer className={css.box}>
      {upload && (
        <p className={css.upload}>
          <span className={css.name}>正在发送 {upload.fileName}</span>
          {Math.floor(upload.share * 100)}%
        </p>
      )}
      <div className={css.row}>
        <textarea
          className={css.field}
          rows={1}
          placeholder="shift+enter 即可换行"
          enterKeyHint="send"
          value={text}
          onChange={({ currentTarget }) => chat.onEditTextChanged(currentTarget.value)}
          onKeyDown={onKeyDown}
        />
        <button
          type="button"
          aria-label={text ? '发送' : '选择文件'}
          aria-expanded={text ? undefined : isMenuOpen}
          className={css.button}
          onMouseDown={(event) => event.preventDefault()} // the keyboard stays
          onClick={chat.onEditBoxIconTap}
        >
          {text ? <IconSend size={20} /> : <IconPlus size={20} className={css.plus} />}
        </button>
      </div>
      <div className={css.menu} data-open={isMenuOpen || undefined} inert={!isMenuOpen}>
        <label className={css.entry} title="点击将会调用系统的文件选择器">
          <IconFiles size={30} />
          系统管理器
          <input
            type="file"
            multiple
            className={css.files}
            onClick={chat.onMenuChooserSystemFileManager}
            onChange={onFilesChosen}
          />
        </label>
      </div>
    </footer>
  );
});
