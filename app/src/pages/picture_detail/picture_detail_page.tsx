/*
 * Puts the cards into a vertical pager, with a bar above that names the company of the work in
 * view. Rests and pulls go to the controller, whose `index` comes back to the pager and decides
 * what the bar shows. Bar and body both ask for `page.card` first and have an empty form without
 * it, so what relies on a card is drawn only when there is one.
 */
import { BasePage, PageStateEmpty, u } from '@atrio/toolkit';
import { DesignImageNetwork, SnapPager, showSheet, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { ShareDialog } from '../../widgets/share';
import { PictureCardView } from './picture_card_view';
import { PictureDetailController } from './picture_detail_controller';
import css from './picture_detail_page.module.css';

type PageProps = { page: PictureDetailController };

/** Pictures below each other, each with those of its work beside it. */
export const PictureDetailPage = BasePage({
  name: 'PictureDetailPage',
  title: () => '圖片',
  binding: () => new PictureDetailController(),
  backgroundColor: '#1a1a1a',
  extendBodyBehindAppBar: true,
  // The empty form keeps the back button, so that one can still leave.
  appBar: (page) =>
    page.card ? <Bar page={page} /> : <WrapperAppBar className={css.emptyBar} onBackTap={page.onBackTap} />,
  // Cards are keyed by their place, which stays unique even if the same picture is listed twice.
  body: (page) =>
    page.card ? (
      <SnapPager
        axis="y"
        index={page.index}
        onRest={page.onCardChanged}
        onPull={page.onPull}
        reach={1}
        turnsAfter={1 / 8}
        className={css.cards}
      >
        {page.cards.map((card, index) => (
          <PictureCardView key={index} page={page} card={card} />
        ))}
      </SnapPager>
    ) : (
      <div className={css.empty}>
        <PageStateEmpty text="沒有符合條件的內容" />
      </div>
    ),
});

/**
 * `page.card!` holds because appBar draws this only with a card. As an observer it follows `index`
 * to the company of the next card.
 */
const Bar = observer(({ page }: PageProps) => {
  const { name, logoUrl } = page.card!.picture.company;
  return (
    <WrapperAppBar
      className={css.bar}
      onBackTap={page.onBackTap}
      title={
        <div className={css.company}>
          <button type="button" className={css.name} onClick={page.onCompanyTap}>
            <DesignImageNetwork src={logoUrl} background="#e0e0e0" className={css.logo} />
            <span>{name}</span>
          </button>
          <button type="button" className={css.consult} onClick={page.onConsultTap}>
            諮詢
          </button>
        </div>
      }
      actions={
        <button type="button" className={css.share} aria-label="分享" onClick={() => share(page)}>
          <WrapperImage name="icon/icon_share" size={u(48)} color="#fff" />
        </button>
      }
    />
  );
});

/**
 * shareModel is a getter, read once at the tap: the sheet keeps the image that was in view then.
 */
function share({ shareModel }: PictureDetailController) {
  FirebaseEventV2.imageDetailEffect('分享');
  showSheet(<ShareDialog model={shareModel} />);
}
