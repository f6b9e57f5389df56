import { type Notice, openNotice } from './notice_page';

const names: Record<Notice, string> = {
  terms: '服務條款',
  disclaimer: '免責聲明',
  privacy: '隱私權聲明',
  service: '服務說明',
};

/** The name of a notice within a sentence; a tap opens it. */
export const NoticeLink = ({ notice, isQuoted }: { notice: Notice; isQuoted?: boolean }) => (
  <button type="button" onClick={() => openNotice(notice)}>
    {isQuoted ? `《${names[notice]}》` : names[notice]}
  </button>
);
