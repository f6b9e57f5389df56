/*
 * Shows one page of this site in a web view; state keeps a single frame, so redraws don't load it
 * again.
 */
import { useState } from 'react';
import { WebFrame } from './web_frame';
import { WebView } from './web_view';

function Page() {
  const [frame] = useState(() => {
    const frame = new WebFrame();
    frame.load(`${location.origin}/notice/250`);
    return frame;
  });
  return <WebView frame={frame} />;
}

export const gallery = {
  title: 'Web pages',
  demos: { WebView: { height: 400, demo: Page } },
};
