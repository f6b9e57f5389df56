/*
 * Turns the current state of a company's page into something to share: links for a sheet of
 * targets, pictures for a poster, or an entry for a board. The sheet leads on to the poster
 * through showPoster, which can also be called directly. Conversions go through sendAdEvent, so
 * they all carry the same event name and differ only in their action.
 */
import { showSheet } from '@atrio/widgets';
import type { OstraShareModel } from '../../actions/share_ext';
import { AdEvent, type AdUserAction } from '../../statistics/ad_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { InspirationDialogManager } from '../../widgets/boards';
import { showShareCardCompanyDialog } from '../../widgets/posters';
import { ShareDialog } from '../../widgets/share';
import type { CompanyDetailsController } from './company_details_controller';
import { shareLabel } from './company_details_texts';

/** Tells the advertising what came of the visit. */
export const sendAdEvent = (action: AdUserAction): void =>
  AdEvent.logEvent('VIEW_COMPANY', { CONVERSION: action });

/** Hands the company on, to friends or to a board. */
export class CompanyShare {
  private isPosterOpen = false;

  constructor(private readonly company: CompanyDetailsController) {}

  private get model(): OstraShareModel {
    const { companyId: sourceId, info } = this.company;
    const { copyUrl: copyText, fbShareUrl: facebookText, lineShareUrl: lineText } = info;
    return { type: 'company', link: '', imageUrl: '', sourceId, copyText, facebookText, lineText };
  }

  /** Those at the top of the page, or of its works where a film stands there. */
  private get posterImages(): string[] {
    // Three pictures at the top give three poster images. If the first item is of another type, or
    // there is none, the covers of the works loaded so far in the selected tab are used, so the
    // result can change with the tab.
    const { info, works } = this.company;
    if (info.newBackground[0]?.type === 'image')
      return info.newBackground.map(({ coverImg }) => coverImg.url);
    return works.list.items.map(({ coverImg }) => coverImg.url);
  }

  onShareTap = (): void => {
    FirebaseEventV2.companyDetailInteractive('分享');
    showSheet(
      <ShareDialog
        model={this.model}
        onLine={() => sendAdEvent('SHARE_LINE')}
        onFacebook={() => sendAdEvent('SHARE_FB')}
        onPoster={this.showPoster}
      />,
      { radius: 12 },
    );
  };

  /**
   * The flag is raised before the dialog is awaited and lowered after it, so taps in between can't
   * stack a second poster.
   */
  showPoster = async (): Promise<void> => {
    if (this.isPosterOpen) return;
    this.isPosterOpen = true;
    const { info } = this.company;
    await showShareCardCompanyDialog({
      companyId: info.id,
      logo: info.logoUrl,
      companyName: info.name,
      shareLabel: shareLabel(info),
      posterImages: this.posterImages,
      shareUrl: info.fbShareUrl,
      onFacebook: () => sendAdEvent('SHARE'),
      onDownload: () => sendAdEvent('DOWNLOAD'),
    });
    this.isPosterOpen = false;
  };

  /**
   * The board dialog isn't awaited: both events are sent before it opens, whatever is chosen
   * there.
   */
  onCollectTap = (): void => {
    FirebaseEventV2.companyDetailInteractive('收藏');
    sendAdEvent('COLLECT');
    void InspirationDialogManager.showSelectDialog([
      { source_id: this.company.companyId, source_type: 'company' },
    ]);
  };
}
