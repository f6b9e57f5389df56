import { clamp, readJson } from '@atrio/basics';
import { isJsonMap } from '@atrio/network';
import { BaseController } from '@atrio/toolkit';
import { WebFrame, type WebFrameEvents } from '@atrio/widgets';
import { appJump } from '../../actions/app_jump_manager';
import { openLink } from '../../actions/open_link';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import { addQuery, WebViewEntrance } from '../../actions/web_view_entrance';
import { AppJumpModel } from '../../models/app_jump_model';
import { isOwnSite } from '../../settings/own_sites';
import { userInfoManager } from '../../user';
import { loginManager } from '../../user/login_manager';
import { WebViewModel } from './web_view_model';

declare global {
  interface ImportMetaEnv {
    /** Address of the outside service that customers can chat with. */
    readonly VITE_SERVICE_CHAT?: string;
  }
}

/** Pages that belong to one user or one talk: their links are of no use to others. */
const unshared = ['works/consulting', 'select-for-me', 'ai-service', import.meta.env.VITE_SERVICE_CHAT];

/** A page scrolled this far has its app bar back. */
const fadeLength = 300;

export class WebViewController extends BaseController<'WebViewPage'> {
  readonly model = new WebViewModel();
  readonly frame: WebFrame;

  constructor() {
    super();
    this.frame = new WebFrame(this.frameEvents());
  }

  override onInit() {
    const url = this.args.webViewUrl;
    this.parseUrlConfig(url);
    this.frame.load(this.model.pageUrl);
  }

  /** What an address says about the app bar. Links that are shared tell where they come from. */
  parseUrlConfig(url: string) {
    if (!url) return;
    const { model } = this;
    const has = (name: string) => URL.canParse(url) && new URL(url).searchParams.get(name) === '1';
    model.outsideHost = URL.canParse(url) && !isOwnSite(new URL(url).origin) ? new URL(url).host : '';
    model.showShare = !unshared.some((part) => part && url.includes(part)) && !has('nav_share');
    model.isTransparentBar = has('nav_alpha');
    model.appBarOpacity = model.isTransparentBar ? 0 : 1;
    model.pageUrl =
      url === 'about:blank' || url.includes('utm_source') ? url : addQuery(url, 'utm_source=android');
  }

  onBackTap = () => {
    if (this.frame.canGoBack) this.frame.goBack();
    else this.close();
  };

  close = () => this.pop();

  openInBrowser = () => openLink(this.model.pageUrl);

  private frameEvents(): WebFrameEvents {
    const { model } = this;
    return {
      onNavigationRequest: this.onNavigationRequest,
      onUrlChange: (url) => this.parseUrlConfig(url),
      onTitleChange: (title) => (model.pageTitle = title),
      onProgress: (percent) => (model.loadProgress = percent / 100),
      onScroll: (top) => {
        if (model.isTransparentBar) model.appBarOpacity = clamp(top / fadeLength, 0, 1);
      },
      channels: {
        goBack: this.close,
        designWebOption,
        openBrowser: (address) => openLink(decode(address)),
        userSign: (name, origin) => {
          if (!isOwnSite(origin)) return;
          loginManager.jumpLogin(() => this.giveToken(name, origin));
        },
        getToken: (name, origin) => {
          if (isOwnSite(origin)) this.giveToken(name, origin);
        },
      },
    };
  }

  private readonly onNavigationRequest = (url: string): boolean => {
    if (WebViewEntrance.openNatively(url)) return false;
    if (url.startsWith('tel:')) {
      void PhoneCallManager.nowCall(decode(url.slice(4)));
      return false;
    }
    if (!/^https?:/.test(url)) {
      openLink(url);
      return false;
    }
    this.parseUrlConfig(url);
    return true;
  };

  /** Calls a function of the page, such as "app.onSignIn". */
  private giveToken(name: string, origin: string) {
    if (/^[\w$]+(\.[\w$]+)*$/.test(name)) this.frame.call(name, userInfoManager.token, origin);
  }

  /** It would cover the quotation form. */
  onKeyboardOpen = () => {
    if (URL.parse(this.model.pageUrl)?.pathname.endsWith('/decorationfrom/quotation'))
      this.frame.scrollTo(400);
  };
}

/** Does nothing for what is no description of a page. */
function designWebOption(message: string) {
  const jump = readJson(message);
  if (isJsonMap(jump)) appJump(new AppJumpModel(jump));
}

/** What is badly encoded is taken as it came. */
function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
