/*
 * Gallery demos of the small common widgets: text that can be copied, rows of settings and the row
 * for agreeing to terms.
 */
import { useState } from 'react';
import { NoticeLink, TermsRow } from '../../actions/terms_row';
import type { Gallery } from '../../gallery/gallery';
import { CopySelection } from './copy_selection';
import { SettingRow } from './setting_row';

export const gallery: Gallery = {
  title: 'Common',
  demos: {
    'CopySelection: hold the name down': () => (
      <div style={{ padding: '40px 16px 16px' }}>
        <CopySelection text="木日空間設計">
          <b className="fs16">木日空間設計</b>
        </CopySelection>
      </div>
    ),
    // One row has a value at its right end and the other has none, so both looks can be compared.
    SettingRow: () => (
      <div>
        <SettingRow icon="setting_clean" title="清理圖片暫存" value="3.27 M" onTap={() => {}} />
        <SettingRow icon="setting_push" title="推播通知" onTap={() => {}} />
      </div>
    ),
    TermsRow: () => <Terms />,
  },
};

/**
 * A component of its own, because the tick needs state and a hook has to run inside a component.
 */
function Terms() {
  const [isAgreed, setIsAgreed] = useState(false);
  return (
    <div style={{ padding: 16 }}>
      <TermsRow label="我已仔細閱讀並同意" isAgreed={isAgreed} onSelected={setIsAgreed}>
        <NoticeLink notice="terms">「服務條款」</NoticeLink>
      </TermsRow>
    </div>
  );
}
