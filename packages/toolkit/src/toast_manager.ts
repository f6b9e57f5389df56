import { loadManager } from './loading';
import { hideToast, showCentreToast, showInfoToast } from './toast';

/** The one way pages report short results and errors. */
export const ToastManager = {
  show(text: string) {
    loadManager.hide();
    showCentreToast(text);
  },

  /** For what the person can mend, such as a lost connection. */
  showInfo(text: string) {
    loadManager.hide();
    showInfoToast(text);
  },

  /** For what has come right meanwhile. */
  hide: hideToast,
};
