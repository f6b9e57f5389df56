import { loadManager } from './loading';
import { showCentreToast } from './toast';

/** The one way pages report short results and errors. */
export const ToastManager = {
  show(text: string) {
    loadManager.hide();
    showCentreToast(text);
  },
};
