import type { JsonMap } from '@atrio/network';
import { BaseController, type RecordLoader } from '@atrio/toolkit';
import type { RefreshNotifier } from '@atrio/widgets';
import { observable, observableRef, reaction } from 'mobx';
import { jumpCompanyDetailPage } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import type { ItemCompanyModel } from '../../models/item_company_model';
import { regionControl } from '../../platform_settings/region_control';
import type { Region } from '../../user/current_region';
import { pickRegion } from '../../widgets/dialogs';

/** What the featured companies and the rankings have in common: the best companies of one region. */
export abstract class TopCompaniesController extends BaseController<
  'PrimeCompanyPage' | 'RankingCompanyPage'
> {
  abstract readonly companies: RefreshNotifier<ItemCompanyModel>;
  /** What the list can be narrowed by. */
  protected abstract readonly config: Pick<RecordLoader<unknown>, 'refresh'>;

  /** How much of the header has been scrolled under the app bar, from 0 to 1. */
  @observable accessor headerPassed = 0;
  /** Counts for this page alone. */
  @observableRef accessor pickedRegion: Region | undefined;
  /** Address of the list on the web; empty until it has been loaded. */
  shareUrl = '';
  /** The page fills it in. */
  scrollToTop = (): void => {};

  /** The one that the list is about. */
  private get region(): Region | undefined {
    return this.pickedRegion ?? regionControl.defaultRegion;
  }

  get regionName(): string {
    return this.region?.name ?? '';
  }

  override onInit(): void {
    void this.firstLoad();
    // The app's own region may be known only now.
    const ownRegion = () => regionControl.defaultRegion?.id;
    this.scope.own(reaction(ownRegion, () => this.pickedRegion || this.loadListData()));
  }

  /** The list comes after its configuration, also when that could not be had. */
  private async firstLoad(): Promise<void> {
    await this.config.refresh();
    this.loadListData();
  }

  /** What else the list is asked for with. */
  protected abstract get filterParams(): JsonMap;
  protected abstract clearFilter(): void;
  protected abstract countElement(element: string): void;

  protected loadListData(): void {
    // Before any region is known it is the first one's.
    void this.companies.ask({ filter_region_id: this.region?.id ?? 1, ...this.filterParams });
  }

  onRegionSelected = async (): Promise<void> => {
    const region = await pickRegion(this.pickedRegion);
    if (!region) return;
    this.countElement(`地區_${region.name}`);
    this.pickedRegion = region;
    this.clearFilter();
    this.loadListData();
  };

  onItemTap(company: ItemCompanyModel): void {
    shellServices.saveEventV1(regionControl.stamp(company.click, this.pickedRegion));
    jumpCompanyDetailPage(`${company.id}`);
  }

  listExposure = (company: ItemCompanyModel): void =>
    shellServices.saveEventV1(regionControl.stamp(company.exposure, this.pickedRegion));
}
