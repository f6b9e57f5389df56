/*
 * Lets a visitor pass a company on through a sheet of share targets, a poster or a board. Taps are
 * logged as page events, and the chosen ways of sharing also go to the advertising. The company is
 * read afresh at each tap, so the texts and links are those it holds at that moment.
 */
import type { OstraShareModel } from '../../actions/share_ext';
import type { CompanyDetailInfoModel } from '../../models/company_details_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { InspirationDialogManager } from '../../widgets/boards';
import { showShareCardCompanyDialog } from '../../widgets/posters';
import { sendAdEvent } from './company_ad_event';
import { shareLabel } from './company_details_texts';
import { showShareTargets } from './company_sheets';

type SharedCompany = {
  readonly companyID: string;
  readonly info: CompanyDetailInfoModel;
  readonly posterImages: string[];
};

/** Hands the company on, to friends or to a board. */
export class CompanyShare {
  private isPosterOpen = false;

  /**
   * The narrow type keeps this class to three readable properties, so any object that has them
   * will do.
   */
  constructor(private readonly company: SharedCompany) {}

  private get model(): OstraShareModel {
    const { companyID: sourceId, info } = this.company;
    const { copyUrl: copyText, fbShareUrl: facebookText, lineShareUrl: lineText } = info;
    return { type: 'company', sourceId, copyText, facebookText, lineText };
  }

  onShareTap = (): void => {
    FirebaseEventV2.companyDetailInteractive('分享');
    showShareTargets({
      model: this.model,
      onLine: () => sendAdEvent('SHARE_LINE'),
      onFacebook: () => sendAdEvent('SHARE_FB'),
      onPoster: this.showPoster,
    });
  };

  /**
   * An arrow property keeps its `this` when it is handed to the sheet as onPoster. The flag stays
   * up while the dialog is awaited, so a second tap in that time does nothing.
   */
  showPoster = async (): Promise<void> => {
    if (this.isPosterOpen) return;
    this.isPosterOpen = true;
    const { info, posterImages } = this.company;
    await showShareCardCompanyDialog({
      companyId: info.id,
      logo: info.logoUrl,
      companyName: info.name,
      shareLabel: shareLabel(info),
      posterImages,
      shareUrl: info.fbShareUrl,
      onFacebook: () => sendAdEvent('SHARE'),
      onDownload: () => sendAdEvent('DOWNLOAD'),
    });
    this.isPosterOpen = false;
  };

  onCollectTap = (): void => {
    FirebaseEventV2.companyDetailInteractive('收藏');
    sendAdEvent('COLLECT');
    void InspirationDialogManager.showSelectDialog([
      { source_id: this.company.companyID, source_type: 'company' },
    ]);
  };
}
