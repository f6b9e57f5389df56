import { formatDate, parseDate } from '@atrio/basics';
import { Spinner, u } from '@atrio/toolkit';
import { BubbleBox, DesignImageNetwork, IndicatorWidget, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { imManager } from '../../im/im_manager';
import type { Message } from '../../im/message';
import { userInfoManager } from '../../user';
import { InfoCardView, WorkCardView } from './chat_cards';
import type { ChatDetailController } from './chat_detail_controller';
import css from './chat_message_row.module.css';

type RowProps = { message: Message; chat: ChatDetailController };

/** One message: the peer's on the left, one's own on the right with what has become of it. */
export const ChatMessageRow = observer(({ message, chat }: RowProps) => {
  const content = <Content message={message} chat={chat} />;
  const isKnown = message.kind !== 'unknown';
  // A picture on its way shows by itself how far it is.
  const hasMark = isKnown && !(message.localFile && message.sendState === 'sending');
  if (!message.isOwn) {
    return (
      <div className={css.row}>
        <Avatar url={chat.model.target?.avatar} onTap={isKnown ? chat.onNavigationInfoClick : undefined} />
        {content}
        {isKnown && <time className={css.time}>{shortTime(message.sendTime)}</time>}
      </div>
    );
  }
  return (
    <div className={css.row} data-own="">
      {hasMark && <SendMark message={message} onResend={() => chat.onMessageReSend(message)} />}
      <div>
        {content}
        {message.kind === 'info' && imManager.decorationCardTip && (
          <p className={css.tip}>{imManager.decorationCardTip}</p>
        )}
      </div>
    </div>
  );
});

type AvatarProps = { url?: string; onTap?: (from: { isMessageAvatar: boolean }) => void };

const Avatar = ({ url = '', onTap }: AvatarProps) => (
  <button
    type="button"
    className={css.avatar}
    aria-label="對方資料"
    onClick={() => onTap?.({ isMessageAvatar: true })}
  >
    <DesignImageNetwork
      src={url}
      placeholder={
        <WrapperImage
          name={userInfoManager.role === 'User' ? 'icon/icon_avatar' : 'icon_company'}
          size="100%"
        />
      }
    />
  </button>
);

const SendMark = observer(({ message, onResend }: { message: Message; onResend: () => void }) => {
  switch (message.sendState) {
    case 'sending':
      return <Spinner color="#b6b6b6" size={13} className={css.mark} />;
    case 'failed':
      return (
        <button type="button" className={css.resend} aria-label="重新發送" onClick={onResend}>
          <WrapperImage name="chat/chat_send_reset" size={u(60)} />
        </button>
      );
    case 'sent':
      return (
        <p className={css.time}>
          {message.read ? '已讀' : '未讀'}
          <time>{shortTime(message.sendTime)}</time>
        </p>
      );
    case 'prefilled':
      return null;
  }
});

const Content = observer(({ message, chat }: RowProps) => {
  const { content } = message;
  switch (message.kind) {
    case 'text':
      return (
        <Prefilled message={message} chat={chat} inset={7}>
          <TextBubble isOwn={message.isOwn}>{String(content.content ?? '')}</TextBubble>
        </Prefilled>
      );
    case 'image':
      return <Photo message={message} onTap={() => chat.onMessageImageClick(message)} />;
    case 'work':
      return (
        <Prefilled message={message} chat={chat} inset={0}>
          <WorkCardView content={content} onTap={() => chat.onMessageWorkClick(message)} />
        </Prefilled>
      );
    case 'info':
      return <InfoCardView content={content} onCall={() => chat.onMessageContactClick(message)} />;
    case 'unknown':
      return (
        <TextBubble isOwn={message.isOwn} className={css.upgrade}>
          當前版本無法查看該消息，請升級至最新版本查看
        </TextBubble>
      );
  }
});

type TextBubbleProps = { isOwn: boolean; className?: string; children: string };

const TextBubble = ({ isOwn, className = css.text, children }: TextBubbleProps) => (
  <BubbleBox
    color={isOwn ? 'var(--brand)' : '#fff'}
    radius="4px"
    arrowSize="7px"
    arrowOffset={u(8)}
    arrowDirection={isOwn ? 'right' : 'left'}
    className={`${css.bubble} ${className}`}
  >
    {children}
  </BubbleBox>
);

const Photo = observer(({ message, onTap }: { message: Message; onTap: () => void }) => {
  const { localFile, sendState, progress, content } = message;
  const ownUrl = useObjectUrl(localFile);
  return (
    <button type="button" className={css.photo} aria-label="圖片" onClick={onTap}>
      <DesignImageNetwork src={ownUrl ?? String(content.img_url ?? '')} background="var(--line2)" />
      {localFile && sendState === 'sending' && (
        <span className={css.cover}>
          <IndicatorWidget />
          {Math.round(progress * 100)}%
        </span>
      )}
    </button>
  );
});

/** An address for a picture that hasn't one yet. */
function useObjectUrl(file?: Blob): string | undefined {
  const [url] = useState(() => file && URL.createObjectURL(file));
  useEffect(() => () => URL.revokeObjectURL(url ?? ''), [url]);
  return url;
}

type PrefilledProps = RowProps & { inset: number; children: ReactNode };

/** Lies over what the page before has prepared; a tap sends it. */
const Prefilled = observer(({ message, chat, inset, children }: PrefilledProps) => {
  if (message.sendState !== 'prefilled') return children;
  return (
    <div className={css.prefilled}>
      {children}
      <button type="button" style={{ right: inset }} onClick={() => chat.onInAdvanceMessageSend(message)}>
        <WrapperImage name="chat/chat_list_send" size={u(48)} />
        發送諮詢
      </button>
    </div>
  );
});

function shortTime(text: string): string {
  const date = parseDate(text);
  return date ? formatDate(date, 'MM月dd日 HH:mm') : text;
}
