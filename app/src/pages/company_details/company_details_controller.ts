import { BaseStatusController } from '@atrio/mvc';
import { isJsonMap, type JsonMap, strict } from '@atrio/network';
import { screenshot } from '@atrio/plugins';
import { computed, observable, observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { resourceStatistics } from '../../actions/resource_statistics';
import type { AppJumpModel } from '../../models/app_jump_model';
import {
  type CompanyConstructionModel,
  CompanyDetailBean,
  type CompanyDetailInfoModel,
} from '../../models/company_details_model';
import { userPosition } from '../../models/user_position';
import { jsonClient, showFailedToast } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { imBubble } from '../../ui/im_bubble';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { CompanyContacts } from './company_contacts';
import { sectionTitles } from './company_details_texts';
import { CompanyShare } from './company_share';
import { CompanyWorks } from './company_works';

const { companyDetailElement, companyDetailElementExpose } = FirebaseEventV2;

export class CompanyDetailsController extends BaseStatusController {
  readonly companyId = this.getArgument('companyID') ?? '';
  @observableRef accessor detailBean = new CompanyDetailBean();
  readonly works = new CompanyWorks(this.companyId);
  readonly banner = new AdBannerSlot('company_detail_works_top', { type: 'company', id: this.companyId });
  readonly contacts = new CompanyContacts(this);
  readonly share = new CompanyShare(this);

  /** The section that the page stands at. */
  @observable accessor tabIndex = 0;
  /** Glides to a section, by its title; the page's view sets it. */
  scrollToSection: (title: string) => Promise<void> = async () => {};
  /** An invitation to chat, shown for a company once a day. */
  @observable accessor imTipVisible = !imBubble.containCompany(this.companyId);
  /** A quotation is offered for a company once a day, to whoever looks further than its first section. */
  private isQuotationDue = !imBubble.containCompanyQuote(this.companyId);

  get info(): CompanyDetailInfoModel {
    return this.detailBean.data;
  }

  /** The ways to reach the company. */
  get canChat(): boolean {
    return this.info.hasIm === 1;
  }
  get canConsult(): boolean {
    return this.info.isOpenMessage === 1;
  }
  get canCall(): boolean {
    return this.info.isOpenPhone === 1 && this.info.number.contact !== '';
  }

  @computed get moduleTitles(): string[] {
    return sectionTitles(this.detailBean);
  }

  override onInit(): void {
    this.scope.own(screenshot.listen(this.onScreenshot));
    void this.loadCompanyDetail();
  }

  override onRetry(): void {
    this.toLoading();
    void this.loadCompanyDetail();
  }

  private async loadCompanyDetail(): Promise<void> {
    const { latitude, longitude } = userPosition;
    const isLocated = latitude !== 0 && longitude !== 0;
    await jsonClient.get('hyperf/companies/:companyId/show', {
      params: { companyId: this.companyId },
      options: isLocated ? { headers: { 'x-user-geoip': `${latitude},${longitude}` } } : {},
      bind: this.scope.signal,
      onSuccess: (reply) => this.show(reply),
      onFailed: (status, error) => {
        showFailedToast(status, error);
        this.toError();
      },
    });
  }

  private show(reply: JsonMap): void {
    if (strict.int(reply.code) !== 200 || !isJsonMap(reply.data)) return this.toError();
    this.detailBean = new CompanyDetailBean(reply);
    this.works.open(this.detailBean.tabs);
    this.toContent();
  }

  private readonly onScreenshot = (): void => {
    resourceStatistics.recordShare({ type: 'company', sourceId: this.companyId }, 'screenshot');
    this.share.showPoster();
  };

  onTabTap = async (index: number): Promise<void> => {
    const title = this.moduleTitles[index];
    companyDetailElement(`tab_${title}`);
    this.tabIndex = index;
    await this.scrollToSection(title);
    if (index > 0) this.offerQuotation();
  };

  /** The page has been scrolled to another section. */
  enterSection(index: number): void {
    this.tabIndex = index;
    if (index > 0) this.offerQuotation();
  }

  hideImTip = (): void => {
    this.imTipVisible = false;
  };

  /** Takes the place of the invitation to chat. */
  private offerQuotation(): void {
    if (!this.isQuotationDue) return;
    this.isQuotationDue = false;
    this.hideImTip();
    this.scope.after(2000, () => companyDetailElementExpose('一鍵報價'));
  }

  /** Follows what an entry of the page leads to. */
  open(jump: AppJumpModel, element: string): void {
    companyDetailElement(element);
    appJump(jump);
  }

  onIntroduceCheckMoreTap = (): void => {
    companyDetailElement('核心信息全部');
    void this.navigationPush('InformationPage', { companyID: this.companyId, companyInfo: this.info });
  };

  onServiceGuaranteeTap = (): void => {
    companyDetailElement('服務保障');
    void this.navigationPush('GuaranteePage', { companyID: this.companyId, companyInfo: this.info });
  };

  onWorkCheckMoreTap = (): void => {
    companyDetailElement('設計作品全部');
    void this.navigationPush('WorkListPage', {
      companyID: this.companyId,
      company_work_tabs: this.detailBean.tabs,
    });
  };

  onUnboxCheckMoreTap = (): void => {
    companyDetailElement('業主開箱全部');
    void this.navigationPush('UnboxListPage', { companyID: this.companyId });
  };

  onDynamicCheckMoreTap = (): void => {
    companyDetailElement('施工動態全部');
    void this.navigationPush('DynamicListPage', { companyID: this.companyId });
  };

  onDynamicItemTap = (site: CompanyConstructionModel): void => this.openCase(site, '動態卡片');
  onDynamicCaseItemTap = (site: CompanyConstructionModel): void => this.openCase(site, '施工案場');

  private openCase({ id }: CompanyConstructionModel, element: string): void {
    companyDetailElement(element);
    void this.navigationPush('DynamicDetailPage', {
      companyID: this.companyId,
      constructionCaseId: `${id}`,
    });
  }
}
