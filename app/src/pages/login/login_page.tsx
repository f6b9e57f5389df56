import { BasePage, NavBar } from '@atrio/ostra_mvc';
import { SnapPager } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { AccountLogin } from './account_login';
import { LoginController } from './login_controller';
import css from './login_page.module.css';

/** The one screen on which home owners and designers sign in. It closes with true when somebody has. */
export const LoginPage = BasePage({
  name: 'LoginPage',
  binding: () => new LoginController(),
  appBar: (login) => (
    <NavBar
      leading={
        <button type="button" className={css.close} aria-label="關閉" onClick={login.onBackClick}>
          <img src="/assets/images/close_black.svg" alt="" />
        </button>
      }
    />
  ),
  body: (login) => <LoginTabs login={login} />,
});

const LoginTabs = observer(({ login }: { login: LoginController }) => {
  const pages = useRef<(HTMLElement | null)[]>([]);
  const show = (index: number) => {
    login.onTabBarSwitch(index);
    pages.current[index]?.scrollIntoView({ behavior: 'smooth', block: 'nearest' });
  };
  return (
    <div className={css.page}>
      <img className={css.logo} src="/assets/images/logo/logo_black.svg" alt="" />
      <div className={css.tabs} role="tablist">
        {login.forms.map(({ kind, side }, index) => (
          <button
            key={kind}
            type="button"
            role="tab"
            aria-selected={index === login.tabIndex}
            onClick={() => show(index)}
          >
            {side.tab}
          </button>
        ))}
      </div>
      <div className={css.pages}>
        <SnapPager index={login.tabIndex} onPageChange={login.onPageViewSwitch}>
          {login.forms.map((form, index) => (
            <section
              key={form.kind}
              ref={(page) => {
                pages.current[index] = page;
              }}
              className={css.tab}
              role="tabpanel"
              aria-label={form.side.tab}
              inert={index !== login.tabIndex}
            >
              <AccountLogin login={login} form={form} />
              {form.kind === 'user' && <OutsideAccounts login={login} />}
            </section>
          ))}
        </SnapPager>
      </div>
    </div>
  );
});

const OutsideAccounts = ({ login }: { login: LoginController }) => (
  <>
    <div className={css.or}>或</div>
    <div className={css.outside}>
      <button type="button" onClick={() => login.onOutsideLoginBtnClick('facebook')}>
        <img src="/assets/images/login/icon_login_facebook.svg" alt="Facebook" />
      </button>
      <button type="button" onClick={() => login.onOutsideLoginBtnClick('google')}>
        <img src="/assets/images/login/icon_login_google.svg" alt="Google" />
      </button>
    </div>
  </>
);
