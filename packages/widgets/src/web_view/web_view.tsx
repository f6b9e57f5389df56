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
export const WebView = observer(({ frame, title = '網頁' }: WebViewProps) => {
  const { visit } = frame;
  if (!visit) return null;
  return (
    <iframe
      key={visit.id}
      ref={frame.attach}
      title={title}
      src={visit.url}
      sandbox={rights}
      allow="fullscreen"
      className={css.frame}
      onLoad={frame.didLoad}
    />
  );
});
