/*
 * Draws the pieces of an article page that its layouts have in common, from the cover and the text
 * down to the quotation, the comments and the recommendations. Pieces that depend on the article
 * get the one ArticleDetailController: what they show is read from it, and taps go back to its
 * handlers. Plain pieces such as titles and facts take ready values instead. The quotation entry
 * and the recommendations also log that they have been seen, through ItemAppear, and the wording
 * of the quotation events is put together in the helpers below it.
 */
import { hideKeyboard, PageTitle } from '@atrio/toolkit';
import { ItemAppear, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { RefObject } from 'react';
import { shellServices } from '../../actions/shell_services';
import { ArticleQuotationForm } from '../../quotation/article_quotation_form';
import { QuotationSample } from '../../quotation/quotation_sample';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { ArticleBody } from './article_body';
import type { ArticleDetailController } from './article_detail_controller';
import type { ArticleHtml } from './article_html';
import { articleEvent } from './article_reading';
import css from './article_sections.module.css';
import { EmbedComments } from './embed_comments';
import { UnboxingListItemWidget } from './unboxing_list_item_widget';

export type SectionProps = { article: ArticleDetailController };
/** `end` is what follows the text. */
export type LayoutProps = SectionProps & { html: ArticleHtml; end: RefObject<HTMLDivElement | null> };

// What both layouts have.

export const ArticleHead = observer(({ article: { detail } }: SectionProps) => (
  <>
    <WrapperCachedNetworkImage url={detail.coverImg.url} aspectRatio={detail.coverImg.aspectRatio} />
    <header className={css.head}>
      <PageTitle>{detail.name}</PageTitle>
      <p>
        <span className="line1">作者：{detail.author}</span>
        <WrapperImage name="icon/icon_fire" className={css.fire} />
        人氣&ensp;{detail.viewCount}
      </p>
      <time>{detail.publishTime}</time>
    </header>
  </>
));

/**
 * A start above 0 means the reader comes back to a place further down: left at 1200, isWhole is
 * true, while a first visit starts at 0 and gives false. Start is readonly and set when the scroll
 * is made, so nothing has to be observed here for it.
 */
export const ArticleText = ({ article, html }: Omit<LayoutProps, 'end'>) => (
  <ArticleBody
    article={html}
    isWhole={article.scroll.start > 0}
    onImageTap={article.onImageTap}
    onLinkTap={article.onLinkTap}
  />
);

type TitleHeaderProps = { text: string; isUnbox?: boolean };

/**
 * Without isUnbox the class is css.title, so a caller that leaves it out gets the plain look.
 */
export const TitleHeader = ({ text, isUnbox }: TitleHeaderProps) => (
  <h2 className={isUnbox ? css.unboxTitle : css.title}>{text}</h2>
);

/**
 * An empty value stands for an unknown fact, and FactList leaves out its whole row, label
 * included. The label is also the React key there, so no two facts of one list may share it.
 */
export type Fact = [label: string, value: string];

/** Those that are known. */
export const FactList = ({ facts }: { facts: Fact[] }) => (
  <dl>
    {facts.map(
      ([label, value]) =>
        value && (
          <div key={label}>
            <dt>{label}</dt>
            <dd>{value}</dd>
          </div>
        ),
    )}
  </dl>
);

/** The way to a quotation for a home like this one. */
export const QuotationEntry = observer(({ article }: SectionProps) => (
  <ItemAppear item={article.waitsFor} className={css.quotation} onAppear={() => tellQuotationSeen(article)}>
    {article.detail.workId >= 1 ? (
      <QuotationSample onTap={article.onQuotationModuleTap} />
    ) : (
      <ArticleQuotationForm
        articleId={article.articleId}
        onEdit={() => tellOfForm(article, { event_action: 'fill_in' })}
        onSubmit={article.onQuotationFormSubmit}
      />
    )}
  </ItemAppear>
));

/**
 * Splits on the same workId >= 1 as QuotationEntry. Change one and the other must follow, or the
 * log names a module that wasn't on the screen.
 */
function tellQuotationSeen(article: ArticleDetailController) {
  if (article.detail.workId >= 1) return FirebaseEventV2.articleDetailElementExpose('算同款報價模塊');
  tellOfForm(article, { event_action: 'exposure', source_id: '0', source_type: '0' });
}

/**
 * The given event is spread last, here and again in articleEvent, so its fields win over the
 * form's and over the page's. The exposure thus carries '0' for both source fields, while fill_in
 * sets neither.
 */
function tellOfForm({ articleId }: ArticleDetailController, event: object) {
  const form = { event_category: 'message', event_name: 'article_detail' };
  shellServices.saveBehavior(articleEvent(articleId, { ...form, ...event }));
}

/**
 * Needs no observer of its own, since the list's status and record are read inside EmbedComments.
 */
export const CommentModule = ({ article }: SectionProps) => (
  <section className={css.comments} aria-label="留言內容">
    <TitleHeader text="留言內容" />
    <EmbedComments comments={article.comments} onMoreTap={article.openComments} />
  </section>
);

/**
 * The exposure event comes ready-made with each item and is saved as it is. The index goes along
 * only for the background of the card's cover; the item's id is the key.
 */
export const RecommendList = observer(({ article }: SectionProps) => (
  <div className={css.recommend}>
    {article.mayLikeList.map((item, index) => (
      <ItemAppear
        key={item.id}
        item={item}
        share={0.8}
        onAppear={() => shellServices.saveEventV1(item.exposure)}
      >
        <UnboxingListItemWidget
          index={index}
          article={item}
          onTap={article.onRecommendItemTap}
          onCompanyTap={article.onRecommendCompanyTap}
        />
      </ItemAppear>
    ))}
  </div>
));

/** For what scrolls: the keyboard goes as soon as the reader reads on. */
export const readingOn = { onTouchMove: hideKeyboard };
