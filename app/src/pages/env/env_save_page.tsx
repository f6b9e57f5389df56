import { BaseController, BasePage, ToastManager } from '@atrio/toolkit';
import css from './env_save_page.module.css';

/** Nothing more can be done here: the app has to be started anew. */
export const EnvSavePage = BasePage({
  name: 'EnvSavePage',
  binding: () => new BaseController(),
  body: () => (
    <button type="button" className={css.text} onClick={() => ToastManager.show('别点了，结束进程重启啊~')}>
      请结束进程并重启~
    </button>
  ),
});
