/*
 * Turns taps on the page's contact controls into a chat, a consult page, a quotation, a sheet or a
 * link, after logging the tap. The company's id and info are read from the controller at the
 * moment of the tap, so nothing here holds a copy of the record that a reload could leave stale.
 * The bottom-bar handlers log through count, which reports to two places; the other tap handlers
 * send a Firebase event themselves. Entry points that end in the same action share consult or
 * quote and are told apart by their subType.
 */
import { ToastManager } from '@atrio/toolkit';
import { showSheet } from '@atrio/widgets';
import { addLineFriend } from '../../actions/add_line_friend';
import { toConsultPage, toIMPage } from '../../actions/consult_manager';
import { openLink } from '../../actions/open_link';
import { shellServices } from '../../actions/shell_services';
import { WebViewEntrance } from '../../actions/web_view_entrance';
import type { AddressModel } from '../../models/company_details_model';
import { ESEventModel } from '../../models/es_event_model';
import { showQuotation } from '../../popup/show_quotation';
import { EnvConfig } from '../../settings/env_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { PhoneCallDialog } from '../../widgets/dialogs';
import { AddressDialog } from './address_dialog';
import type { CompanyDetailsController } from './company_details_controller';
import { sendAdEvent } from './company_share';

/**
 * Goes to the chat as a number and to the behaviour log as the text '301', so both report the same
 * page.
 */
const companyPage = 301;
const { companyDetailEffect, companyDetailElement } = FirebaseEventV2;

/** All ways to get in touch with the company, and to its door. */
export class CompanyContacts {
  constructor(private readonly company: CompanyDetailsController) {}

  /**
   * An arrow property, like the other handlers, so it keeps its `this` when a view passes it on
   * bare as a callback.
   */
  onBottomBarIMTap = (): void => {
    this.count('在線諮詢', 'im');
    const { companyId, info } = this.company;
    void toIMPage(companyId, companyPage, info.userId);
  };

  onBottomBarConsultTap = (): void => {
    this.count('請聯絡我', 'message');
    this.consult();
  };

  onBottomBarPhoneCallTap = (): void => {
    this.count('電話', 'tel');
    sendAdEvent('DIAL');
    const { number, isOpenPhone } = this.company.info;
    // The dialog takes a list, so the single number is wrapped in one. The flag is a number in the
    // record: 1 becomes true and anything else false.
    showSheet(<PhoneCallDialog numbers={[number]} isOpenPhone={isOpenPhone === 1} />);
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
    void addLineFriend(line, lineMe);
  };

  onFBIconTap = (): void => {
    companyDetailEffect('fb社群');
    sendAdEvent('CONTACT_FB');
    // With showTip off, a falsy result from openLink is answered by this toast.
    if (!openLink(this.company.info.facebook, { showTip: false })) ToastManager.show('打開錯誤');
  };

  onCompanyAddressTap = (): void => {
    companyDetailElement('地圖導航');
    showSheet(<AddressDialog info={this.company.info} onMapTap={this.openMap} />, {
      height: 0.8,
      radius: 20,
    });
  };

  private readonly openMap = ({ latlng, fullAddress }: AddressModel): void => {
    // URLSearchParams escapes the values, so an `&` or a comma in an address can't break the
    // query: 25.03,121.56 is sent as 25.03%2C121.56.
    const place = new URLSearchParams({ latlng, name: `${fullAddress},${this.company.info.name}` });
    WebViewEntrance.jump(`${EnvConfig.mHost}google-map?header=true&${place}`);
  };

  private consult(subType?: string): void {
    const { companyId, info } = this.company;
    // The bottom bar passes no subType, so it arrives here as undefined.
    toConsultPage(companyId, 'company', { subType, isOpenMessage: info.isOpenMessage === 1 });
  }

  private quote(subType: string): void {
    void showQuotation({
      type: 'before_quoted_price_company_detail',
      subType,
      sourceType: 'company',
      sourceId: this.company.companyId,
    });
  }

  private count(effect: string, event_category: string): void {
    companyDetailEffect(effect);
    // The two labels go to different logs: effect to Firebase, event_category to the behaviour
    // log.
    const event = { event_action: 'click', event_name: 'company_detail', event_category };
    shellServices.saveBehavior(
      new ESEventModel({ ...event, page_type: `${companyPage}`, page_id: this.company.companyId }),
    );
  }
}
