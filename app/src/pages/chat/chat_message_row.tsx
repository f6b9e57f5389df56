/*
 * Draws one chat message as a row. The side is decided first by isOwn, then drawContent picks the
 * body by kind for both sides, and a message of one's own also gets a mark drawn from its
 * sendState. The helpers are plain functions called while ChatMessageRow renders, so what they
 * read from the message is tracked by that observer. Photo is an observer of its own: upload
 * progress is read only there and redraws the picture without the rest of the row.
 */
import { formatDate, heroTag, parseDate } from '@atrio/basics';
import { strict } from '@atrio/network';
import { Spinner, u } from '@atrio/toolkit';
import { BubbleBox, DesignImageNetwork, IndicatorWidget } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { imManager } from '../../im/im_manager';
import type { Message } from '../../im/message';
import { userInfoManager } from '../../user';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { SentProfileCard, SentWorkCard } from './chat_cards';
import type { ChatDetailController } from './chat_detail_controller';
import css from './chat_message_row.module.css';

type RowProps = { message: Message; chat: ChatDetailController };

/** One message: the peer's on the left, one's own on the right with what has become of it. */
export const ChatMessageRow = observer(({ message, chat }: RowProps) => {
  // A message of unknown kind still gets its row and a notice in the bubble, but no time, no send
  // mark and no reaction to a tap on the avatar.
  const isKnown = message.kind !== 'unknown';
  if (!message.isOwn) {
    return (
      <article className={css.row} aria-label={chat.peer.user?.nickname}>
        <button
          type="button"
          className={css.avatar}
          aria-label="對方資料"
          onClick={() => isKnown && chat.onNavigationInfoClick({ isMessageAvatar: true })}
        >
          <CompanyLogo
            url={chat.peer.user?.avatar ?? ''}
            size={64}
            placeholder={userInfoManager.role === 'User' ? 'icon/icon_avatar' : undefined}
          />
        </button>
        {drawContent(message, chat)}
        {isKnown && <time className={css.time}>{shortTime(message.sendTime)}</time>}
      </article>
    );
  }
  const row = (
    <article className={css.row} aria-label="我" data-own="">
      {isKnown && drawSendMark(message, chat)}
      {drawContent(message, chat)}
    </article>
  );
  // False for other kinds and empty when there is no tip; either way the bare row is returned
  // without the wrapping div.
  const tip = message.kind === 'info' && imManager.decorationCardTip;
  if (!tip) return row;
  return (
    <div>
      {row}
      <p className={css.tip}>{tip}</p>
    </div>
  );
});

function drawSendMark(message: Message, chat: ChatDetailController): ReactNode {
  switch (message.sendState) {
    // With a localFile this gives false, which React draws as nothing; Photo then shows the
    // percentage instead of a second spinner here.
    case 'sending':
      // A picture shows by itself how far it is.
      return !message.localFile && <Spinner color="#b6b6b6" size={13} className={css.mark} />;
    // Both states offer the same button, so a message that is merely late can also be sent again
    // or deleted by hand.
    case 'late':
    case 'failed':
      return (
        <button
          type="button"
          className={css.resend}
          aria-label="尚未送達"
          onClick={() => void chat.sending.onFailedTap(message)}
        />
      );
    case 'sent':
      return (
        <p className={css.time}>
          {message.read ? '已讀' : '未讀'}
          <time>{shortTime(message.sendTime)}</time>
        </p>
      );
  }
}

function drawContent(message: Message, chat: ChatDetailController): ReactNode {
  const { content, isOwn } = message;
  switch (message.kind) {
    case 'text':
      return drawBubble(isOwn, strict.text(content.content), css.text);
    case 'image':
      return <Photo message={message} onTap={() => chat.onMessageImageClick(message)} />;
    case 'work':
      return <SentWorkCard content={content} onTap={() => chat.onMessageWorkClick(message)} />;
    case 'info':
      return <SentProfileCard content={content} onCall={() => chat.onMessageContactClick(message)} />;
    case 'unknown':
      return drawBubble(isOwn, '當前版本無法查看該消息，請升級至最新版本查看', css.upgrade);
  }
}

/**
 * The arrow points to the side of whoever wrote: right for one's own, left for the peer. Despite
 * its name, width is a CSS class added to that of the bubble.
 */
const drawBubble = (isOwn: boolean, text: string, width: string) => (
  <BubbleBox
    color={isOwn ? 'var(--brand)' : '#fff'}
    radius="4px"
    arrowSize="7px"
    arrowOffset={u(8)}
    arrowDirection={isOwn ? 'right' : 'left'}
    className={`${css.bubble} ${width}`}
  >
    {text}
  </BubbleBox>
);

const Photo = observer(({ message, onTap }: { message: Message; onTap: () => void }) => {
  const { localFile, sendState, progress, content } = message;
  const ownUrl = useObjectUrl(localFile);
  const url = strict.text(content.img_url);
  // Text only while a local file is being sent: a progress of 0.426 gives "43%". At 0 it is "0%",
  // a string that isn't empty, so the cover is there from the start.
  const percent = localFile && sendState === 'sending' && `${Math.round(progress * 100)}%`;
  return (
    <button
      type="button"
      className={css.photo}
      aria-label={`圖片 ${percent || ''}`.trim()}
      data-hero={heroTag(url)}
      onClick={onTap}
    >
      <DesignImageNetwork src={ownUrl ?? url} background="var(--line2)" />
      {percent && (
        <span className={css.cover}>
          <IndicatorWidget />
          {percent}
        </span>
      )}
    </button>
  );
});

/** An address for a picture that hasn't one yet. */
function useObjectUrl(file?: Blob): string | undefined {
  // The address is made once per mount, so a file that is set or dropped later changes nothing
  // here, and the local picture stays after the upload has ended.
  const [url] = useState(() => file && URL.createObjectURL(file));
  // The browser keeps the file alive as long as its address exists, so it is given back on
  // unmount. A row that is removed far from the screen makes a new one when it returns.
  useEffect(() => () => URL.revokeObjectURL(url ?? ''), [url]);
  return url;
}

/**
 * Leaves out the year. A text that can't be parsed is shown as it came.
 */
function shortTime(text: string): string {
  const date = parseDate(text);
  return date ? formatDate(date, 'MM月dd日 HH:mm') : text;
}
