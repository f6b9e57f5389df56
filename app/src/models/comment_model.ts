import { flag, from, int, live, Model, many, one, shared, text, texts } from '@atrio/network';

/** The parts of a text that lead somewhere, as the platform found them. */
export class ContentMatch extends Model({ tels: texts, mobiles: texts }) {}

class CommentUser extends Model({
  id: int,
  nickname: text,
  avatar: text,
}) {}

/** What comments and replies have in common. */
const said = {
  id: text,
  content: text,
  isFavor: shared('comment', from('is_favor', flag)),
  favorCount: shared('comment', from('favorites_count', int)),
  /** The user may delete it. */
  isDeleted: shared('comment', from('is_deleted', flag)),
  replyCount: shared('comment', from('replies_count', int)),
  createdAt: from('created_at', text),
  contentMatch: from('content_matches', one(ContentMatch)),
  user: one(CommentUser),
};

const likes = ({ favorCount }: { favorCount: number }) => (favorCount ? `${favorCount}` : '讚');

/** An answer to a comment, or to another answer. */
export class ReplyItemModel extends Model({
  ...said,
  /** What it answers; empty where that is the comment itself. */
  replyContent: from('reply_content', text),
  receiver: one(CommentUser),
}) {
  get views(): string {
    return likes(this);
  }
}

/** A comment on something, with the latest answers. */
export class CommentItemModel extends Model({
  ...said,
  replyList: live(from('latestReplies.data', many(ReplyItemModel))),
}) {
  get views(): string {
    return likes(this);
  }

  addReply(reply: ReplyItemModel): void {
    this.replyList = [reply, ...this.replyList];
    this.replyCount++;
  }

  removeReply({ id }: ReplyItemModel): void {
    this.replyList = this.replyList.filter((reply) => reply.id !== id);
    this.replyCount--;
  }
}

/** What a list shows of a comment now: it may have been loaded anew since somebody tapped there. */
export const shownIn = (list: readonly CommentItemModel[], comment: CommentItemModel): CommentItemModel =>
  list.find(({ id }) => id === comment.id) ?? comment;
