/*
 * Gallery entries for the two app bars, keyed by the caption of each demo. Every entry pairs a
 * height with a function, so a bar is built only when its demo is called.
 */
import { AssetIcon, WrapperTextButton } from '../buttons';
import css from './bars.gallery.module.css';
import { NavBar } from './nav_bar';
import { WrapperAppBar } from './wrapper_app_bar';

const share = <AssetIcon src="/assets/images/icon/icon_share.svg" size="24px" />;

export const gallery = {
  title: 'Bars',
  demos: {
    'NavBar, the bar of most pages': { height: 50, demo: () => <NavBar title="我的評價" /> },
    'title and back button': { height: 50, demo: () => <WrapperAppBar title="人氣設計公司" /> },
    'long title between actions': {
      height: 50,
      // The title is long on purpose, to show how it fares between the back button and an action.
      demo: () => (
        <WrapperAppBar
          title="五十坪新成屋的溫潤木質調北歐風格住宅"
          actions={<WrapperTextButton icon={share} text="分享" className={css.action} />}
        />
      ),
    },
    'over a picture': {
      height: 50,
      // The class goes on the bar itself, while the picture is laid in a separate element behind
      // it.
      demo: () => (
        <WrapperAppBar
          title="動態"
          className={css.clear}
          flexibleSpace={<div className={css.picture} />}
          automaticallyImplyLeading
        />
      ),
    },
    'no back button': {
      height: 50,
      demo: () => <WrapperAppBar title="學裝修" automaticallyImplyLeading={false} />,
    },
  },
};
