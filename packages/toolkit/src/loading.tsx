import type { Layer } from './layer';
import css from './loading.module.css';
import { layers } from './route_manager';
import { Spinner } from './spinner';

/** The blocking spinner over a request that must not be repeated meanwhile. */
function LoadingDialog({ text }: { text?: string }) {
  return (
    <div className={css.box} role="status">
      <Spinner color="#eee" width={3} />
      {text || '加載中...'}
    </div>
  );
}

type Covering = {
  text?: string;
  /** The back key calls the work off. Only for what leaves nothing half done; everything else is waited for. */
  mayStop?: boolean;
};

/** The one loading overlay. */
class LoadManager {
  private layer?: Layer;

  show(text?: string) {
    if (!this.layer?.isOpen) this.layer = this.open(text);
  }

  hide = () => this.layer?.close();

  /**
   * Covers the screen until the work has settled, whoever else hides the overlay meanwhile. Work that was called
   * off is told by its signal; the caller gets an AbortError at once.
   */
  async cover<T>(
    work: (stop: AbortSignal) => Promise<T>,
    { text, mayStop = false }: Covering = {},
  ): Promise<T> {
    const stop = new AbortController();
    const stopped = new Promise<never>((_, reject) => {
      stop.signal.addEventListener('abort', () => reject(stop.signal.reason));
    });
    const layer = this.open(text);
    layer.guards.push(() => {
      if (mayStop) stop.abort();
      return mayStop;
    });
    try {
      return await Promise.race([work(stop.signal), stopped]);
    } finally {
      layer.close();
    }
  }

  private open(text?: string) {
    return layers.show(() => <LoadingDialog text={text} />, {
      kind: 'dialog',
      name: 'LoadingDialog',
      transition: 'fade',
      isDismissible: false,
      barrierColor: 'transparent',
      title: text || '加載中...',
    });
  }
}

export const loadManager = new LoadManager();
