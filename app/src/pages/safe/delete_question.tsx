import { ask } from '@atrio/widgets';

/** Asks once more before an account is deleted. */
export const askWhetherToDelete = () =>
  ask({
    insetPadding: '24px 48px',
    title: <span className="ink fw6">註銷賬戶</span>,
    content: <span className="ink3">為了防止誤操作，請再次確認是否 註銷賬戶，註銷賬戶後不可恢復</span>,
    yes: '確定註銷',
    yesColor: 'var(--danger)',
    no: '取消',
  });
