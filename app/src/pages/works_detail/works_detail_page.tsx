/*
 * Puts together the detail screen of one work from the slots that `BasePage` takes: an app bar, a
 * skeleton, the body and a bottom bar. `binding` makes the controller, and the bar, the body and
 * the bottom bar are drawn from it, so the modules share its state and send their taps back to it.
 * The share button goes through `share`, which reports the tap and opens a sheet whose callbacks
 * report the channel chosen.
 */
import { BasePage, u } from '@atrio/toolkit';
import { Bone, ItemAppear, Skeleton, showSheet, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { QuotationSample } from '../../quotation/quotation_sample';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { ItemAdBanner } from '../../widgets/cards/item_ad_banner';
import { ShareDialog } from '../../widgets/share';
import { WorksContactBar, WorksTip } from './works_contact_bar';
import { WorksCover } from './works_cover';
import { WorksDetailController } from './works_detail_controller';
import css from './works_detail_page.module.css';
import { WorksArticles, WorksCompany, WorksFacts } from './works_facts';
import { WorksRecommend } from './works_recommend';

/** A work: its pictures room by room, what is known of it, whose it is, and works like it. */
export const WorksDetailPage = BasePage({
  name: 'WorksDetailPage',
  backgroundColor: '#fff',
  binding: () => new WorksDetailController(),
  // Until `detailItem` is there, the title is empty and no buttons are drawn, since both the
  // collect state and sharing need a work. Going back is possible all the while.
  appBar: (work) => (
    <WrapperAppBar
      title={work.detailItem?.name ?? ''}
      onBackTap={work.onBackIconTap}
      actions={
        work.detailItem && (
          <>
            <BarButton
              icon={work.detailItem.isCollect ? 'icon/icon_collect_yellow' : 'icon/icon_collect_grey'}
              label="保存到靈感集"
              isPressed={work.detailItem.isCollect}
              onTap={work.onCollectTap}
            />
            <BarButton icon="icon/icon_share" label="分享" onTap={() => share(work)} />
          </>
        )
      }
    />
  ),
  loading: () => <WorksSkeleton />,
  body: (work) => {
    // The `!` takes the item as present, so the body must not be drawn before `detailItem` is set:
    // the modules read its fields without checking.
    const module = { work, item: work.detailItem! };
    return (
      <>
        <WorksCover work={work} />
        <WorksFacts {...module} />
        <ItemAdBanner slot={work.banners} useSwiper={false} borderRadius={u(16)} className={css.banner} />
        <WorksArticles {...module} />
        <WorksCompany {...module} />
        <ItemAppear
          item={module.item}
          className={css.quotation}
          onAppear={() => FirebaseEventV2.worksDetailElementExpose('算同款報價模塊')}
        >
          <QuotationSample onTap={work.contact.onQuotationModuleTap} />
        </ItemAppear>
        <WorksRecommend work={work} />
        <WorksTip work={work} />
      </>
    );
  },
  bottomBar: (work) => <WorksContactBar work={work} />,
});

/**
 * `share` leaves `isPressed` out. React then writes no `aria-pressed` at all, and the button reads
 * as a plain one and not as a toggle.
 */
type BarButtonProps = { icon: string; label: string; isPressed?: boolean; onTap: () => void };

const BarButton = ({ icon, label, isPressed, onTap }: BarButtonProps) => (
  <button type="button" className={css.barButton} aria-label={label} aria-pressed={isPressed} onClick={onTap}>
    <WrapperImage name={icon} size={u(44)} />
  </button>
);

/**
 * Both reports go out before the sheet opens, so a tap counts even when no channel is chosen. LINE
 * and Facebook send a further advertisement event; copying the link adds only a Firebase one.
 */
function share(work: WorksDetailController) {
  work.sendAdEvent('SHARE');
  FirebaseEventV2.worksDetailInteractive('分享');
  showSheet(
    <ShareDialog
      model={work.shareModel}
      onCopyLink={() => FirebaseEvent.add('AX_FX_FZLJDJ_N')}
      onLine={() => {
        FirebaseEvent.add('AX_FX_LINEDJ_N');
        work.sendAdEvent('SHARE_LINE');
      }}
      onFacebook={() => {
        FirebaseEvent.add('AX_FX_FBDJ_N');
        work.sendAdEvent('SHARE_FB');
      }}
    />,
  );
}

const five = [0, 1, 2, 3, 4];

/**
 * The text lines take the widths 300, 500 and 700 in turn, as `line % 3` runs through 0, 1 and 2;
 * the eighth line, number 7, gets 500.
 */
const WorksSkeleton = () => (
  <Skeleton>
    <Bone height={510} />
    <div className={css.bones}>
      {five.map((tab) => (
        <Bone key={tab} height={40} />
      ))}
    </div>
    <div className={css.bones}>
      {five.map((picture) => (
        <Bone key={picture} aspectRatio={1} />
      ))}
    </div>
    <div className={css.lines}>
      {[...five, 5, 6, 7].map((line) => (
        <Bone key={line} width={300 + 200 * (line % 3)} height={32} top={32} />
      ))}
    </div>
  </Skeleton>
);
