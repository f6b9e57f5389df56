import { ask } from '@atrio/widgets';

/** Asks before something is reported, which also hides it from the user. */
export const askToReport = () =>
  ask({
    content: '舉報後會為你屏蔽相關信息\n是否確認舉報?',
    yes: '確定',
    yesColor: '#e94e3c',
    no: '取消',
    noColor: '#666',
    insetPadding: '24px 60px',
  });
