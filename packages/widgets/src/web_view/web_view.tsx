import { PageStateRequestError } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import type { WebFrame } from './web_frame';
import css from './web_view.module.css';

/** All that a page needs, but not to take the app's own place. */
const rights = [
  'allow-scripts',
  'allow-same-origin',
  'allow-forms',
  'allow-modals',
  'allow-downloads',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
].join(' ');

type WebViewProps = {
  frame: WebFrame;
  /** Said by screen readers. */
  title?: string;
};

/** Shows a web page; it fills its place. */
export const WebView = observer(({ frame, title = '網頁' }: WebViewProps) => (
  <div className={css.view}>
    {frame.visits.map((visit) => {
      const isShown = visit === frame.visit;
      return (
        <div key={visit.id} className={css.visit} data-covered={!isShown || undefined}>
          {visit.hasFailed ? (
            <PageStateRequestError retry={visit.retry} />
          ) : (
            <iframe
              key={visit.tries}
              ref={visit.attach}
              title={title}
              src={visit.address}
              sandbox={rights}
              allow="fullscreen"
              onLoad={visit.didLoad}
            />
          )}
        </div>
      );
    })}
  </div>
));
