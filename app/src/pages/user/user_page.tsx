/*
 * Lays out the user page from top to bottom: header, homes, a banner for visitors, and the menu.
 * All parts get the same controller, read its state while they render and hand taps back to it.
 * Its handlers are arrow functions held in fields, so they can be passed on without losing `this`.
 */
import { BasePage, u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { DecorationArchives } from './decoration_archives';
import { UserController } from './user_controller';
import { userMenu } from './user_menu';
import css from './user_page.module.css';

type UserProps = { user: UserController };

/** The home owner's own tab. */
export const UserPage = BasePage({
  name: 'UserPage',
  binding: () => new UserController(),
  backgroundColor: 'var(--ground)',
  // The banner stays in the controller after a sign-in, so `isLogin` is checked here as well.
  body: (user) => (
    <div className={css.page}>
      <UserHeader user={user} />
      <DecorationArchives user={user} />
      {!user.isLogin && user.topBanner && (
        <button type="button" className={css.banner} onClick={user.onCheckInCompanyBannerTap}>
          <WrapperCachedNetworkImage url={user.topBanner.coverImg} alt={user.topBanner.title} />
        </button>
      )}
      <MenuGrid user={user} />
    </div>
  ),
});

const UserHeader = observer(({ user }: UserProps) => {
  // The two don't change together: a member whose greeting is still loading has an empty logo
  // address, no name and the general slogan. Both are read during rendering, which is what makes
  // the observer follow them.
  const { isLogin, userBean } = user;
  return (
    <header className={css.header}>
      <button type="button" className={css.user} onClick={user.onUserHeaderTap}>
        {isLogin ? (
          <CompanyLogo url={userBean?.avatar ?? ''} size={128} />
        ) : (
          <span className={css.nobody}>點擊{'\n'}登錄</span>
        )}
        <span className={css.names}>
          <strong>{isLogin ? userBean?.userName : '請登錄'}</strong>
          <small>{userBean ? userBean.signature : '享受設計，尋找家的靈感！'}</small>
        </span>
      </button>
      {isLogin && (
        <button type="button" className={css.edit} aria-label="編輯個資" onClick={user.onUserInfoEdit}>
          <span>
            <WrapperImage name="user/info_edit" size={u(26)} />
          </span>
        </button>
      )}
    </header>
  );
});

/**
 * `|| undefined` makes React leave `data-new` out. A plain false would be written as "false", and
 * a style for `[data-new]` would match that, too. Titles serve as keys, so they have to differ.
 */
const MenuGrid = observer(({ user }: UserProps) => (
  <nav className={css.menu}>
    {userMenu.map((item) => (
      <button key={item.title} type="button" onClick={() => user.onMenuTap(item)}>
        <span data-new={(item.page === 'FeedbackPage' && user.hasUnreadFeedback) || undefined}>
          <WrapperImage name={item.icon} size={u(56)} />
        </span>
        {item.title}
      </button>
    ))}
  </nav>
));
