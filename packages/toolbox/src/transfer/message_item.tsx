/*
 * Draws one chat message: the sender's name in its platform's colour, then a text or a file card,
 * chosen by whether the message has a `content`. A file card gets progress and buttons only when
 * its item carries a `download`. That object's changing numbers are read in one small observer at
 * the end, so a running transfer needn't redraw the whole message.
 */
import { IconCopy, IconDownload } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import type { MessageItem } from './chat_notifier';
import { copyText } from './copy_text';
import type { DownloadNotifier } from './download_notifier';
import { FileIcon } from './file_icon';
import css from './message_item.module.css';
import { type FileMessage, getFileSize, platformOf, type TextMessage } from './messages';

const platformColors = { unknown: '#3f51b5', web: '#ed796a', mobile: '#6a6ded', desktop: '#317dee' };

/** A message under the name of who sent it. */
export function MessageView({ item }: { item: MessageItem }) {
  const { message, sendByMe } = item;
  // A code that no platform has, such as 7, makes `platformOf` answer nothing and falls back to
  // `unknown`; code 1 is `web` and gives #ed796a.
  const color = platformColors[platformOf(message.platform) ?? 'unknown'];
  return (
    <article className={css.message} data-own={sendByMe || undefined}>
      <span className={css.sender} style={{ color }}>
        {message.deviceName}
      </span>
      <div className={css.row}>
        {'content' in message ? (
          <TextMessageItem message={message} sendByMe={sendByMe} />
        ) : (
          <FileMessageItem {...item} message={message} />
        )}
      </div>
    </article>
  );
}

const TextMessageItem = ({ message, sendByMe }: { message: TextMessage; sendByMe: boolean }) => (
  <>
    <p className={css.text}>{message.content}</p>
    {!sendByMe && <CopyButton label="复制" text={message.content} copied="内容已复制" />}
  </>
);

const CopyButton = ({ label, text, copied }: { label: string; text: string; copied: string }) => (
  <button type="button" aria-label={label} className={css.button} onClick={() => copyText(text, copied)}>
    <IconCopy size={18} />
  </button>
);

type FileMessageItemProps = Pick<MessageItem, 'file' | 'download'> & { message: FileMessage };

/**
 * The icon comes from `file` when the item has one, else from `message.link`, which joins the
 * sender's `url` with the escaped path.
 */
const FileMessageItem = ({ message, file, download }: FileMessageItemProps) => (
  <>
    <div className={css.bubble}>
      <div className={css.file}>
        <FileIcon name={message.fileName} source={file ?? message.link} />
        <span className={css.name}>{message.fileName}</span>
      </div>
      {download && <MessageProgress download={download} fileSize={message.fileSize} />}
    </div>
    {download && (
      <div>
        <button type="button" aria-label="下载" className={css.button} onClick={download.download}>
          <IconDownload size={18} />
        </button>
        <CopyButton label="复制链接" text={message.link} copied="链接已复制" />
      </div>
    )}
  </>
);

type MessageProgressProps = { download: DownloadNotifier; fileSize: string };

/**
 * Must be an observer itself, since none of the components above it here is one. `count` is
 * formatted by `getFileSize`, but `fileSize` is shown as the sender wrote it: 512 of "2048Byte"
 * reads 512Byte/2048Byte.
 */
const MessageProgress = observer(({ download, fileSize }: MessageProgressProps) => (
  <div className={css.progress}>
    <progress className={css.bar} value={download.progress} />
    <span>{download.speed}/s</span>
    <span>
      {getFileSize(download.count)}/{fileSize}
    </span>
  </div>
));
