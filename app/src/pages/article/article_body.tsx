import { clock, heroTag } from '@atrio/basics';
import { HtmlView, mediaAddress, WrapperCachedNetworkImage } from '@atrio/widgets';
import { Fragment, memo, useEffect, useState } from 'react';
import { EmbeddedVideo, youtubeId } from '../../widgets/media';
import css from './article_body.module.css';
import { type ArticleHtml, ratioOf } from './article_html';
import { ArticleWorkCard } from './article_work_card';

type TextProps = {
  article: ArticleHtml;
  onImageTap: (src: string) => void;
  onLinkTap: (url: string) => void;
};

/** Editors put these between paragraphs for more room. */
const blanks = ['<br>', '&nbsp;', '<b>&nbsp;</b>'];

/** More than a screen, however short its paragraphs are. */
const partSize = 60;

type ArticleBodyProps = TextProps & {
  /** It opens in the middle: all of it must be there at once. */
  isWhole?: boolean;
};

/** The text of an article. A long one is drawn part after part: a finger never waits for all of it. */
export function ArticleBody({ isWhole, ...text }: ArticleBodyProps) {
  const count = Math.ceil(text.article.html.childNodes.length / partSize);
  const [drawn, setDrawn] = useState(isWhole ? count : 1);
  useEffect(() => {
    if (drawn < count) return clock.after(0, () => setDrawn(drawn + 1));
  }, [drawn, count]);
  return (
    <div className={css.body}>
      {Array.from({ length: drawn }, (_, part) => (
        <TextPart key={part} from={part * partSize} {...text} />
      ))}
    </div>
  );
}

/** Drawn once: nothing in it changes but its videos. */
const TextPart = memo(({ article, from, onImageTap, onLinkTap }: TextProps & { from: number }) => {
  const { html, anchors } = article;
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
    <>
      {element.textContent.trim() && (
        <h2 className={css.heading} data-anchor={anchors.get(element)}>
          {element.textContent}
        </h2>
      )}
      {Array.from(element.querySelectorAll('img'), (image, index) => (
        <Fragment key={index}>{picture(image)}</Fragment>
      ))}
    </>
  );

  return (
    <HtmlView
      html={html}
      from={from}
      most={partSize}
      onLinkTap={onLinkTap}
      elements={{
        h1: heading,
        h2: heading,
        img: (element) => picture(element),
        p: (element) => (blanks.includes(element.innerHTML) ? <i className={css.blank} /> : undefined),
        a(element) {
          if (element.className === 'article-work-view') return <ArticleWorkCard card={element} />;
          const { firstChild } = element;
          const isPicture = firstChild instanceof Element && firstChild.localName === 'img';
          return isPicture ? picture(firstChild) : undefined;
        },
        iframe(element) {
          const videoId = youtubeId(element.getAttribute('src') ?? '');
          return (
            videoId && (
              <div className={css.video}>
                <EmbeddedVideo videoId={videoId} />
              </div>
            )
          );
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

const unsized = { aspectRatio: 'auto 1' };
/** Of a picture that came with the text or the app: often a small sign. */
const ownSize = { width: 'auto', maxWidth: '100%' };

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
      aria-label={alt || '圖片'}
      onClick={(event) => {
        event.stopPropagation(); // it may stand in a link
        onTap(src);
      }}
    >
      <WrapperCachedNetworkImage
        url={src}
        alt={alt}
        style={ratio ? undefined : { ...(src.startsWith('http') ? unsized : ownSize), height: 'auto' }}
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
