/*
 * Changes two of the given articles in place: the first guide gets a block of mixed markup added
 * to its end, the second has its title, photos and text replaced by a long gallery. Both draw on
 * one flat list of the works' pictures, so the articles and works must be complete before the
 * call.
 */
import type { Article, Photo, Work } from './world_types';

/** One guide shows all that the editors can put into an article, another how long one can get. */
export function extendArticles(articles: Article[], works: Work[]): void {
  // Takes the first two guides in list order; with fewer than two, the code below would throw.
  const [sampler, gallery] = articles.filter(({ type }) => type === '攻略');
  const photos = works.flatMap(({ pictures }) => pictures);

  // `allKinds` picks photos by fixed index up to 12, and needs a third work.
  sampler.html += allKinds(photos, works[2], articles[0]);

  gallery.title = '三百張照片，陪你找到喜歡的樣子';
  // Positions 40 to 339, which makes the 300 that the title promises, as long as the works have
  // that many.
  gallery.photos = photos.slice(40, 340);
  // A heading opens each group of 25 and a remark follows every fifth photo: index 25 starts group
  // 2, index 4 is followed by the remark for photo 5.
  gallery.html = [
    '<p>不用急著決定風格。一張一張往下滑，停下來最久的那幾張，就是你喜歡的家。</p>',
    ...gallery.photos.map((photo, index) =>
      [
        index % 25 === 0 ? `<h2>第 ${index / 25 + 1} 組</h2>` : '',
        picture(photo),
        index % 5 === 4 ? `<p>到這裡是第 ${index + 1} 張。喜歡就收藏，下次帶著去見設計師。</p>` : '',
      ].join(''),
    ),
  ].join('');
}

const picture = ({ url, width, height }: Photo) =>
  `<p><img src="${url}" data-width="${width}" data-height="${height}"></p>`;

/** A single green pixel. */
const pixel =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNUPdL5HwAEpQJlZ8V5EQAAAABJRU5ErkJggg==';

/**
 * Merged cells make the later table rows shorter: 防水 spans two rows and the remark three. Pictures
 * come in a link, in figures and within a line, with their size in plain or in data attributes.
 */
const allKinds = (photos: Photo[], work: Work, other: Article) => `
<h2>報價單這樣讀</h2>
<p><strong>粗體</strong>、<em>斜體</em>和<span style="color:#e94e3c">有顏色的字</span>都會出現在編輯的文章裡。</p>
<table><tbody>
<tr><th width="160">工程</th><th width="220">做法</th><th width="120">單價</th><th width="120">備註</th></tr>
<tr><td rowspan="2"><p>防水</p></td><td><ul><li>彈性水泥三道</li><li>試水四十八小時</li></ul></td><td>1,800元/坪</td><td rowspan="3">以現場丈量為準</td></tr>
<tr><td>防水毯</td><td>3,200元/坪</td></tr>
<tr><td colspan="2"><h3>清運</h3>含樓層搬運</td><td>一式</td></tr>
</tbody></table>
<p><br></p>
<h2>還想知道更多</h2>
<p><a href="/article/${other.id}">${other.title}</a></p>
<p>也可以看看<a href="/works/${work.id}"><b>這個作品</b></a>，或是到<a href="https://www.example.com/guide?from=app">外面的網站</a>找答案。</p>
<p><a href="tel:0223456789">02-2345-6789</a></p>
<p><a href="/notice/402">服務公告</a></p>
<p><a href="/works/${work.id}"><img src="${photos[6].url}" data-width="${photos[6].width}" data-height="${photos[6].height}"></a></p>
<figure><img src="${photos[9].url}" width="${photos[9].width}" height="${photos[9].height}"><figcaption>看看這個作品</figcaption></figure>
<figure><img src="${photos[12].url}" data-width="${photos[12].width}" data-height="${photos[12].height}"><figcaption>午後的光線最溫柔</figcaption></figure>
<p>&nbsp;</p>
<h2>影片說明</h2>
<p>先看一次工地怎麼做防水，再跟著設計師走一圈。</p>
<iframe src="https://www.youtube.com/embed/M7lc1UVf-VE" allowfullscreen></iframe>
<p>第二段影片是完工之後。</p>
<iframe src="https://www.youtube.com/embed/aqz-KE-bpKQ" allowfullscreen></iframe>
<iframe src="https://www.example.com/advertisement"></iframe>
<p>色票：<img src="${pixel}" data-width="8" data-height="1" alt="綠色"></p>
`;
