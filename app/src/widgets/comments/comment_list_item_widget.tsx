/*
 * Draws comments and replies, each with its author, likes, text and time. The list widgets for
 * comments and replies both wrap CommentItemWidget and pass what differs as children: a time line,
 * and for comments the latest replies. The text is cut at phone numbers, which become buttons that
 * call, while the other pieces stay plain. Nothing is stored here: taps go out through callbacks,
 * and the observers draw again when observable fields of the model change.
 */
import { u } from '@atrio/toolkit';
import { DesignImageNetwork, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import type { CommentItemModel, ReplyItemModel } from '../../models/comment_model';
import { CardTap } from '../cards/card_tap';
import css from './comment_list_item_widget.module.css';
import { cutAtPhones } from './contact_match';

type CommentListItemWidgetProps = {
  /**
   * Its replyCount feeds the label and its replyList the block of latest replies, so a comment may
   * state 12 replies and still show no block when the list is empty.
   */
  comment: CommentItemModel;
  onFavorTap: (comment: CommentItemModel) => void;
  onContentTap: (comment: CommentItemModel) => void;
  onReplyTap: (comment: CommentItemModel) => void;
  /** Without it the latest replies aren't shown. */
  onReplyListTap?: (comment: CommentItemModel) => void;
};

/** A comment with what was answered last. */
export const CommentListItemWidget = observer(
  ({ comment, onFavorTap, onContentTap, onReplyTap, onReplyListTap }: CommentListItemWidgetProps) => (
    <CommentItemWidget said={comment} onFavorTap={onFavorTap} onContentTap={onContentTap}>
      <TimeLine
        time={comment.createdAt}
        label={`${comment.replyCount}回覆`}
        onTap={() => onReplyTap(comment)}
      />
      {onReplyListTap && comment.replyList.length > 0 && (
        <LatestReplies comment={comment} onTap={() => onReplyListTap(comment)} />
      )}
    </CommentItemWidget>
  ),
);

type ReplyListItemWidgetProps = {
  /**
   * The receiver is read only when replyContent isn't empty; otherwise there is no quote.
   */
  reply: ReplyItemModel;
  onFavorTap: (reply: ReplyItemModel) => void;
  onContentTap: (reply: ReplyItemModel) => void;
  onReplyTap: (reply: ReplyItemModel) => void;
};

/** A reply with what it answers. */
export const ReplyListItemWidget = observer(
  ({ reply, onFavorTap, onContentTap, onReplyTap }: ReplyListItemWidgetProps) => (
    <CommentItemWidget
      said={reply}
      isSmall
      quote={reply.replyContent && `回覆 @${reply.receiver.nickname}: ${reply.replyContent}`}
      onFavorTap={onFavorTap}
      onContentTap={onContentTap}
    >
      <TimeLine time={reply.createdAt} label="回覆" onTap={() => onReplyTap(reply)} />
    </CommentItemWidget>
  ),
);

/**
 * The type parameter ties the callbacks to the kind shown, so a reply's handlers get a
 * ReplyItemModel without a cast.
 */
type CommentItemWidgetProps<Said> = {
  said: Said;
  /** Names and likes are smaller, as in all replies. */
  isSmall?: boolean;
  /** Nobody knows who said it, or all do. */
  hasAuthor?: boolean;
  quote?: string;
  /** Likes are hearts, as in the bar below it. */
  hasHeart?: boolean;
  /** Without it no likes are shown. */
  onFavorTap?: (said: Said) => void;
  onContentTap?: (said: Said) => void;
  children?: ReactNode;
};

/**
 * The cast keeps the component generic for its callers, whatever type observer gives back.
 * Wrapping it above its definition works because a function declaration is hoisted; a const arrow
 * function there would make this line throw on loading.
 */
export const CommentItemWidget = observer(CommentItemView) as typeof CommentItemView;

/** Who said it, who likes it, and the text; below it what belongs to this kind. */
function CommentItemView<Said extends CommentItemModel | ReplyItemModel>({
  said,
  isSmall,
  hasAuthor = true,
  hasHeart,
  quote,
  onFavorTap,
  onContentTap,
  children,
}: CommentItemWidgetProps<Said>) {
  // isFavor sets both the picture and the pressed state of the like button, and views is the
  // figure beside it. The whole button is missing without onFavorTap, and also when the author is
  // hidden, since it sits in the header.
  const { user, isFavor, views, contentMatch } = said;
  const [liked, unliked] = hasHeart
    ? (['comment/icon_love_press', 'comment/icon_love_normal'] as const)
    : (['icon/icon_praise_red', 'icon/icon_praise_grey'] as const);
  // Trimmed once, so that the pieces shown and the label of the tap area come from the same text.
  // The tap area comes after the pieces, inside the same paragraph.
  const content = said.content.trim();
  return (
    <article className={css.item} data-small={isSmall}>
      {hasAuthor && (
        <header className={css.author}>
          <DesignImageNetwork
            src={user.avatar}
            className={css.avatar}
            placeholder={<WrapperImage name="icon/icon_avatar" size="100%" />}
          />
          <span className={`${css.name} line1`}>{user.nickname}</span>
          {onFavorTap && (
            <button
              type="button"
              className={css.like}
              aria-pressed={isFavor}
              onClick={() => onFavorTap(said)}
            >
              <WrapperImage name={isFavor ? liked : unliked} size={u(36)} alt="讚" />
              <span>{views}</span>
            </button>
          )}
        </header>
      )}
      {quote && <p className={css.quote}>{quote}</p>}
      <p className={css.content}>
        {cutAtPhones(content, contentMatch).map(({ text, isPhone }, index) =>
          isPhone ? (
            <button key={index} type="button" onClick={() => PhoneCallManager.call(text)}>
              {text}
            </button>
          ) : (
            text
          ),
        )}
        {onContentTap && <CardTap label={`留言：${content}`} onTap={() => onContentTap(said)} />}
      </p>
      {children}
    </article>
  );
}

/**
 * The label appears only together with onTap; without a handler the time stands alone.
 */
type TimeLineProps = { time: string; label?: string; onTap?: () => void };

export const TimeLine = ({ time, label, onTap }: TimeLineProps) => (
  <p className={css.time}>
    {time}
    {onTap && (
      <button type="button" onClick={onTap}>
        {label}
      </button>
    )}
  </p>
);

type LatestRepliesProps = {
  /**
   * Both the number of replies and the loaded ones are read from it, and they needn't agree.
   */
  comment: CommentItemModel;
  /** From so many replies on, the last line leads to all of them. */
  tooMany?: number;
  /**
   * The whole block is one button, so a tap on a single reply and one on the last line do the
   * same.
   */
  onTap: () => void;
};

export const LatestReplies = observer(({ comment, tooMany = 4, onTap }: LatestRepliesProps) => {
  const { replyList, replyCount } = comment;
  // Decided by the stated count, not by how many replies are loaded. With tooMany at 4, three
  // replies are all listed; from four on, the first three appear and the fourth line is 查看更多. With
  // a count of 9 but two loaded, both appear above that line. An undefined end makes slice keep
  // the whole list.
  const hasMore = replyCount >= tooMany;
  return (
    <button type="button" className={css.replies} onClick={onTap}>
      {replyList.slice(0, hasMore ? tooMany - 1 : undefined).map(({ user, content }, index) => (
        <span key={index}>
          <small>{user.nickname}： </small>
          {content}
        </span>
      ))}
      {hasMore && <span className={css.more}>查看更多</span>}
    </button>
  );
});
