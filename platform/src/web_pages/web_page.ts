import { htmlPage } from '../core/html_page';

type Page = {
  title: string;
  content: string;
  style?: string;
  /** Runs in the page, so it can use nothing from around it here. */
  script?: () => void;
};

const look = `
  :root { color: #333; background: #fff; font: 16px/1.75 'PingFang TC', 'Noto Sans TC', sans-serif;
    -webkit-tap-highlight-color: transparent }
  body { margin: 0 }
  main { max-width: 560px; margin: auto; padding: 24px 20px 48px }
  h1 { margin: 0 0 4px; font-size: 23px; line-height: 1.4 }
  h2 { margin: 28px 0 6px; font-size: 17px }
  p { margin: 0 0 12px }
  a { color: #1a9a6b }
  small, .pale { color: #888; font-size: 14px }
  button, .button { display: block; box-sizing: border-box; width: 100%; margin-top: 12px; padding: 13px;
    border: 0; border-radius: 12px; background: #e4f3e5; color: #14805a; font: inherit; font-weight: 600;
    text-align: center; text-decoration: none; cursor: pointer }
  .main { background: #25c489; color: #fff }
  html:not([data-in-app]) [data-app] { display: none }`;

/** What a page can call where the app shows it: `getToken.postMessage('page.onToken')`. */
type Channels = Record<string, { postMessage(message: string): void } | undefined>;

/** Buttons that call the app are there only within it: `data-app` names the channel. */
function offerApp() {
  const channels = window as unknown as Channels;
  if (channels.goBack) document.documentElement.dataset.inApp = '';
  addEventListener('click', ({ target }) => {
    const { app, message = '' } = (target as Element).closest<HTMLElement>('[data-app]')?.dataset ?? {};
    if (app) channels[app]?.postMessage(message);
  });
}

/** A page of the platform's mobile web site. */
export const webPage = ({ title, content, style = '', script }: Page) =>
  htmlPage({
    title,
    style: look + style,
    content,
    script: [offerApp, script].map((run) => run && `(${run})();`).join('\n'),
  });
