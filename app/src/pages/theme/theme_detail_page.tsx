/*
 * Draws one topic from the controller's loaded record. The body turns the controller's rows into
 * cards by their mode, then adds the buttons for liking, collecting and sharing and, where there
 * are some, the related topics. Header, buttons and related topics are observers of their own, so
 * a changed like count can redraw the buttons without the cards. Taps go back to the controller,
 * except that the share sheet is opened and logged here.
 */
import { BasePage, PageTitle } from '@atrio/toolkit';
import { ExpandableTextOneLine, NavBar, showSheet, WrapperCachedNetworkImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { ShareDialog } from '../../widgets/share';
import { ShareButton } from './share_button';
import type { ThemeRow } from './theme_detail_bean';
import { ThemeDetailController } from './theme_detail_controller';
import css from './theme_detail_page.module.css';
import {
  OperationButton,
  ThemeItemCompany,
  ThemeItemLarge,
  ThemeItemSmall,
  ThemeItemTitle,
  ThemeTextView,
} from './theme_items';

type ThemeProps = { theme: ThemeDetailController };

/** One topic: what it is about, its articles in groups, what to do with it, and related topics. */
export const ThemeDetailPage = BasePage({
  name: 'ThemeDetailPage',
  binding: () => new ThemeDetailController(),
  backgroundColor: 'var(--ground)',
  // The share model reads the loaded record, so the button waits for the content status; before
  // that there would be no link to share.
  appBar: (theme) => (
    <NavBar
      title="專題精選"
      onBackTap={theme.onBackPressed}
      actions={theme.status === 'content' && <ShareButton onTap={() => share(theme)} />}
    />
  ),
  // Reads the record without a check, so it may be drawn only after loading. Titles and cards
  // share one list and have no common id, hence the index as key; that holds as long as rows
  // aren't reordered or inserted while the page is open.
  body: (theme) => (
    <>
      <Header theme={theme} />
      <div className={css.rows}>
        {theme.rows.map((row, index) => (
          <Row key={index} row={row} theme={theme} />
        ))}
      </div>
      <Operations theme={theme} />
      {theme.detail.recommend.length > 0 && <Recommend theme={theme} />}
    </>
  ),
});

/**
 * The share model is read once, at the tap, and the sheet keeps that link and id. The callbacks
 * only write statistics; the sharing is left to the dialog.
 */
function share({ shareModel }: ThemeDetailController) {
  FirebaseEvent.add('ZX_FXDJ');
  showSheet(
    <ShareDialog
      model={shareModel}
      onCopyLink={() => FirebaseEvent.add('ZX_FX_FZLJDJ')}
      onLine={() => FirebaseEvent.add('ZX_FX_LINEDJ')}
      onFacebook={() => FirebaseEvent.add('ZX_FX_FBDJ')}
      onCancel={() => FirebaseEvent.add('ZX_FX_QXDJ')}
    />,
  );
}

const Header = observer(({ theme: { detail } }: ThemeProps) => (
  <header className={css.header}>
    <PageTitle>{detail.title}</PageTitle>
    <ExpandableTextOneLine
      text={detail.intro}
      maxLines={2}
      isExpand={false}
      className={css.intro}
      more="…查看更多"
    />
  </header>
));

function Row({ row, theme }: ThemeProps & { row: ThemeRow }) {
  // Titles go first because they alone have no article: this check narrows the type for everything
  // after it. What is then neither small nor large must be a company card, the one kind that needs
  // the two further handlers.
  if (row.mode === 'title') return <ThemeItemTitle title={row.title} />;
  // The controller's handlers are arrow functions held in fields, so they can be passed on bare
  // and still find their controller.
  const item = { article: row.article, onTap: theme.onItemClick };
  if (row.mode === 'small') return <ThemeItemSmall {...item} />;
  if (row.mode === 'large') return <ThemeItemLarge {...item} />;
  return (
    <ThemeItemCompany {...item} onCompanyTap={theme.onCompanyClick} onConsultTap={theme.onConsultBtnClick} />
  );
}

/**
 * Likes and collections are numbers while shares come as text, so both are compared as text: 0 and
 * "0" give an empty string, 12 gives "12".
 */
const unlessZero = (count: string | number) => (String(count) === '0' ? '' : String(count));

const Operations = observer(({ theme }: ThemeProps) => {
  // Taken from the record inside the observer, so that MobX notes the reads and redraws the
  // buttons when a flag or count changes. Only liking and collecting are switches; the share
  // buttons therefore get no pressed state.
  const { isFavor, isCollect, favorCount, collectCount, lineShareCount, fbShareCount } = theme.detail;
  return (
    <div className={css.operations}>
      <OperationButton
        icon={isFavor ? 'icon_like_round_selected' : 'icon_like_round_normal'}
        label="點贊"
        count={unlessZero(favorCount)}
        isPressed={isFavor}
        onTap={theme.onPraiseClick}
      />
      <OperationButton
        icon={isCollect ? 'icon_collection_round_selected' : 'icon_collection_round_normal'}
        label="收藏"
        count={unlessZero(collectCount)}
        isPressed={isCollect}
        onTap={theme.onCollectClick}
      />
      <OperationButton
        icon="share/icon_share_line"
        label="分享至Line"
        count={unlessZero(lineShareCount)}
        onTap={theme.onShareLineClick}
      />
      <OperationButton
        icon="share/icon_share_fb"
        label="分享至Fb"
        count={unlessZero(fbShareCount)}
        onTap={theme.onShareFBClick}
      />
    </div>
  );
});

/**
 * Drawn by the page only when there are entries, or the heading would stand alone. The topic id is
 * the key and must be unique in the list; the index goes along because the controller logs the
 * position.
 */
const Recommend = observer(({ theme }: ThemeProps) => (
  <section className={css.recommend} aria-label="你可能也喜歡這些專題">
    <h2>你可能也喜歡這些專題</h2>
    {theme.detail.recommend.map((entry, index) => (
      <button
        key={entry.topicId}
        type="button"
        className={css.related}
        onClick={() => theme.onRecommendItemClick(entry, index)}
      >
        <WrapperCachedNetworkImage url={entry.coverImg} className={css.cover} background="var(--line)" />
        <ThemeTextView text={entry.title} />
      </button>
    ))}
  </section>
));
