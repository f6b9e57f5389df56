/*
 * Puts an article page together: the controller loads the record, and the body parses its HTML and
 * picks one of two layouts by the kind of article. The parsed result feeds both the layout and the
 * floating buttons, so the directory's anchors are those marked in the text. The bottom bar and
 * the share sheet pass taps on to the controller and its reading reports.
 */
import { BasePage } from '@atrio/toolkit';
import { showSheet } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { OperationBottomBar } from '../../widgets/operation_bar/operation_bottom_bar';
import { ShareDialog } from '../../widgets/share';
import { ArticleAppBar } from './article_app_bar';
import { ArticleDefault } from './article_default';
import { ArticleDetailController } from './article_detail_controller';
import css from './article_detail_page.module.css';
import { ArticleFloats } from './article_floats';
import { readArticle } from './article_html';
import { readingOn, type SectionProps } from './article_sections';
import { ArticleDetailSkeleton } from './article_skeleton';
import { ArticleUnbox } from './article_unbox';
import { useArticleScroll } from './use_article_scroll';

/** An article: a guide, or the account of a finished home. */
export const ArticleDetailPage = BasePage({
  name: 'ArticleDetailPage',
  backgroundColor: '#fff',
  extendBodyBehindAppBar: true,
  binding: () => new ArticleDetailController(),
  appBar: (article) => <ArticleAppBar article={article} />,
  loading: () => <ArticleDetailSkeleton />,
  body: (article) => <ArticleContent article={article} />,
  // Reading detail is sound only once the record is there, hence the check of status before the
  // bar is made.
  bottomBar: (article) =>
    article.status === 'content' && (
      <OperationBottomBar
        record={article.detail}
        onCommentBoxTap={article.onCommentBoxTap}
        onCommentIconTap={article.onCommentIconTap}
        onFavorIconTap={article.onFavorIconTap}
        onCollectIconTap={article.onCollectIconTap}
        onShareIconTap={() => share(article)}
      />
    ),
});

const ArticleContent = observer(({ article }: SectionProps) => {
  const { content, isUnboxing } = article.detail;
  // Parsed again only for a new content. The anchors are keyed by the elements of this very
  // fragment, so fragment and map must come from the same call.
  const html = useMemo(() => readArticle(content), [content]);
  // One ref goes on the element that scrolls, the other through the layout to the block that marks
  // the end.
  const { scroller, end } = useArticleScroll(article);
  const Layout = isUnboxing ? ArticleUnbox : ArticleDefault;
  return (
    <div ref={scroller} className={css.scroller} {...readingOn}>
      <div>
        <Layout article={article} html={html} end={end} />
      </div>
      <ArticleFloats article={article} directory={html.directory} scroller={scroller} />
    </div>
  );
});

/**
 * SHARE is sent when the sheet opens, whatever is chosen then. Line and Facebook send a second
 * event of their own; copying the link adds just the statistics event.
 */
function share({ reading, shareModel }: ArticleDetailController) {
  reading.sendAdEvent('SHARE');
  FirebaseEvent.add('WX_FXDJ');
  showSheet(
    <ShareDialog
      model={shareModel}
      onCopyLink={() => FirebaseEventV2.articleDetailInteractive('分享_復製鏈接')}
      onLine={() => {
        FirebaseEventV2.articleDetailInteractive('分享_Line');
        reading.sendAdEvent('SHARE_LINE');
      }}
      onFacebook={() => {
        FirebaseEventV2.articleDetailInteractive('分享_FB');
        reading.sendAdEvent('SHARE_FB');
      }}
    />,
  );
}
