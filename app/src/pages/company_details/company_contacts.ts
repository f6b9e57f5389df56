/*
 * Turns taps on a company's page into a chat, a request, a call, a quotation, a link or a map.
 * Getters read from the company's info what is offered, and handlers first report the tap and then
 * open the target. Requests and quotations go through one private method each, told apart by a
 * subType.
 */
import { ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { addLineFriend } from '../../actions/add_line_friend';
import { toConsultPage, toIMPage } from '../../actions/consult_manager';
import { openLink } from '../../actions/open_link';
import { shellServices } from '../../actions/shell_services';
import { WebViewEntrance } from '../../actions/web_view_entrance';
import type { AddressModel, CompanyDetailInfoModel } from '../../models/company_details_model';
import { ESEventModel } from '../../models/es_event_model';
import { showQuotation } from '../../quotation/show_quotation';
import { EnvConfig } from '../../settings/env_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { imBubble } from '../../ui/im_bubble';
import { sendAdEvent } from './company_ad_event';
import { showAddresses, showPhoneNumber } from './company_sheets';

/**
 * Goes to the chat as a number and into the behaviour event as the string '301'.
 */
const companyPage = 301;
const { companyDetailEffect, companyDetailElement } = FirebaseEventV2;

/** All ways to get in touch with the company, and to its door. */
export class CompanyContacts {
  /** An invitation to chat, shown for a company once a day. */
  @observable accessor imTipVisible: boolean;

  /**
   * The company is kept by reference and its info read at each use, so the getters and handlers
   * see data that is loaded later. Only companyID has to be right already, for the tip.
   */
  constructor(private readonly company: { companyID: string; info: CompanyDetailInfoModel }) {
    this.imTipVisible = !imBubble.containCompany(company.companyID);
  }

  /** What the company offers. */
  get canChat(): boolean {
    return this.company.info.hasIm === 1;
  }
  get canConsult(): boolean {
    return this.company.info.isOpenMessage === 1;
  }
  /**
   * An open phone without a number does not count: isOpenPhone 1 with an empty contact gives
   * false, and no call button is drawn.
   */
  get canCall(): boolean {
    const { isOpenPhone, number } = this.company.info;
    return isOpenPhone === 1 && number.contact !== '';
  }

  /**
   * Hides the tip for this instance only; imBubble is not told here.
   */
  hideImTip = (): void => {
    this.imTipVisible = false;
  };

  onBottomBarIMTap = (): void => {
    this.count('在線諮詢', 'im');
    const { companyID, info } = this.company;
    void toIMPage(companyID, companyPage, info.userId);
  };

  /**
   * The plain request has no subType, unlike the two below that name their occasion.
   */
  onBottomBarConsultTap = (): void => {
    this.count('請聯絡我', 'message');
    this.consult();
  };

  onBottomBarPhoneCallTap = (): void => {
    this.count('電話', 'tel');
    sendAdEvent('DIAL');
    showPhoneNumber(this.company.info);
  };

  /** A home owner asks how the company builds. */
  onCommentConsultTap = (): void => {
    companyDetailElement('諮詢施工標準');
    this.consult('consult_construction');
  };

  onFindDesignerTap = (): void => {
    companyDetailEffect('找我設計');
    this.consult('find_design');
  };

  onFloatQuotationTap = (): void => {
    companyDetailElement('算我家報價_懸浮');
    this.quote('one_button_quoted_price');
  };

  onWorksQuotation = (): void => {
    companyDetailEffect('算同款報價');
    this.quote('same_style_quoted_price');
  };

  onOfficialIconTap = (): void => {
    companyDetailEffect('查看官網');
    WebViewEntrance.jump(this.company.info.website);
  };

  onLineIconTap = (): void => {
    companyDetailEffect('添加Line');
    sendAdEvent('CONTACT_LINE');
    const { line, lineMe } = this.company.info;
    void addLineFriend(line, { link: lineMe });
  };

  onFBIconTap = (): void => {
    companyDetailEffect('fb社群');
    sendAdEvent('CONTACT_FB');
    // openLink is told to show no tip of its own, because a failure is announced here; otherwise
    // there could be two messages.
    if (!openLink(this.company.info.facebook, { showTip: false })) ToastManager.show('打開錯誤');
  };

  onCompanyAddressTap = (): void => {
    companyDetailElement('地圖導航');
    // openMap is declared further down, which does no harm: it is read on a tap, when all fields
    // are set. As an arrow function it keeps its this inside the sheet.
    showAddresses({ info: this.company.info, onMapTap: this.openMap });
  };

  /**
   * URLSearchParams escapes the values, so a comma or & in an address cannot break the query:
   * latlng 25.03,121.56 becomes 25.03%2C121.56. The name joins address and company with a comma.
   */
  private readonly openMap = ({ latlng, fullAddress }: AddressModel): void => {
    const place = new URLSearchParams({ latlng, name: `${fullAddress},${this.company.info.name}` });
    WebViewEntrance.jump(`${EnvConfig.mHost}google-map?header=true&${place}`);
  };

  /**
   * canConsult is passed along because the handlers do not check it themselves: a request from a
   * comment or for a designer gets here even if the company takes no messages.
   */
  private consult(subType?: string): void {
    toConsultPage(this.company.companyID, 'company', { subType, isOpenMessage: this.canConsult });
  }

  private quote(subType: string): void {
    void showQuotation({
      type: 'before_quoted_price_company_detail',
      subType,
      sourceType: 'company',
      sourceId: this.company.companyID,
    });
  }

  /**
   * Reports a tap on the bottom bar twice: the effect as a company detail event, and a click to
   * the shell. A call gives 電話 to the first and the category tel to the second, with the company
   * as page_id.
   */
  private count(effect: string, event_category: string): void {
    companyDetailEffect(effect);
    const event = { event_action: 'click', event_name: 'company_detail', event_category };
    shellServices.saveBehavior(
      new ESEventModel({ ...event, page_type: `${companyPage}`, page_id: this.company.companyID }),
    );
  }
}
