/*
 * Draws the start screen from what the controller holds. The logo is there from the start; the
 * cover picture, the detail button and the skip button appear together once there is a
 * splashBanner.
 */
import { BasePage } from '@atrio/toolkit';
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import { WelcomeController } from './welcome_controller';
import css from './welcome_page.module.css';

/** A banner of the platform for three seconds, on the way to the tab frame. */
export const WelcomePage = BasePage({
  name: 'WelcomePage',
  binding: () => new WelcomeController(),
  // No timer runs in here: the seconds shown are the controller's countdown. Without a banner
  // there is no button either, so going on rests with the controller.
  body: (welcome) => (
    <div className={css.page}>
      <div className={css.cover}>
        {welcome.splashBanner && (
          <>
            <WrapperCachedNetworkImage
              url={welcome.splashBanner.coverImg}
              alt={welcome.splashBanner.title}
              isEager
            />
            <button type="button" className={css.detail} onClick={welcome.onStartDetailClick}>
              查看詳情
            </button>
          </>
        )}
      </div>
      <img className={css.logo} src="/assets/images/logo/logo_welcome.webp" alt="" />
      {welcome.splashBanner && (
        <button type="button" className={css.skip} onClick={welcome.onStartJumpClick}>
          跳過 {welcome.countdown}S
        </button>
      )}
    </div>
  ),
});
