import { clock, heroTag } from '@atrio/basics';
import { HtmlView, mediaAddress, WrapperCachedNetworkImage } from '@atrio/widgets';
import { memo, useEffect, useState } from 'react';
import { EmbeddedVideo, youtubeId } from '../../widgets/media';
import css from './article_body.module.css';
import { type ArticleHtml, ratioOf } from './article_html';
import { WorkCard } from './article_work_card';

type ArticleBodyProps = {
  article: ArticleHtml;
  /** It opens in the middle: all of it must be there at once. */
  isWhole?: boolean;
  onImageTap: (src: string) => void;
  onLinkTap: (url: string) => void;
};

/** Editors put these between paragraphs for more room. */
const blanks = ['<br>', '&nbsp;', '<b>&nbsp;</b>'];

/** More than a screen, however short its paragraphs are. The rest of a long text follows right after. */
const firstParts = 60;

/** The text of an article. Drawn once: nothing in it changes but its videos. */
export const ArticleBody = memo(({ article, isWhole = false, onImageTap, onLinkTap }: ArticleBodyProps) => {
  const { html, anchors } = article;
  const [isComplete, setIsComplete] = useState(isWhole);
  useEffect(() => clock.after(0, () => setIsComplete(true)), []);

  const picture = (element: Element, look?: { className?: string; ratio?: number }) => (
    <ArticlePicture
      src={mediaAddress(element)}
      alt={element.getAttribute('alt') ?? ''}
      ratio={ratioOf(element)}
      anchor={anchors.get(element)}
      onTap={onImageTap}
      {...look}
    />
  );
  const heading = (element: Element) => (
    <h2 className={css.heading} data-anchor={anchors.get(element)}>
      {element.textContent}
    </h2>
  );

  return (
    <div className={css.body}>
      <HtmlView
        html={html}
        most={isComplete ? undefined : firstParts}
        onLinkTap={onLinkTap}
        elements={{
          h1: heading,
          h2: heading,
          img: (element) => picture(element),
          p: (element) => (blanks.includes(element.innerHTML) ? <i className={css.blank} /> : undefined),
          a(element) {
            if (element.className === 'article-work-view') return <WorkCard card={element} />;
            const { firstChild } = element;
            const isPicture = firstChild instanceof Element && firstChild.localName === 'img';
            return isPicture ? picture(firstChild) : undefined;
          },
          iframe(element) {
            const videoId = youtubeId(element.getAttribute('src') ?? '');
            return videoId && <EmbeddedVideo videoId={videoId} />;
          },
          table: (_, drawChildren) => (
            <div className={css.table}>
              <table>{drawChildren()}</table>
            </div>
          ),
          figure(element) {
            if (!element.textContent?.includes('看看這個作品')) return undefined;
            const image = element.querySelector(':scope > img[src]');
            return image && picture(image, { className: css.work, ratio: ratioOf(image, '') });
          },
        }}
      />
    </div>
  );
});

type ArticlePictureProps = {
  src: string;
  alt: string;
  ratio?: number;
  anchor?: string;
  className?: string;
  onTap: (src: string) => void;
};

/** Keeps its place while it loads; one that says no size takes its own then. */
function ArticlePicture({ src, alt, ratio, anchor, className = '', onTap }: ArticlePictureProps) {
  if (!src) return null;
  return (
    <button
      type="button"
      className={`${css.picture} ${ratio ? css.sized : ''} ${className}`}
      style={{ aspectRatio: ratio }}
      data-anchor={anchor}
      data-hero={heroTag(src)}
      onClick={(event) => {
        event.stopPropagation(); // it may stand in a link
        onTap(src);
      }}
    >
      <WrapperCachedNetworkImage
        url={src}
        alt={alt}
        style={ratio ? undefined : { aspectRatio: 'auto 1', height: 'auto' }}
        errorWidget={(reload) => <FailedPicture onTap={reload} />}
      />
    </button>
  );
}

const FailedPicture = ({ onTap }: { onTap: () => void }) => (
  // biome-ignore lint/a11y: it lies in the picture's own button
  <span
    className={css.failed}
    onClick={(event) => {
      event.stopPropagation();
      onTap();
    }}
  >
    圖片載入失敗，請重試
  </span>
);
