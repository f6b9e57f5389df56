import { computed, observable } from 'mobx';

/** What the web page's app bar shows. */
export class WebViewModel {
  /** '' until the page says what it is called. */
  @observable accessor pageTitle = '';
  /** Of somebody else's site; '' on our own pages. */
  @observable accessor outsideHost = '';
  /** The address to share. */
  @observable accessor pageUrl = '';
  /** Of the app bar's background and title: 0 to 1. */
  @observable accessor appBarOpacity = 1;
  /** The page begins behind the app bar, which fades in as it scrolls. */
  @observable accessor isTransparentBar = false;
  /** 0 to 1. */
  @observable accessor loadProgress = 0;
  @observable accessor showShare = true;

  /** Others' pages go by where they are from. */
  @computed get title() {
    return this.outsideHost || this.pageTitle || 'Atrio室內設計';
  }

  /** The bar hides what lies behind it, so that its buttons can be dark. */
  @computed get isBarSolid() {
    return this.appBarOpacity > 0.5;
  }
}
