import { WebViewEntrance } from './web_view_entrance';

/** The texts that members agree to, by their number on the web site. */
const notices = { terms: 250, disclaimer: 249, privacy: 253, service: 353 } as const;
export type Notice = keyof typeof notices;

/** They stand on the public site, whatever platform the app talks to. */
export function openNotice(notice: Notice): void {
  const site = import.meta.env.VITE_WEB_HOST || location.origin;
  WebViewEntrance.jump(`${site.replace(/\/+$/, '')}/notice/${notices[notice]}`);
}
