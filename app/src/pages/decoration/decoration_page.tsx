import { BaseController, BasePage } from '@atrio/mvc';
import { VersionCacheManager } from '../../user';
import css from './decoration_page.module.css';

class DecorationController extends BaseController {
  onSkipBtnTap = () => {
    VersionCacheManager.setLabelState();
    void this.navigationPush('WelcomePage', {}, { isReplace: true });
  };
}

/** The decoration profile. Its form isn't built yet; the first start can skip it. */
export const DecorationPage = BasePage({
  name: 'DecorationPage',
  binding: () => new DecorationController(),
  backgroundColor: '#fff',
  body: (decoration) => (
    <div className={css.page}>
      <button type="button" className={css.skip} onClick={decoration.onSkipBtnTap}>
        跳過
      </button>
      <h1 className={css.title}>裝修檔案</h1>
      <p className={css.lead}>填寫房屋信息與喜好，{'\n'}會爲您精準推薦優質作品及設計師</p>
    </div>
  ),
});
