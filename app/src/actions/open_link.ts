import { launcher } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';

const schemes = ['http:', 'https:', 'tel:', 'mailto:'];

/**
 * The one door out of the app, for every address from the platform, a push message or another app.
 * Answers whether it was opened.
 */
export function openLink(address: string, { showTip = true } = {}): boolean {
  const url = parse(address);
  const isOpened = !!url && schemes.includes(url.protocol) && launcher.open(url.href);
  if (!isOpened && showTip) ToastManager.show('鏈接跳轉失敗');
  return isOpened;
}

/** Whether a web address leads to this host or one below it. */
export function isOnHost(address: string, host: string): boolean {
  const url = parse(address);
  if (!host || !url?.protocol.startsWith('http')) return false;
  return url.hostname === host || url.hostname.endsWith(`.${host}`);
}

const parse = (address: string) => (URL.canParse(address) ? new URL(address) : undefined);
