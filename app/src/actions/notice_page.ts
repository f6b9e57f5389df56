import { WebViewEntrance } from './web_view_entrance';

/** The texts that members agree to, by their number on the web site. */
const notices = { terms: 250, disclaimer: 249, privacy: 253, service: 353, site: 350 } as const;
export type Notice = keyof typeof notices;

/** An address on the public site, whatever platform the app talks to. */
export function publicPage(path: string): string {
  const site = import.meta.env.VITE_WEB_HOST || location.origin;
  return `${site.replace(/\/+$/, '')}/${path}`;
}

export const openNotice = (notice: Notice): void =>
  WebViewEntrance.jump(publicPage(`notice/${notices[notice]}`));
