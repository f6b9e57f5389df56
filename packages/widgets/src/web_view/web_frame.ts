import { action, computed, observableShallow } from 'mobx';
import { type PageLink, WebVisit } from './web_visit';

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

/**
 * Web pages inside the app, one over the other as they were opened. Those below keep all that was typed there.
 * Only pages of the app's own address speak with it and can be asked anything: browsers part all others.
 */
export class WebFrame {
  @observableShallow accessor visits: WebVisit[] = [];
  private lastId = 0;

  constructor(private readonly events: WebFrameEvents = {}) {}

  get visit(): WebVisit | undefined {
    return this.visits.at(-1);
  }

  @computed get canGoBack(): boolean {
    return this.visits.length > 1 || Boolean(this.visit?.ownSteps);
  }

  /** Only web addresses: anything else in a frame would run as a part of the app. */
  @action load(url: string): void {
    if (!URL.canParse(url) || !/^https?:$/.test(new URL(url).protocol)) return;
    this.visit?.rest();
    this.visits.push(new WebVisit(++this.lastId, url, this.link));
    this.events.onTitleChange?.('');
    this.events.onProgress?.(10);
  }

  goBack(): void {
    if (!this.visit?.goBack()) this.closeVisit();
  }

  /** For the back key: before the app hears of it, it has undone the steps that the page took without asking. */
  @action closeVisit(): void {
    if (this.visits.length < 2) return;
    this.visits.pop();
    const { url, title } = this.visit!;
    this.events.onUrlChange?.(url);
    this.events.onTitleChange?.(title);
    this.events.onProgress?.(100);
  }

  /** Calls a function of the page, by its name, if the page is still one of this site. */
  call(name: string, argument: string, origin: string): void {
    this.visit?.call(name, argument, origin);
  }

  scrollTo(top: number): void {
    this.visit?.page?.scrollTo({ top, behavior: 'smooth' });
  }

  /** What the pages report. One that lies below another says nothing. */
  private readonly link: PageLink = {
    channels: () => Object.keys(this.events.channels ?? {}),
    didCall: (visit, channel, message, origin) => {
      if (visit === this.visit) this.events.channels?.[channel](message, origin);
    },
    willNavigate: (visit, url) => {
      if (visit === this.visit && (this.events.onNavigationRequest?.(url) ?? true)) this.load(url);
    },
    didMove: (visit) => {
      if (visit === this.visit) this.events.onUrlChange?.(visit.url);
    },
    didScroll: (visit, top) => {
      if (visit === this.visit) this.events.onScroll?.(top);
    },
    didLoad: (visit) => {
      if (visit !== this.visit) return;
      this.events.onTitleChange?.(visit.title);
      this.events.onProgress?.(100);
    },
  };
}
