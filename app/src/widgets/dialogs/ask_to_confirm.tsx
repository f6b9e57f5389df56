import { ask } from '@atrio/widgets';

/** Asks before something is lost for good; true only for "確認". */
export const askToConfirm = async (question: string): Promise<boolean> =>
  (await ask({
    content: <span className="fs14 ink3">{question}</span>,
    yes: '確認',
    yesColor: 'red',
    no: '取消',
    noColor: 'var(--ink3)',
    isYesFirst: true,
    isDismissible: true,
  })) === true;
