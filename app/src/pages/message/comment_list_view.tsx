/*
 * Shows the comments on the user's content, or a prompt to sign in when there is no login. The
 * rows hold no logic of their own: taps on the text, the cover and the sign-in button all go to
 * `CommentMessages`, which decides where they lead.
 */
import {
  AvatarBones,
  Bone,
  ScrollingList,
  Skeleton,
  WrapperCachedNetworkImage,
  WrapperImage,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { userInfoManager } from '../../user';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import css from './comment_list_view.module.css';
import type { CommentMessage, CommentMessages } from './comment_messages';

/** What others wrote about the user's content. */
export const CommentList = observer(({ comments }: { comments: CommentMessages }) => {
  // Comes before the list, so that a signed-out user isn't told that there are no comments.
  if (!userInfoManager.isLogin) return <SignInPrompt onTap={comments.onSignClick} />;
  return (
    <ScrollingList
      list={comments.list}
      scrollerClassName={css.list}
      skeleton={<CommentsSkeleton />}
      emptyText="暫無評論"
    >
      {(item) => <Row item={item} comments={comments} />}
    </ScrollingList>
  );
});

/**
 * Text and cover are two buttons side by side, since a button can't contain another and they lead
 * to different places. Quote, answer and cover are left out when their field is empty, so a row
 * may consist of no more than name, action and time.
 */
const Row = ({ item, comments }: { item: CommentMessage; comments: CommentMessages }) => (
  <article className={css.row}>
    <button type="button" className={css.said} onClick={() => comments.onListItemClick(item)}>
      <CompanyLogo url={item.avatar} size={80} />
      <span className={css.texts}>
        <span className="line1">
          {item.nickname}
          <span className="ink3">{item.action}</span>
        </span>
        {item.commentContent && (
          <q>
            <span className="line2">{item.commentContent}</span>
          </q>
        )}
        {item.content && <span>{item.content}</span>}
        <time>{item.createdAt}</time>
      </span>
    </button>
    {item.coverImg && (
      <button
        type="button"
        className={css.cover}
        aria-label="評論的內容"
        onClick={() => comments.onListCoverSelect(item)}
      >
        <WrapperCachedNetworkImage url={item.coverImg} background="var(--line)" />
      </button>
    )}
  </article>
);

/**
 * The sentence is a string in braces because JSX text would show `\n` as two characters instead of
 * a line break.
 */
const SignInPrompt = ({ onTap }: { onTap: () => void }) => (
  <div className={css.prompt}>
    <WrapperImage name="message/message_action_not_sign" width="100%" />
    <p>{'您還未登入帳號 \n暫時無法查看評論內容'}</p>
    <button type="button" onClick={onTap}>
      立即登入
    </button>
  </div>
);

/**
 * The square of 140 stands in for the cover.
 */
const CommentsSkeleton = () => (
  <Skeleton count={6}>
    <div className={css.row}>
      <div className={css.said}>
        <AvatarBones lines={[400, 320, 200]} />
        <Bone width={140} height={140} />
      </div>
    </div>
  </Skeleton>
);
