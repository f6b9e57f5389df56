/*
 * Lays out the form for an opinion: a bar with the way to earlier ones, two text fields, and the
 * terms above the button that sends. It keeps no state of its own. The fields show the
 * controller's values and hand each edit back to it, and the controller's `canSubmit` decides
 * whether the button is enabled.
 */
import { BasePage } from '@atrio/toolkit';
import { LumoButton, NavBar, WrapperTextField } from '@atrio/widgets';
import { NoticeLink, TermsRow } from '../../actions/terms_row';
import { FeedbackController, maxWords } from './feedback_controller';
import css from './feedback_page.module.css';

/** Takes an opinion on the app, and how to answer it. */
export const FeedbackPage = BasePage({
  name: 'FeedbackPage',
  binding: () => new FeedbackController(),
  // With `|| undefined` the `data-new` attribute is left out when nothing is unread; React would
  // write a plain false as the text "false", and a selector for the attribute's presence would
  // still match.
  appBar: (page) => (
    <NavBar
      title="意見反饋"
      actions={
        <button
          type="button"
          className={css.records}
          data-new={page.hasUnreadReply || undefined}
          onClick={page.onListClick}
        >
          反饋記錄
        </button>
      }
    />
  ),
  // The field's own counter is off because the span below it shows the count, against the same
  // `maxWords` that limits the input.
  body: (page) => (
    <div className={css.form}>
      <div className={css.content}>
        <WrapperTextField
          aria-label="意見"
          placeholder="請用一段話，描述您的意見"
          value={page.opinion}
          onChanged={page.inputChange}
          maxLength={maxWords}
          hasCounter={false}
          maxLines={8}
        />
        <span>
          {page.opinion.length}/{maxWords}
        </span>
      </div>
      <WrapperTextField
        className={css.contact}
        aria-label="聯繫方式"
        placeholder="請輸入聯繫方式 "
        value={page.contact}
        onChanged={page.inputContactChange}
      />
    </div>
  ),
  bottomBar: (page) => (
    <div className={css.bottom}>
      <TermsRow label="我已仔細閱讀並同意" isAgreed={page.isAgree} onSelected={page.onCheckBoxClick}>
        <NoticeLink notice="terms"> [服務條款]</NoticeLink>
        <NoticeLink notice="disclaimer"> [免責聲明]</NoticeLink>
        <NoticeLink notice="privacy"> [隱私權聲明]</NoticeLink>
      </TermsRow>
      <LumoButton text="提交" enable={page.canSubmit} onPressed={page.sendSelect} />
    </div>
  ),
});
