/** A web client to measure. In its selectors, the first match that a finger can reach counts. */
export type Target = {
  name: string;
  url: string;
  /** The name of the button that leads from the first screen to the list, where the address doesn't. */
  enter?: string;
  /** The first real content of the list; a picture counts once it is loaded. */
  list: string;
  /** What opens a detail page; where there is none, only the start is measured. */
  tap?: string;
  /** The content of the detail page. */
  detail?: string;
  /** What scrolls; by default the document. */
  scroll?: string;
  /** What scrolls on the detail page; it is then scrolled in place of the list. */
  detailScroll?: string;
  /** So far, in pixels, the list is scrolled before anything is tapped. */
  offset?: number;
  /** What the browser has stored from earlier runs. */
  stored?: Record<string, string>;
};

/** What one visit finds out. All times are in milliseconds. */
export type Figures = {
  /** Kilobytes of JavaScript that had come in when the first content was seen, packed. */
  script: number;
  paint: number;
  content: number;
  /** Time until then in which a finger would have had to wait. */
  blocked: number;
  /** The first content of a page that a link opens. */
  linked?: number;
  firstOpen?: number;
  open?: number;
  settled?: number;
  /** Share of the frames of a scroll that took over 20 ms, in percent. */
  slow?: number;
  worst?: number;
  /** Megabytes of JavaScript and DOM. */
  heap?: number;
  heapAfter?: number;
  /** The latter as a multiple of the former. */
  growth?: number;
  /** Turning 20 entries of the home feed into records, without any slow-down. */
  reading?: number;
  /** From the platform's answer to the search's suggestions on the screen. */
  suggestions?: number;
  /** The app's frame on a slow line, where its files are on the phone; and how long it waits for the line. */
  secondStart?: number;
  secondStartWait?: number;
  /** The same for a tab, tapped as soon as the frame stands. */
  firstTab?: number;
  firstTabWait?: number;
};
