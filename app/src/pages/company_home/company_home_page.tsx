/*
 * Draws the editors' home from its controller: a cover at the back, a scroller with introduction,
 * tabs and content over it, a bar on top and contact buttons at the bottom. The parts of the body
 * assert that the record is there, which rests on the body being drawn only after loading; the two
 * bars check for it themselves. Scrolling reaches the bar through home.appBarOpacity, which the
 * body writes and the bar reads, and taps go to the controller's handlers.
 */
import { BasePage, PageTitle, u } from '@atrio/toolkit';
import {
  ExpandableTextWithIcon,
  NavBar,
  RoundTabIndicator,
  showSheet,
  useBeginning,
  useCssVariables,
  usePassing,
  usePull,
  WrapperCachedNetworkImage,
  WrapperImage,
  WrapperTabBar,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { ShareDialog } from '../../widgets/share';
import { CompanyHomeController } from './company_home_controller';
import css from './company_home_page.module.css';
import { EditorContents } from './editor_contents';
import { EditorDetails } from './editor_details';

/**
 * The controller is passed down whole; each part is an observer and so redraws only for the
 * observable values it reads itself.
 */
type HomeProps = { home: CompanyHomeController };

/** The home of the platform's editors: what they write, film and organise, like a magazine. */
export const CompanyHomePage = BasePage({
  name: 'CompanyHomePage',
  binding: () => new CompanyHomeController(),
  extendBodyBehindAppBar: true,
  appBar: (home) => <AppBar home={home} />,
  body: (home) => <Magazine home={home} />,
  // Left out until the record is there, because Contacts reads it without a check.
  bottomBar: (home) => home.info && <Contacts home={home} />,
});

/** Clear over the cover; white, with its title, once the page has been scrolled. */
const AppBar = observer(({ home }: HomeProps) => {
  const { info } = home;
  const bar = useCssVariables(() => {
    // Without a record there is no cover to shine through, so the bar is opaque. After that, 0.6
    // sets --dark to 100% but keeps the title at 0, and at 0.8 the title shows with 0.8. Exactly
    // 0.5 still counts as clear.
    const opacity = home.info ? home.appBarOpacity : 1;
    return {
      '--opacity': opacity,
      '--dark': opacity > 0.5 ? '100%' : '0%',
      '--title': opacity > 0.7 ? opacity : 0,
    };
  });
  return (
    <div ref={bar} className={css.barPlace}>
      <NavBar
        className={css.bar}
        middle={<PageTitle className={css.title}>{info?.name}</PageTitle>}
        actions={
          info && (
            <>
              <button
                type="button"
                className={css.action}
                aria-label="收藏"
                aria-pressed={info.isCollect}
                onClick={home.onCollectIconTap}
              >
                {info.isCollect ? (
                  <WrapperImage name="icon/icon_star" size={26} />
                ) : (
                  <WrapperImage name="icon/icon_star_outline" size={26} color="currentcolor" />
                )}
              </button>
              <button type="button" className={css.action} aria-label="分享" onClick={() => share(home)}>
                <WrapperImage name="icon/icon_share" size={28} color="currentcolor" />
              </button>
            </>
          )
        }
      />
    </div>
  );
});

/**
 * The share model is built at the tap, from the record as it then is. It needs that record, which
 * holds here because the button is drawn only with info.
 */
function share(home: CompanyHomeController) {
  FirebaseEvent.add('SX_FX_N');
  showSheet(<ShareDialog model={home.shareModel} />, { radius: 10 });
}

/** Pulled down beyond its start, the page uncovers its cover, which grows. */
const Magazine = observer(({ home }: HomeProps) => {
  const scroller = useRef<HTMLDivElement>(null);
  const cover = useRef<HTMLDivElement>(null);
  // The distance is negative while the page is pulled down: -100 gives a scale of 1.5. A positive
  // one is held at 0, so the cover never gets smaller than its normal size. The transition is off
  // under the finger, so the cover follows at once, and on for the way back. The style is set on
  // the element itself, without a new render.
  usePull(scroller, 'y', (distance, isLetGo) => {
    const { style } = cover.current!;
    style.transition = isLetGo ? 'scale 0.3s ease-out' : 'none';
    style.scale = isLetGo ? '1' : `${1 + Math.max(0, -distance) / 200}`;
  });
  // The marker at the top of the scroller reports how far it has passed, and this value alone
  // drives the look of the bar.
  const fade = usePassing((progress) => {
    home.appBarOpacity = progress;
  });

  return (
    <div className={css.page}>
      <div ref={cover} className={css.cover}>
        <WrapperCachedNetworkImage
          url={home.info!.backgroundUrl}
          placeholder={<WrapperImage name="company/company_detail_banner" size="100%" />}
        />
      </div>
      <div ref={scroller} className={css.scroller}>
        <i ref={fade} className={css.fade} />
        <Introduction home={home} />
        <Tabs home={home} />
        <Content home={home} />
      </div>
    </div>
  );
});

/**
 * The remark shows three lines until it is expanded; without one, the text and its arrows are left
 * out.
 */
const Introduction = observer(({ home }: HomeProps) => {
  const { logoUrl, name, conceptRemark } = home.info!;
  return (
    <header className={css.introduction}>
      <WrapperCachedNetworkImage url={logoUrl} fit="contain" background="var(--line)" className={css.logo} />
      <h2 className={`${css.name} line1`}>{name}</h2>
      {conceptRemark && (
        <ExpandableTextWithIcon
          text={conceptRemark}
          maxLines={3}
          className={css.concept}
          downIcon={<WrapperImage name="icon/icon_arrow_down" size={14} className={css.arrow} />}
          upIcon={<WrapperImage name="icon/icon_arrow_up" size={14} className={css.arrow} />}
          onExpand={home.onHeaderInfoExpand}
        />
      )}
    </header>
  );
});

/**
 * The bar knows only titles and positions, so the order of home.tabs decides both what is shown
 * and what a tap selects.
 */
const Tabs = observer(({ home }: HomeProps) => (
  <div className={css.tabs}>
    <WrapperTabBar
      tabs={home.tabs.map(({ title }) => title)}
      index={home.tabIndex}
      onTap={home.onTabBarSwitch}
      isScrollable
      labelPadding={0}
      labelWidth={100}
      unselectedLabelStyle={{ size: 28 }}
      indicator={<RoundTabIndicator width={44} height={6} />}
    />
  </div>
));

const Content = observer(({ home }: HomeProps) => {
  // A tab without a list is the details tab, which draws the record instead.
  const { list } = home.tabs[home.tabIndex];
  // The hook called within the markup stands outside the condition, so it runs on every render, as
  // hooks must. The key gives each list tab a fresh EditorContents, so no local state passes from
  // one tab to the next; the lists themselves live on in the controller.
  return (
    <div ref={useBeginning(home.tabIndex)} className={css.content}>
      {list ? (
        <EditorContents key={home.tabIndex} list={list} onTap={(item) => home.onListItemTap(item)} />
      ) : (
        <EditorDetails info={home.info!} onLinkTap={home.onContactLinkTap} />
      )}
    </div>
  );
});

/**
 * Each button appears only if the record allows it. The data-full mark depends on Facebook and
 * LINE together, whether or not the phone button is there; Boolean keeps the address itself out of
 * the attribute.
 */
const Contacts = observer(({ home }: HomeProps) => {
  const { facebook, line, isContactShown } = home.info!;
  return (
    <div className={css.contacts} data-full={Boolean(facebook && line)}>
      {facebook && (
        <button type="button" aria-label="Facebook" onClick={home.onFacebookIconTap}>
          <WrapperImage name="share/icon_share_fb" size={u(68)} />
        </button>
      )}
      {line && (
        <button type="button" aria-label="LINE" onClick={home.onLineIconTap}>
          <WrapperImage name="share/icon_share_line" size={u(68)} />
        </button>
      )}
      {isContactShown && (
        <button type="button" className={css.phone} onClick={home.onPhoneCall}>
          <WrapperImage name="icon/icon_contact_tel" size={u(32)} />
          電話聯絡
        </button>
      )}
    </div>
  );
});
