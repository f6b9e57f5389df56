/*
 * Draws one message of the room: text as a paragraph, with a copy button if it came from somebody
 * else, and a file as a link with its picture or sign. What changes later, progress and failure,
 * lives on the Item and is written by the controller; FileBubble observes it and redraws alone.
 * ClientMessage reads what is fixed when the Item is made, so it needs no observer. A click on a
 * failed file goes back to the controller through the item's retry.
 */
import { clipboard } from '@atrio/plugins';
import { isImg } from '@atrio/toolbox/transfer/file_kinds';
import { lookOf } from '@atrio/toolbox/transfer/file_looks';
import { FileMessage, platformOf } from '@atrio/toolbox/transfer/messages';
import { IconCheck, IconCopy, IconDownload, IconRefresh } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type MouseEvent, useState } from 'react';
import type { Item } from './client_controller';
import css from './client_message.module.css';

type ClientMessageProps = {
  item: Item;
  /** After somebody else's message: then it says whose it is. */
  isFirst: boolean;
};

export function ClientMessage({ item, isFirst }: ClientMessageProps) {
  const { message, isOwn } = item;
  return (
    <article className={`${css.item} ${isOwn ? css.own : ''} ${isFirst ? css.first : ''}`}>
      {isFirst && !isOwn && (
        <p className={css.sender} data-platform={platformOf(message.platform)}>
          {message.deviceName}
        </p>
      )}
      {message instanceof FileMessage ? (
        <FileBubble item={item} message={message} />
      ) : (
        <div className={css.row}>
          <p className={css.text}>{message.content}</p>
          {!isOwn && <CopyButton text={message.content} />}
        </div>
      )}
    </article>
  );
}

function CopyButton({ text }: { text: string }) {
  const [isCopied, setCopied] = useState(false);
  const copy = async () => {
    // The check mark appears only if the clipboard reports success; otherwise the button stays as
    // it was.
    setCopied(await clipboard.write(text));
    setTimeout(() => setCopied(false), 1500);
  };
  const Icon = isCopied ? IconCheck : IconCopy;
  return (
    <button type="button" className={css.copy} aria-label={isCopied ? '已复制' : '复制'} onClick={copy}>
      <Icon size={18} />
    </button>
  );
}

const FileBubble = observer(function FileBubble({ item, message }: { item: Item; message: FileMessage }) {
  const { progress, failure } = item;
  const { fileName, fileSize, link } = message;
  const { TypeIcon } = lookOf(fileName);
  // A failure leaves progress where it stopped, so progress alone doesn't tell: 0.4 with a failure
  // shows the reason and no bar. Items from other devices keep their initial 1 and never count as
  // sending.
  const isSending = progress < 1 && !failure;
  const onClick = (event: MouseEvent) => {
    // Without a failure the click stays the link's own and downloads. After one, the link must not
    // be followed, since the same click sends the file again.
    if (!failure) return;
    event.preventDefault();
    item.retry();
  };
  return (
    <a
      className={css.file}
      href={link.startsWith('http') ? `${link}?download=true` : link}
      download={fileName}
      aria-label={`${failure ? '重新发送' : '下载'} ${fileName}`}
      onClick={onClick}
    >
      {isImg(fileName) && <img className={css.picture} src={link} alt="" loading="lazy" />}
      <span className={css.facts}>
        <TypeIcon size={28} stroke={1.5} />
        <span className={css.name}>
          <strong>{fileName}</strong>
          <small className={failure && css.failure}>
            {failure || (isSending ? `${Math.floor(progress * 100)}%` : readableSize(parseInt(fileSize, 10)))}
          </small>
        </span>
        {failure ? <IconRefresh size={20} /> : !item.isOwn && <IconDownload size={20} />}
      </span>
      {isSending && <progress value={progress} />}
    </a>
  );
});

function readableSize(bytes: number): string {
  // Each unit is 2 ** 10 of the one before, so the logarithm divided by ten counts the units. An
  // empty file is taken as 1 here, because the logarithm of 0 is minus infinity, and anything
  // beyond GB stays in GB.
  const step = Math.min(3, Math.floor(Math.log2(Math.max(1, bytes)) / 10));
  const size = bytes / 1024 ** step;
  // A decimal is shown only below 10 and never for bytes: 1536 has step 1 and gives "1.5 KB",
  // 20480 gives "20 KB", 5 gives "5 B".
  return `${step && size < 10 ? size.toFixed(1) : Math.round(size)} ${['B', 'KB', 'MB', 'GB'][step]}`;
}
