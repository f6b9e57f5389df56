/*
 * Carries out what a user does with comments: writing, answering, liking, copying, deleting and
 * reporting. The three ways of writing share openInput, which asks for a login, keeps a draft and
 * closes once the text has been posted. Each sends through sendOnce with findOwn as its lookup,
 * and take then records the new id and tells the caller. The class holds no list: callers learn of
 * changes through callbacks, except for a like, which is written into the model itself.
 */
import { type JsonMap, toList, toMap } from '@atrio/network';
import { clipboard } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { ask, showDialog, TextFieldDialog } from '@atrio/widgets';
import { observable } from 'mobx';
import { Observer } from 'mobx-react-lite';
import { CommentManager } from '../../actions/comment_manager';
import { reportManager } from '../../actions/report_manager';
import { FormDraft, fieldsOf } from '../../cache/form_draft';
import { CommentItemModel, ReplyItemModel } from '../../models/comment_model';
import { fromType, type ResourceType } from '../../models/resource_type';
import { formClient, isRecent, send, sendOnce, untilGone } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';
import { loginManager } from '../../user/login_manager';
import { askToReport } from '../dialogs';
import { CommentBottomDialog } from './comment_bottom_dialog';

/** What is commented on, and where. */
export type CommentPlace = {
  /**
   * Type and id go into the draft's key and the lookup, so drafts for different places stay apart.
   */
  type: ResourceType;
  id: string;
  strategyName?: string;
};

type Said = CommentItemModel | ReplyItemModel;

type MenuSteps = {
  /** Without it no answer is offered. */
  onReply?: () => void;
  /** It was deleted or reported: the user sees it no more. */
  onGone: () => void;
  onCopied?: () => void;
  onCancel?: () => void;
};

const usualHint = '評論內容請勿留下個人資料';

export const replyHint = ({ user }: Said) => `回覆 ${user.nickname}`;

/** What one can do with the comments on something. Whoever shows them says what then changes in the list. */
export class CommentActions {
  /** By their ids: the same words may be said twice. */
  private readonly arrived = new Set<string>();

  /**
   * Keep one instance for as long as the place is shown: the ids that have arrived live in it and
   * are lost with it.
   */
  constructor(
    readonly place: CommentPlace,
    /** The records that a new reply comes with. */
    private readonly include = 'user',
  ) {}

  /**
   * onSend runs at each attempt, before the request and whatever becomes of it; onPosted runs only
   * when a comment has come back.
   */
  write(onPosted: (comment: CommentItemModel) => void, onSend?: () => void): void {
    const { type, id, strategyName } = this.place;
    this.openInput('', usualHint, async (content) => {
      onSend?.();
      const post = () => CommentManager.comment({ type, id, strategyName, content });
      const reply = await send(() => sendOnce([type, id, content], post, () => this.findOwn(content)));
      return this.take(reply && new CommentItemModel(reply), onPosted);
    });
  }

  reply(
    { id: commentId }: CommentItemModel,
    onPosted: (reply: ReplyItemModel) => void,
    hint = usualHint,
  ): void {
    this.answer('api/comments/:commentId/replies', { commentId }, commentId, onPosted, hint);
  }

  /** Answers one of the replies to a comment. */
  replyToReply(
    { id: parentId }: CommentItemModel,
    answered: ReplyItemModel,
    onPosted: (reply: ReplyItemModel) => void,
  ): void {
    // The text answers a reply, but the comment on top stays the ancestor, and that is where
    // findOwn looks.
    const path = 'api/comments/:parentId/replies/:commentId/replies';
    this.answer(path, { parentId, commentId: answered.id }, parentId, onPosted, replyHint(answered));
  }

  /** Likes it, or takes that back. */
  async like(said: Said, { isQuiet = false } = {}): Promise<void> {
    // The state is fixed before the request, since it decides between POST and DELETE and is
    // compared again afterwards. Say two quick taps both start from not liked with 4 likes: the
    // first answer makes it liked with 5, and the second finds the state changed and returns, so
    // the count doesn't reach 6.
    const { id: commentId, isFavor } = said;
    const request = () =>
      formClient.request(isFavor ? 'DELETE' : 'POST', 'api/comments/:commentId/favorite', {
        params: { commentId },
        options: { isRepeatable: true },
      });
    // A quiet like swallows its failure and turns it into undefined, without going through send.
    // Either way no reply means that the model stays as it was.
    const reply = await (isQuiet ? request().catch(() => undefined) : send(request));
    if (!reply || said.isFavor !== isFavor) return; // a second tap may have been answered meanwhile
    said.isFavor = !isFavor;
    said.favorCount = Math.max(0, said.favorCount + (isFavor ? -1 : 1));
    if (this.place.type === 'article') FirebaseEvent.add(isFavor ? 'WP_DZTBQXDJ' : 'WP_DZTBDJ');
  }

