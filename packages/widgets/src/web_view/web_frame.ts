import { computed, observable, observableShallow } from 'mobx';

/** What a web page does, for whoever shows it. */
export type WebFrameEvents = {
  /** The page wants to go to another address; false keeps it where it is. */
  onNavigationRequest?(url: string): boolean;
  onUrlChange?(url: string): void;
  /** '' until the page says what it is called. */
  onTitleChange?(title: string): void;
  /** In percent. */
  onProgress?(percent: number): void;
  /** How far the page is scrolled, in pixels. */
  onScroll?(top: number): void;
  /** By name what the page may call. `origin` is the site that calls, for what not everybody may know. */
  channels?: Record<string, (message: string, origin: string) => void>;
};

type Visit = { id: number; url: string };

/**
 * A web page inside the app, with a history of its own. Pages tell what they do, and call the app, through
 * messages `{ channel, message }`; what says nothing is shown all the same.
 */
export class WebFrame {
  @observableShallow private accessor visits: Visit[] = [];
  /** Steps that the page shown has taken without asking. */
  @observable private accessor ownSteps = 0;
  private frame?: HTMLIFrameElement;
  private lastId = 0;
  private loads = 0;
  private isGoingBack = false;

  constructor(private readonly events: WebFrameEvents = {}) {}

  /** Each visit gets a frame of its own: it then leaves no step in the app's own history. */
  get visit(): Visit | undefined {
    return this.visits.at(-1);
  }

  @computed get canGoBack(): boolean {
    return this.visits.length > 1 || this.ownSteps > 0;
  }

  /** Only web addresses: anything else in a frame would run as a part of the app. */
  load(url: string): void {
    if (URL.canParse(url) && /^https?:$/.test(new URL(url).protocol)) {
      this.visits.push({ id: ++this.lastId, url });
    }
  }

  goBack(): void {
    if (this.ownSteps) {
      this.isGoingBack = true;
      history.back();
    } else if (this.visits.length > 1) {
      this.visits.pop();
      this.events.onUrlChange?.(this.visit!.url);
    }
  }

  /** Calls a function of the page, by its name, if the page is still one of this site. */
  call(name: string, argument: string, origin: string): void {
    this.frame?.contentWindow?.postMessage({ call: name, argument }, origin);
  }

  scrollTo(top: number): void {
    this.frame?.contentWindow?.postMessage({ scrollTo: top }, '*');
  }

  /** The view tells which frame shows the visit. */
  readonly attach = (frame: HTMLIFrameElement) => {
    this.frame = frame;
    this.loads = this.ownSteps = 0;
    this.events.onTitleChange?.('');
    this.events.onProgress?.(10);
    const receive = (event: MessageEvent) => {
      if (event.source === frame.contentWindow) this.receive(event);
    };
    addEventListener('message', receive);
    return () => removeEventListener('message', receive);
  };

  /** The view tells that a page has loaded. */
  readonly didLoad = () => {
    if (this.isGoingBack) this.ownSteps--;
    else if (this.loads++) this.ownSteps++;
    this.isGoingBack = false;
    this.events.onProgress?.(100);
  };

  private receive({ data, origin }: MessageEvent) {
    if (typeof data?.channel !== 'string') return;
    const { events } = this;
    const [channel, message] = [data.channel, String(data.message ?? '')];
    if (channel === 'navigation') {
      if (events.onNavigationRequest?.(message) ?? true) this.load(message);
    } else if (channel === 'url') {
      if (URL.canParse(message) && new URL(message).origin === origin) events.onUrlChange?.(message);
    } else if (channel === 'title') events.onTitleChange?.(message);
    else if (channel === 'scroll') events.onScroll?.(Number(message) || 0);
    else if (Object.hasOwn(events.channels ?? {}, channel)) events.channels?.[channel](message, origin);
  }
}
