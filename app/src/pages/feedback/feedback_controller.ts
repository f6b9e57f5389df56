/*
 * Runs the feedback form: it holds what is typed, checks it, sends it and closes the page. A tap
 * on send goes through findFault first, then through sendOnce, which is also given findFeedback to
 * look the text up in the user's list. The opinion and the contact are tied to a draft that ends
 * only after a reply.
 */
import { contactOf, RegexManager } from '@atrio/basics';
import { type JsonMap, strict, toList, toMap } from '@atrio/network';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { userUnreadManager } from '../../account/user_unread';
import { FormDraft, fieldsOf } from '../../cache/form_draft';
import { formClient, isRecent, optionV2, send, sendOnce } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';

export const maxWords = 200;

export class FeedbackController extends BaseController {
  @observable accessor opinion = '';
  @observable accessor contact = '';
  @observable accessor isAgree = false;
  /**
   * Has to stand below the fields it covers, because class fields are set up in order. The consent
   * isn't part of it.
   */
  private readonly draft = new FormDraft('FeedbackPage', fieldsOf(this, 'opinion', 'contact'));

  /** Says so by its look only: a tap tells what is missing. */
  get canSubmit(): boolean {
    // The contact is left out here, so the button can look ready while findFault still asks for
    // one.
    return this.opinion !== '' && this.isAgree;
  }

  get hasUnreadReply(): boolean {
    return userUnreadManager.counts.suggestions_new_reply_count > 0;
  }

  onListClick = (): void => {
    FirebaseEvent.add('SZ_FK_JL_DJ');
    void this.push('FeedbackListPage');
  };

  inputChange = (text: string): void => {
    FirebaseEvent.add('FK_SRK_SRZF');
    this.opinion = text;
  };

  inputContactChange = (text: string): void => {
    FirebaseEvent.add('FK_SRK_SRZF');
    this.contact = text;
  };

  onCheckBoxClick = (isAgree: boolean): void => {
    this.isAgree = isAgree;
  };

  sendSelect = async (): Promise<void> => {
    FirebaseEvent.add('FK_SCDJ');
    const fault = this.findFault();
    if (fault) return ToastManager.show(fault);
    const { opinion: content } = this;
    // What goes out is the form contactOf gives, the same that findFault checked, not the raw
    // text.
    const contact = contactOf(this.contact);
    const params = { content, contact, source: userInfoManager.role === 'Designer' ? '4' : '2' };
    const call = { options: optionV2, params };
    const reply = await send(() =>
      sendOnce(
        ['api/suggestions', content],
        () => formClient.post('api/suggestions', call),
        () => findFeedback(content),
      ),
    );
    // Without a reply the page stays open and the draft goes on, so nothing has to be typed again.
    if (!reply) return;
    this.draft.end();
    ToastManager.show(strict.text(reply.message));
    this.pop();
  };

  private findFault(): string | undefined {
    const { opinion, isAgree } = this;
    const contact = contactOf(this.contact);
    if (!opinion) return '請輸入反饋內容';
    if (!isAgree) return '請勾選服務條款';
    if (!contact) return '請輸入聯繫方式';
    const isContact = RegexManager.isTaiWanPhone(contact) || RegexManager.isEmail(contact);
    return isContact ? undefined : '請輸入正確的聯繫方式';
  }
}

/** Thanks for it, as the platform would have. */
async function findFeedback(content: string): Promise<JsonMap | undefined> {
  // The list names the roles in its own way: a designer is 'company' here but source '4' when
  // sending.
  const params = { type: userInfoManager.role === 'Designer' ? 'company' : 'user' };
  const { data } = await formClient.get('api/suggestions/list', { params });
  // The text must match exactly and be recent; otherwise the same words sent long ago would pass
  // for this feedback.
  const hasArrived = toList(data)
    .map(toMap)
    .some((item) => item.content === content && isRecent(item.post_date));
  // Has a message like the reply to the post, because sendSelect reads that field whichever of the
  // two it gets.
  return hasArrived ? { message: '感謝你的反饋' } : undefined;
}
