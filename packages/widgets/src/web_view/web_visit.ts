import { action, observable } from 'mobx';

export type PageLink = {
  channels(): string[];
  didCall(visit: WebVisit, channel: string, message: string, origin: string): void;
  /** The page wants to go to another address, and stays where it is. */
  willNavigate(visit: WebVisit, url: string): void;
  didMove(visit: WebVisit): void;
  didScroll(visit: WebVisit, top: number): void;
  didLoad(visit: WebVisit): void;
};

/** What a page's script can reach by name. */
type Scope = { [name: string]: Scope } & ((argument: string) => void);

/** A page that has been opened. It has a frame of its own, which leaves no step in the app's own history. */
export class WebVisit {
  title = '';
  /** Where the page has got to by itself. */
  url: string;
  /** Steps that the page has taken without asking. */
  @observable accessor ownSteps = 0;
  /** The page couldn't be fetched. */
  @observable accessor hasFailed = false;
  /** A new try gets a new frame. */
  @observable accessor tries = 0;
  private frame?: HTMLIFrameElement;
  private loads = 0;
  private isGoingBack = false;

  constructor(
    readonly id: number,
    readonly address: string,
    private readonly link: PageLink,
  ) {
    this.url = address;
  }

  /** The page itself, if it is of the app's own address. */
  get page(): (Window & typeof globalThis) | undefined {
    return this.frame?.contentDocument?.defaultView ?? undefined;
  }

  /** The view tells which frame shows the page. What its still empty window is given, the page's scripts find. */
  readonly attach = (frame: HTMLIFrameElement | null) => {
    if (!frame || frame === this.frame) return;
    this.frame = frame;
    this.loads = this.ownSteps = 0;
    this.meet();
  };

  /** The view tells that a page has loaded, or the browser's own error page. */
  @action readonly didLoad = async () => {
    if (this.isGoingBack) this.ownSteps--;
    else if (this.loads++) this.ownSteps++;
    this.isGoingBack = false;
    if (this.page && this.loads > 1) this.meet();
    const { tries } = this;
    const isThere = await this.isThere();
    if (tries !== this.tries) return;
    this.hasFailed = !isThere;
    this.title = this.page?.document.title ?? '';
    this.link.didLoad(this);
  };

  @action readonly retry = () => {
    this.hasFailed = false;
    this.tries++;
  };

  goBack(): boolean {
    if (!this.ownSteps) return false;
    this.isGoingBack = true;
    history.back();
    return true;
  }

  /** Another page comes over this one. */
  rest(): void {
    for (const player of this.page?.document.querySelectorAll<HTMLMediaElement>('audio, video') ?? []) {
      player.pause();
    }
  }

  call(path: string, argument: string, origin: string): void {
    const { page } = this;
    if (page?.location.origin !== origin) return;
    const names = path.split('.');
    const name = names.pop()!;
    const owner = names.reduce<Scope | undefined>((scope, step) => scope?.[step], page as unknown as Scope);
    owner?.[name]?.(argument);
  }

  private async isThere(): Promise<boolean> {
    if (this.page) return this.page.document.contentType !== 'application/json';
    // Nothing is known of another site's page, only whether the site can be reached.
    const isOther = new URL(this.url).origin !== location.origin;
    const probe = { method: 'HEAD', mode: 'no-cors', credentials: 'omit' } as const;
    return (
      isOther &&
      (await fetch(this.url, probe).then(
        () => true,
        () => false,
      ))
    );
  }

  /** Gives the page the app's channels, as in `getToken.postMessage('page.onToken')`, and follows what it does. */
  private meet(): void {
    const page = this.page!;
    const { link } = this;
    for (const name of link.channels()) {
      const postMessage = (message: unknown) =>
        link.didCall(this, name, String(message ?? ''), page.location.origin);
      Object.assign(page, { [name]: { postMessage } });
    }
    page.addEventListener('scroll', () => link.didScroll(this, page.scrollY), { passive: true });

    // The app decides where links lead: some open its own pages.
    page.navigation?.addEventListener('navigate', (event) => {
      const isOwnStep = event.hashChange || event.destination.sameDocument || event.formData;
      if (isOwnStep || !event.cancelable || !['push', 'replace'].includes(event.navigationType)) return;
      event.preventDefault();
      link.willNavigate(this, event.destination.url);
    });
    page.navigation?.addEventListener('currententrychange', () => {
      this.url = page.location.href;
      link.didMove(this);
    });
    page.addEventListener('click', (event) => {
      const target = event.target as Element;
      const { href = '' } = target.closest<HTMLAnchorElement>('a[href]') ?? {};
      if (!/^(tel|mailto):/.test(href)) return;
      event.preventDefault();
      link.willNavigate(this, href);
    });
  }
}
