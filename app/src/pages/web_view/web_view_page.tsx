/*
 * Shows a web page in a frame, with an app bar lying over it. The frame's events go to the
 * controller, which writes them into its model, and the bar and the body both observe that model.
 * Scrolling thus changes the bar's opacity, and a navigation changes the title, the share button
 * and the button for leaving the app, without the two components knowing each other.
 */
import { BasePage, PageTitle } from '@atrio/toolkit';
import { AssetIcon, showSheet, useCssVariables, WebView, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ShareDialog } from '../../widgets/share';
import { WebViewController } from './web_view_controller';
import css from './web_view_page.module.css';

/** A web page inside the app. */
export const WebViewPage = BasePage({
  name: 'WebViewPage',
  binding: () => new WebViewController(),
  backgroundColor: '#fff',
  // The page itself leaves room for the bar, unless it wants to lie behind it.
  extendBodyBehindAppBar: true,
  appBar: (page) => <WebViewBar page={page} />,
  body: (page) => <WebViewBody page={page} />,
});

type PageProps = { page: WebViewController };

/**
 * The "|| undefined" takes the attribute away: React would write false as the text "false", and a
 * selector for the bare attribute would still match. The progress line stays until loadProgress
 * reaches 1.
 */
const WebViewBody = observer(({ page }: PageProps) => {
  const { model, frame, openInBrowser } = page;
  // watchKeyboard returns its own clean-up, so the listener goes when the page does.
  useEffect(() => watchKeyboard(page.onKeyboardOpen), [page]);
  return (
    <div className={css.body} data-behind={model.isTransparentBar || undefined}>
      <WebView frame={frame} title={model.title} />
      {model.outsideHost && (
        <button type="button" className={css.outside} onClick={openInBrowser}>
          在瀏覽器中開啟
        </button>
      )}
      {model.loadProgress < 1 && (
        <div className={css.progress} role="progressbar" aria-label="載入中">
          <i style={{ scale: `${model.loadProgress} 1` }} />
        </div>
      )}
    </div>
  );
});

/** For a field of the web page, of which the app knows nothing else. */
function watchKeyboard(onOpen: () => void): () => void {
  const listening = new AbortController();
  // With a window 800 high of which 500 remain visible, the difference of 300 counts as a
  // keyboard; one of 60 does not. Further resizes while it is open call onOpen again, so that must
  // bear repetition.
  const look = () => innerHeight - visualViewport!.height > 100 && onOpen();
  visualViewport?.addEventListener('resize', look, { signal: listening.signal });
  return () => listening.abort();
}

/**
 * With a transparent bar, scrolling 90 pixels gives an opacity of 0.3 and the round back icon; 180
 * gives 0.6 and the plain arrow. The close button joins in once the frame can go back, because the
 * back button then steps through the frame's history instead of leaving.
 */
const WebViewBar = observer(({ page }: PageProps) => {
  const { model, frame } = page;
  const bar = useCssVariables(() => ({ '--opacity': model.appBarOpacity }));
  // Reads the address when tapped, so it shares the page the frame has moved on to, not the one
  // first opened.
  const share = () => showSheet(<ShareDialog model={{ type: 'other', link: model.pageUrl }} />);

  return (
    <div ref={bar} className={css.frame} data-clear={!model.isBarSolid || undefined}>
      <WrapperAppBar
        className={css.bar}
        title={
          <PageTitle className={model.outsideHost ? `${css.title} ${css.host}` : css.title}>
            {model.title}
          </PageTitle>
        }
        leading={
          <>
            <button type="button" className={css.button} aria-label="返回" onClick={page.onBackTap}>
              {model.isBarSolid ? (
                <AssetIcon src="/assets/images/icon/icon_arrow_left.webp" size="24px" />
              ) : (
                <WrapperImage name="icon/icon_back_round" size={32} />
              )}
            </button>
            {frame.canGoBack && (
              <button type="button" className={css.button} aria-label="關閉" onClick={page.close}>
                <AssetIcon src="/assets/images/icon/icon_close.webp" size="22px" />
              </button>
            )}
          </>
        }
        actions={
          model.showShare && (
            <button type="button" className={css.button} aria-label="分享" onClick={share}>
              <AssetIcon src="/assets/images/icon/icon_share.webp" size="22px" />
            </button>
          )
        }
      />
    </div>
  );
});
