/*
 * Tells what a deletion means before its first step; the text is fixed, and the controller decides
 * where the button leads.
 */
import { BasePage } from '@atrio/toolkit';
import { LumoButton, NavBar } from '@atrio/widgets';
import css from './delete_account.module.css';
import { ReminderController } from './reminder_controller';

/** What the end of an account means. */
export const ReminderPage = BasePage({
  name: 'ReminderPage',
  backgroundColor: 'var(--ground)',
  binding: () => new ReminderController(),
  appBar: () => <NavBar title="註銷帳戶" />,
  body: () => (
    <section className={css.notes}>
      <h2>註銷須知</h2>
      <p className={css.lead}>
        我們對你註銷的決定深表遺憾，為保證你的 賬戶安全，在你提交註銷申請之前，請仔細 確認以下須知：
      </p>
      <p>1.帳戶註銷後，不能再登錄。</p>
      <p>
        2.本帳戶的個人資料和歷史信息（包括頭像、收藏 內容、瀏覽記錄、點讚、評論、私訊、通知等）將 被清理。
      </p>
    </section>
  ),
  // With an address or number for a code this opens DeletePage; without one the last question
  // comes at once.
  bottomBar: (page) => (
    <div className={css.bottom}>
      <LumoButton text="下一步" onPressed={page.onNextTap} />
    </div>
  ),
});
