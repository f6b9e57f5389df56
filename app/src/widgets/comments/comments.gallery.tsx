/*
 * Shows the comment and reply rows with invented data. The models are built once, when the module
 * loads, from JSON like that of the server, and the demos hand them to the rows with taps that do
 * nothing.
 */
import type { Gallery } from '../../gallery/gallery';
import { CommentItemModel, ReplyItemModel } from '../../models/comment_model';
import { CommentListItemWidget, ReplyListItemWidget } from './comment_list_item_widget';

const user = (nickname: string, seed: number) => ({ nickname, avatar: `/pictures/portrait/${seed}.webp` });
const answer = (id: number, content: string) => ({ id, content, user: user('木頭控', 1012) });

/**
 * The first has likes, matches and three latest replies out of a count of 8; the second leaves
 * these out, and its user has no avatar, to show a row with little data.
 */
const comments = [
  {
    content: '請問地板是什麼材質？可以打 0912-345-678 跟我說，謝謝！',
    favorites_count: 12,
    is_favor: true,
    replies_count: 8,
    created_at: '2026-05-20 21:30:00',
    content_matches: { mobiles: ['0912-345-678'] },
    user: user('小麥媽媽', 1002),
    latestReplies: { data: [answer(1, '同問！'), answer(2, '是海島型木地板'), answer(3, '推這個')] },
  },
  { content: '沒有人回答我', created_at: '2026-05-20 09:00:00', user: { nickname: '新來的' } },
].map((json) => new CommentItemModel(json));

const reply = new ReplyItemModel({
  ...answer(1, '我家也是這樣做，住三年了很滿意'),
  reply_content: '會不會很難清潔？',
  receiver: user('貓奴的日常', 1004),
  created_at: '2026-05-21 08:12:00',
});

const ignore = () => {};
const taps = { onFavorTap: ignore, onContentTap: ignore, onReplyTap: ignore };

export const gallery: Gallery = {
  title: 'Comments',
  demos: {
    // The content serves as the key, as these comments are given no id.
    CommentListItemWidget: () =>
      comments.map((comment) => (
        <CommentListItemWidget key={comment.content} comment={comment} {...taps} onReplyListTap={ignore} />
      )),
    ReplyListItemWidget: () => <ReplyListItemWidget reply={reply} {...taps} />,
  },
};
