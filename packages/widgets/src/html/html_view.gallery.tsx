/*
 * Parses one article as the module loads and shows it in `HtmlView`; a tap on its link shows the
 * address in a toast. The picture's address is made absolute with the page's own origin.
 */
import { showToast } from '@atrio/toolkit';
import { HtmlView } from './html_view';
import { parseHtml } from './safe_html';

const article = parseHtml(`
  <h3>先決定不要什麼</h3>
  <p>客廳不放電視之後，<strong>整面牆</strong>都是書。想看更多，請見<a href="/article/12">這一篇</a>。</p>
  <img src="${location.origin}/pictures/room/nordic/living/wood/4x3/1-1.webp" alt="有書牆的客廳" style="margin: 12px 0">
  <ul><li>木地板</li><li>大面窗</li></ul>
  <script>alert('不會出現')</script>
`);

export const gallery = {
  title: 'HTML of the platform',
  demos: {
    HtmlView: () => (
      <div style={{ padding: 16, lineHeight: 1.7 }}>
        <HtmlView html={article} onLinkTap={showToast} />
      </div>
    ),
  },
};