  /** What can be done with a text that was tapped. */
  showMenu(said: Said, { onReply, onGone, onCopied, onCancel }: MenuSteps): void {
    // The toast tells whether copying worked; onCopied follows in both cases.
    const copy = async () => {
      const isCopied = await clipboard.write(said.content);
      ToastManager.show(isCopied ? '複製成功' : '複製失敗');
      onCopied?.();
    };
    showDialog(
      <CommentBottomDialog
        content={said.content}
        showReply={onReply !== undefined}
        canDelete={said.isDeleted}
        onReply={onReply}
        onCopy={copy}
        onDelete={() => this.confirmDeletion(said, onGone)}
        onReport={() => this.report(said, onGone)}
        onCancel={onCancel}
      />,
      { transition: 'bottom', title: said.content },
    );
  }

  private answer(
    path: string,
    params: JsonMap,
    ancestorId: string,
    onPosted: (reply: ReplyItemModel) => void,
    hint: string,
  ): void {
    // Serves both as part of the sendOnce key and in the draft's key. For comment 7 it is
    // {"commentId":"7"}, so answers to different comments don't share a draft.
    const answered = JSON.stringify(params);
    this.openInput(answered, hint, async (content) => {
      const all = { ...params, include: this.include, content };
      const post = () => formClient.post(path, { params: all });
      const reply = await send(() =>
        sendOnce([answered, content], post, () => this.findOwn(content, ancestorId)),
      );
      return this.take(reply && new ReplyItemModel(reply), onPosted);
    });
  }

  /** False when nothing has arrived. */
  private take<Item extends Said>(said: Item | undefined, onPosted: (said: Item) => void): boolean {
    // The id is recorded before the caller hears of it. If the same words are sent again, findOwn
    // skips this id and can't mistake the earlier comment for the new one.
    if (!said) return false;
    this.arrived.add(said.id);
    onPosted(said);
    return true;
  }

  /** Looks among the newest comments, or the newest answers to one. */
  private async findOwn(content: string, ancestorId = ''): Promise<JsonMap | undefined> {
    // With an ancestorId the search covers the answers under that comment; without one it covers
    // the top level, where parentId is 0.
    const { type, id } = this.place;
    const params = {
      actionType: 'comment',
      include: this.include,
      idValue: id,
      ...(ancestorId
        ? { comment_type: fromType(type, 'theme'), ancestorId }
        : { comment_type: fromType(type), parentId: 0 }),
    };
    const { data } = await formClient.get('api/comments', { params });
    return toList(data)
      .map(toMap)
      .find((json) => {
        // Both kinds are read as replies here, as only the id, time, text and right to delete
        // matter. Despite its name, isDeleted says that the user may delete it; showMenu uses it
        // the same way. The typed text is trimmed before comparing, so blanks around it don't
        // prevent a match.
        const said = new ReplyItemModel(json);
        const isOwn = said.isDeleted; // one may delete no others
        const isNew = !this.arrived.has(said.id) && isRecent(said.createdAt);
        return isOwn && isNew && said.content === content.trim();
      });
  }

  /** The input closes once its text has arrived. Until then nothing that was written is lost, not even by closing it. */
  private openInput(answered: string, hintText: string, post: (content: string) => Promise<boolean>): void {
    loginManager.jumpLogin(() => {
      const { type, id } = this.place;
      // The dialog and the draft share this one observable, and the Observer below redraws the
      // field when its text changes.
      const writing = observable({ text: '' });
      const draft = new FormDraft(['comment', type, id, answered].join(' '), fieldsOf(writing, 'text'));
      const submit = async (content: string) => {
        // After a failure both the input and the draft stay, so the user can send again. After a
        // success the draft is ended before the input closes.
        if (!(await post(content))) return;
        draft.end();
        input.close();
      };
      const input = showDialog(
        <Observer>
          {() => (
            <TextFieldDialog
              hintText={hintText}
              text={writing.text}
              onChanged={(text) => (writing.text = text)}
              onSend={submit}
            />
          )}
        </Observer>,
        { name: 'TextFieldDialog', transition: 'fade', title: hintText },
      );
      // Runs however the input was closed, whether by a sent text or by the user.
      void input.closed.then(draft.dispose);
    });
  }

  private async confirmDeletion({ id }: Said, onGone: () => void): Promise<void> {
    const isGone = await ask({
      content: '確認刪除?',
      yes: '是',
      yesColor: '#e94e3c',
      no: '否',
      noColor: '#999',
      isYesFirst: true,
      // Boolean reduces the outcome to yes or no for ask. The caller removes the comment only
      // after a yes.
      act: async () =>
        Boolean(await send(() => untilGone(formClient.delete('api/comments/:id', { params: { id } })))),
    });
    if (isGone) onGone();
  }

  private report({ id, user }: Said, onGone: () => void): void {
    const { type } = this.place;
    loginManager.jumpLogin(async () => {
      // Who was a visitor until now may have written it.
      if (`${user.id}` === userInfoManager.userId || !(await askToReport())) return;
      // The type is that of the place, the id that of the comment. A message is shown for success
      // and refusal alike, but only a success calls onGone.
      const result = await send(() => reportManager.reportComment(type, id));
      if (result?.message) ToastManager.show(result.message);
      if (result?.isSuccess) onGone();
    });
  }
}
