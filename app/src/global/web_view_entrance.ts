import { routeManager, ToastManager } from '@atrio/toolkit';

/** Opens a web address inside the app. */
export function openWebPage(webViewUrl: string): void {
  if (!webViewUrl) return ToastManager.show('鏈接錯誤');
  void routeManager.pushPage('WebViewPage', { webViewUrl });
}
