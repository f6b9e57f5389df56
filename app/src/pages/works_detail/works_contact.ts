/*
 * Leads from a work to its company or to a quotation, and counts the steps on the way. It holds
 * the page instead of the work, since detailItem is undefined until loading is done; the handlers
 * read it at the tap. Both contact handlers first look at what the company allows: a refusal shows
 * a toast and counts nothing, otherwise the contact is counted and then the other page is opened.
 */
import { ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { toConsultPage, toIMPage } from '../../actions/consult_manager';
import { shellServices } from '../../actions/shell_services';
import { ESEventModel } from '../../models/es_event_model';
import type { WorksDetailItem } from '../../models/works_detail_item';
import { showQuotation } from '../../quotation/show_quotation';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { logWorksAd } from '../../statistics/works_ad_event';
import { imBubble } from '../../ui/im_bubble';

const worksPage = 202;

/** The ways from a work to its company and to a quotation. */
export class WorksContact {
  /** A tip that one may ask. */
  @observable accessor showImBubble = false;

  constructor(private readonly page: { worksId: string; detailItem: WorksDetailItem | undefined }) {}

  /** Once a day for each work; true when it is there now. */
  showTip(): boolean {
    this.showImBubble = !imBubble.containWorks(this.page.worksId);
    // The answer lets the caller set a timer for closing only when the tip did open.
    return this.showImBubble;
  }

  onImBubbleClose = (): void => {
    this.showImBubble = false;
  };

  onQuotationModuleTap = (): void => this.askForQuotation('算同款報價模塊', 'card');
  onBottomBarQuotationTap = (): void => this.askForQuotation('3秒鐘算報價', 'footer');

  private askForQuotation(element: string, place: string): void {
    FirebaseEventV2.worksDetailElement(element);
    // The place ends the type: from the bottom bar it reads
    // before_quoted_price_work_detail_footer.
    const type = `before_quoted_price_work_detail_${place}`;
    void showQuotation({ type, sourceType: 'work', sourceId: this.page.worksId });
  }

  onBottomBarConsultTap = (): void => {
    const { worksId, detailItem } = this.page;
    // The ! holds for taps on the bottom bar, which draws nothing before the work is there.
    const { id, isOpenMessage } = detailItem!.company;
    if (!isOpenMessage) return ToastManager.show('抱歉，當前設計公司未開啟私訊功能');
    this.countContact('按鈕_預約諮詢', 'message');
    toConsultPage(id, 'work', { worksId, isOpenMessage });
  };

  onBottomBarImContactTap = (): void => {
    const { id, hasIm, userId } = this.page.detailItem!.company;
    if (!hasIm) return ToastManager.show('抱歉，當前設計公司未開啟即時通訊功能');
    this.countContact('按鈕_聯絡', 'im');
    void toIMPage(id, worksPage, userId);
  };

  private countContact(element: string, event_category: string): void {
    const { worksId: page_id, detailItem } = this.page;
    logWorksAd(detailItem, { CONVERSION: 'CONTACT' });
    FirebaseEventV2.worksDetailElement(element);
    // The page type goes out as text here, while toIMPage takes the same value as a number.
    const page = { page_type: `${worksPage}`, page_id };
    shellServices.saveBehavior(
      new ESEventModel({ event_action: 'click', event_category, event_name: 'work_detail', ...page }),
    );
  }
}
