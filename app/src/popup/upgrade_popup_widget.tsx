import { restartApp } from '@atrio/plugins';
import { useLayer } from '@atrio/toolkit';
import { openStorePage } from '../actions/store_page';
import { jsonClient, quietly } from '../network';
import type { UpgradePopupModel } from './popup_model';
import css from './popup_widget.module.css';
import { TextCard } from './text_card';

/** Asks to install the newer version. It stays until that is done, unless it may be put off. */
export function UpgradePopupWidget({ notice }: { notice: UpgradePopupModel }) {
  const layer = useLayer();
  const putOff = () => {
    void quietly(jsonClient.patch('/v1/upgrade_info/read'));
    layer?.close();
  };
  const later = { text: '下次再說', onClick: putOff };
  const now = { text: '立即更新', isMain: true, onClick: upgrade };
  return (
    <div className={css.card}>
      <TextCard
        title={notice.title}
        content={notice.content}
        buttons={notice.is_show_close_button === 1 ? [later, now] : [now]}
      />
    </div>
  );
}

/** What comes from a web server instead of a store is up to date after a new start. */
function upgrade() {
  if (!openStorePage()) void restartApp();
}
