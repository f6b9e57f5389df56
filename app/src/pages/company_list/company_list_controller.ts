import { BaseController, RecordLoader } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable, reaction } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import { ItemCompanyModel } from '../../models/item_company_model';
import { jsonClient } from '../../network';
import { regionControl } from '../../platform_settings/region_control';
import { showQuotation } from '../../quotation/show_quotation';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { changeDefaultRegion } from '../../widgets/dialogs';
import { CompanyListFilters } from './company_list_filters';
import { MenuData } from './company_menus';

const { companyListElement } = FirebaseEventV2;

export class CompanyListController extends BaseController {
  readonly companies = new RefreshNotifier<ItemCompanyModel>({
    path: 'hyperf/companies',
    item: ItemCompanyModel,
    pageSize: 10,
  });
  readonly filters = new CompanyListFilters(() => {
    this.scrollToTop();
    this.loadListData();
  });
  private readonly menus = new RecordLoader(
    async (bind) => new MenuData(await jsonClient.get('v1/companies/menu', { bind })),
    (menus, isFirst) => {
      if (!isFirst) return; // what was chosen and seen stays so
      this.filters.fill(menus);
      this.constructionUpdateCount = menus.newConstructionProgressCount;
    },
  );
  readonly banner = new AdBannerSlot('company_list_bottom');

  /** How far the list has been scrolled under the app bar, from 0 to 1, where that is opaque. */
  @observable accessor appBarOpacity = 0;
  /** Where the menus open: under their titles, which move with the list. In pixels. */
  @observable accessor menusTop = 0;
  /** News from building sites that the user hasn't seen. */
  @observable accessor constructionUpdateCount = 0;
  /** The page fills it in. */
  scrollToTop = (): void => {};

  override onInit(): void {
    void this.menus.refresh();
    this.loadListData();
    // It can be changed on other tabs as well.
    const regionId = () => regionControl.defaultRegion?.id;
    this.scope.own(reaction(regionId, () => this.loadListData()));
  }

  private loadListData(): void {
    void this.companies.ask(this.filters.params);
  }

  /** Menus that could not be loaded get another chance when they are wanted. */
  onDropDownTap(menusTop: number): void {
    this.menusTop = menusTop;
    void this.menus.retry();
  }

  onRegionSelected = (): void => void changeDefaultRegion();

  onSearchIconTap = (): void => {
    void this.push('SearchPage', { searchIndex: 2, searchFrom: '司列' });
  };

  onMessageIconTap = (): void => {
    void this.push('MessageMainPage');
  };

  onQuotationTap = (): void => {
    companyListElement('快捷入口_算報價');
    void showQuotation({ type: 'before_quoted_price_company_list_top' });
  };

  onPrimeTap = (): void => {
    companyListElement('快捷入口_精選設計');
    void this.push('PrimeCompanyPage');
  };

  onConstructionTap = async (): Promise<void> => {
    companyListElement('快捷入口_施工動態');
    const hasSeenNews = await this.push('AllConstructionListPage');
    if (hasSeenNews === true) this.constructionUpdateCount = 0;
  };

  onItemTap = (company: ItemCompanyModel): void => {
    shellServices.saveEventV1(regionControl.stamp(company.click));
    appJump(company.appJumpModel);
  };

  listExposure = (company: ItemCompanyModel): void =>
    shellServices.saveEventV1(regionControl.stamp(company.exposure));
}
