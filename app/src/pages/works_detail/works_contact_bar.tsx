/*
 * Offers a quotation and two ways to reach the company, and floats a tip that questions are
 * welcome. Both components observe the page's controller: the bar waits for the work, the tip
 * follows showImBubble, and taps go to the WorksContact, which decides what comes of them.
 */
import { u } from '@atrio/toolkit';
import { CloseButton, Floats, ItemAppear, MarqueeSwiper, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { BubblePainter } from '../../widgets/common/bubble_painter';
import css from './works_contact_bar.module.css';
import type { WorksDetailController } from './works_detail_controller';

/**
 * The words move past in two parts, so the button carries the whole phrase as its aria-label.
 */
const ticker = ['3秒鐘', '算報價'];

type WorkProps = { work: WorksDetailController };

/** Ways to the company and to a quotation. */
export const WorksContactBar = observer(({ work }: WorkProps) => {
  const { contact } = work;
  // With nothing drawn, ItemAppear can't report the quotation button as seen before it exists.
  if (!work.detailItem) return null;
  // A way that the company doesn't offer is only marked by data-off and still takes taps, because
  // the tap brings the toast that says why.
  const { isOpenMessage, hasIm } = work.detailItem.company;
  return (
    <div className={css.bar}>
      <ItemAppear
        item={work}
        className={css.quotation}
        onAppear={() => FirebaseEventV2.worksDetailElementExpose('3秒鐘算報價')}
      >
        <button type="button" aria-label="3秒鐘算報價" onClick={contact.onBottomBarQuotationTap}>
          <WrapperImage name="home/home_diamond_calculate" size={u(56)} />
          <MarqueeSwiper texts={ticker} speed={500} className={css.ticker} />
        </button>
      </ItemAppear>
      <button
        type="button"
        className={css.consult}
        data-off={!isOpenMessage}
        onClick={contact.onBottomBarConsultTap}
      >
        聯絡
      </button>
      <button type="button" className={css.chat} data-off={!hasIm} onClick={contact.onBottomBarImContactTap}>
        在線諮詢
      </button>
    </div>
  );
});

/** Says now and then that one may ask. */
export const WorksTip = observer(({ work: { contact } }: WorkProps) =>
  contact.showImBubble ? (
    <Floats>
      <div className={css.bubble}>
        有任何關於本作品的疑惑或其他問題都可以提出唷~
        <CloseButton size={u(24)} color="#fff" onTap={contact.onImBubbleClose} />
        <BubblePainter offset={50} />
      </div>
    </Floats>
  ) : null,
);
