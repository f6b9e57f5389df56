import { isJsonMap, strict } from '@atrio/network';
import { screenshot } from '@atrio/plugins';
import { BaseController, RecordLoader } from '@atrio/toolkit';
import { Sections } from '@atrio/widgets';
import { computed, observable, reaction, when } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import type { AppJumpModel } from '../../models/app_jump_model';
import {
  type CompanyConstructionModel,
  CompanyDetailBean,
  type CompanyDetailInfoModel,
} from '../../models/company_details_model';
import { userPosition } from '../../models/user_position';
import { WorkModel } from '../../models/work_model';
import { jsonClient, tellAndThrow } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { imBubble } from '../../ui/im_bubble';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { CompanyContacts } from './company_contacts';
import { barsShownAt, sectionTitles } from './company_details_texts';
import { CompanyShare } from './company_share';
import { CompanyWorks } from './company_works';

const { companyDetailElement, companyDetailElementExpose } = FirebaseEventV2;

/** What is shown of a company that isn't known yet. */
const noCompany = new CompanyDetailBean();

export class CompanyDetailsController extends BaseController<'CompanyDetailsPage'> {
  readonly companyID = this.args.companyID;
  override readonly waitsFor = new RecordLoader(
    (bind) => this.loadCompany(bind),
    ({ tabs }, isFirst) => isFirst && this.works.open(tabs),
  );
  readonly works = new CompanyWorks(this.companyID);
  readonly banner = new AdBannerSlot('company_detail_works_top', { type: 'company', id: this.companyID });
  readonly contacts = new CompanyContacts(this);
  readonly share = new CompanyShare(this);

  readonly sections = new Sections();
  /** How much of the bars over the page can be seen, from 0 to 1. */
  @observable accessor barsShown = 0;
  /** The tabs for the sections can't be used while they are still faint. */
  @observable accessor areTabsClear = false;

  private get detailBean(): CompanyDetailBean {
    return this.waitsFor.record ?? noCompany;
  }

  get info(): CompanyDetailInfoModel {
    return this.detailBean.data;
  }

  /** Those at the top of the page, or of its works where a film stands there. */
  get posterImages(): string[] {
    const { newBackground } = this.info;
    if (newBackground[0]?.type === 'image') return newBackground.map(({ coverImg }) => coverImg.url);
    return this.works.list.items.flatMap((work) => (work instanceof WorkModel ? work.coverImg.url : []));
  }

  @computed get moduleTitles(): string[] {
    return sectionTitles(this.detailBean);
  }

  override onInit(): void {
    this.scope.own(screenshot.listen(this.onScreenshot));
    // Once a day for each company, to whoever looks further than its first section.
    if (!imBubble.containCompanyQuote(this.companyID))
      this.scope.own(when(() => this.sections.index > 0, this.offerQuotation));
    // A moment later, since a frame in which the bars fade has enough to do.
    this.scope.own(
      reaction(
        () => this.barsShown >= 0.8,
        (areClear) => {
          this.areTabsClear = areClear;
        },
        { delay: 1 },
      ),
    );
    void this.banner.load(); // with the company, so that it doesn't push the works down later
  }

  private async loadCompany(bind: AbortSignal): Promise<CompanyDetailBean> {
    const { latitude, longitude } = userPosition;
    const isLocated = latitude !== 0 && longitude !== 0;
    const reply = await jsonClient
      .get('hyperf/companies/:companyId/show', {
        params: { companyId: this.companyID },
        options: isLocated ? { headers: { 'x-user-geoip': `${latitude},${longitude}` } } : {},
        bind,
      })
      .catch(tellAndThrow);
    const isThere = strict.int(reply.code) === 200 && isJsonMap(reply.data);
    if (!isThere) throw new Error(`The company came with the code ${reply.code}`);
    return new CompanyDetailBean(reply);
  }

  private readonly onScreenshot = (): void => {
    shellServices.recordShare({ type: 'company', sourceId: this.companyID }, 'screenshot');
    void this.share.showPoster();
  };

  /** So much of the header has left at the top. */
  onHeaderPass = (progress: number): void => {
    this.barsShown = barsShownAt(progress);
  };

  onTabTap = (index: number): void => {
    companyDetailElement(`tab_${this.moduleTitles[index]}`);
    this.sections.glideTo(index);
  };

  /** Takes the place of the invitation to chat. */
  private readonly offerQuotation = (): void => {
    this.contacts.hideImTip();
    this.scope.after(2000, () => companyDetailElementExpose('一鍵報價'));
  };

  /** Follows what an entry of the page leads to, if it leads anywhere. */
  open(jump: AppJumpModel, element: string): void {
    companyDetailElement(element);
    if (jump.page_type || jump.jump_url) appJump(jump);
  }

  onIntroduceCheckMoreTap = (): void => {
    companyDetailElement('核心信息全部');
    void this.push('InformationPage', { companyInfo: this.info });
  };

  onServiceGuaranteeTap = (): void => {
    companyDetailElement('服務保障');
    void this.push('GuaranteePage', { companyInfo: this.info });
  };

  onWorkCheckMoreTap = (): void => {
    companyDetailElement('設計作品全部');
    void this.push('WorkListPage', {
      companyID: this.companyID,
      company_work_tabs: this.detailBean.tabs,
    });
  };

  onUnboxCheckMoreTap = (): void => {
    companyDetailElement('業主開箱全部');
    void this.push('UnboxListPage', { companyID: this.companyID });
  };

  onDynamicCheckMoreTap = (): void => {
    companyDetailElement('施工動態全部');
    void this.push('DynamicListPage', { companyID: this.companyID });
  };

  onDynamicItemTap = (site: CompanyConstructionModel): void => this.openCase(site, '動態卡片');
  onDynamicCaseItemTap = (site: CompanyConstructionModel): void => this.openCase(site, '施工案場');

  private openCase({ id }: CompanyConstructionModel, element: string): void {
    companyDetailElement(element);
    void this.push('DynamicDetailPage', {
      companyID: this.companyID,
      constructionCaseId: `${id}`,
    });
  }
}
