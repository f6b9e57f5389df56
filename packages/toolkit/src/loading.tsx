import type { Layer } from './layer';
import css from './loading.module.css';
import { layers } from './route_manager';
import { Spinner } from './spinner';

/** The blocking spinner over a request that must not be repeated meanwhile. */
export function LoadingDialog({ text }: { text?: string }) {
  return (
    <div className={css.box} role="status">
      <Spinner color="#eee" width={3} />
      {text || '加載中...'}
    </div>
  );
}

/** The one loading overlay. */
export class LoadManager {
  private layer?: Layer;

  show(text?: string) {
    if (this.layer?.isOpen) return;
    this.layer = layers.show(() => <LoadingDialog text={text} />, {
      kind: 'dialog',
      isDismissible: false,
      barrierColor: 'transparent',
    });
  }

  hide = () => this.layer?.close();
}

export const loadManager = new LoadManager();
