/*
 * Lays out the login page: a tab bar over a pager with one login form for each kind of user. Both
 * run over `login.forms` in the same order and share `tabIndex` and `tabPosition`, so a tap on a
 * tab and a swipe of the pages keep each other in step.
 */
import { BasePage } from '@atrio/toolkit';
import { NavBar, SnapPager, WrapperTabBar } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { AccountLogin } from './account_login';
import { LoginController } from './login_controller';
import css from './login_page.module.css';

/** The one screen on which home owners and designers sign in. It closes with true when somebody has. */
export const LoginPage = BasePage({
  name: 'LoginPage',
  title: () => '登入',
  // Made anew for this page, so what was typed, passwords included, does not outlive the
  // controller.
  binding: () => new LoginController(),
  appBar: (login) => (
    <NavBar
      leading={
        <button type="button" className={css.close} aria-label="關閉" onClick={login.onBackClick}>
          <img src="/assets/images/icon/icon_close.webp" alt="" />
        </button>
      }
    />
  ),
  // The observables are read in `LoginTabs`, which is an observer, so a change of tab draws it
  // again.
  body: (login) => <LoginTabs login={login} />,
});

const LoginTabs = observer(({ login }: { login: LoginController }) => (
  <div className={css.page}>
    <img className={css.logo} src="/assets/images/logo/logo_black.webp" alt="" />
    <WrapperTabBar
      className={css.bar}
      tabs={login.forms.map(({ side }) => side.tab)}
      index={login.tabIndex}
      position={login.tabPosition}
      onTap={login.onTabBarSwitch}
      labelStyle={{ size: 32 }}
      unselectedLabelStyle={{ color: '#bbb' }}
    />
    <SnapPager
      className={css.pages}
      index={login.tabIndex}
      position={login.tabPosition}
      onPageChange={login.onPageViewSwitch}
    >
      {login.forms.map((form) => (
        <section key={form.kind} className={css.tab} role="tabpanel" aria-label={form.side.tab}>
          <AccountLogin login={login} form={form} />
          {form.kind === 'user' && <OutsideAccounts login={login} />}
        </section>
      ))}
    </SnapPager>
  </div>
));

/**
 * Stands only under the home owner's form, whose tick the controller checks before it asks the
 * outside account.
 */
const OutsideAccounts = ({ login }: { login: LoginController }) => (
  <>
    <div className={css.or}>或</div>
    <div className={css.outside}>
      <button type="button" onClick={() => login.onOutsideLoginBtnClick('facebook')}>
        <img src="/assets/images/share/icon_share_fb.webp" alt="Facebook" />
      </button>
      <button type="button" onClick={() => login.onOutsideLoginBtnClick('google')}>
        <img src="/assets/images/login/icon_login_google.webp" alt="Google" />
      </button>
    </div>
  </>
);
