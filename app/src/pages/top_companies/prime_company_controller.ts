/*
 * Drives the page of featured companies, which loads a list in pages, offers labels as tabs and
 * narrows the list to the chosen one. The tabs are the configured labels cut down to those that
 * the latest list reply names, so they need both requests; the base class asks for the
 * configuration first. A tap sets the label, and the base class's loadListData reads it back
 * through filterParams when it asks for the list anew.
 */
import { from, type JsonMap, loose, Model, many, text, texts } from '@atrio/network';
import { RecordLoader } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { computed, observableRef } from 'mobx';
import { ItemCompanyModel } from '../../models/item_company_model';
import { jsonClient } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { TopCompaniesController } from './top_companies_controller';

class LabelItem extends Model({ label: text, value: text }, loose) {}
class PrimeCompanyConfig extends Model({ labels: from('data.labels', many(LabelItem)) }, loose) {}
class PrimeCompanyMeta extends Model(
  { shareUrl: from('meta.extra.share_url', text), labels: from('meta.extra.labels', texts) },
  loose,
) {}

export class PrimeCompanyController extends TopCompaniesController {
  override readonly companies = new RefreshNotifier<ItemCompanyModel>({
    path: 'hyperf/selected_company_list/list',
    item: ItemCompanyModel,
    // A further page must not pass through didLoad, which would throw the reader back to the top.
    didLoad: (reply, isLoadMore) => isLoadMore || this.didLoad(reply),
  });

  protected override readonly config = new RecordLoader(
    async (bind) =>
      new PrimeCompanyConfig(await jsonClient.get('hyperf/selected_company_list/configs', { bind })),
  );
  /** Those that the region's companies have. */
  @observableRef private accessor listedLabels: readonly string[] = [];
  /** Narrows the list. */
  @observableRef private accessor currentLabel: LabelItem | undefined;

  /** The chosen one stays, whatever the platform lists. */
  @computed private get tabLabelList(): readonly LabelItem[] {
    const { labels = [] } = this.config.record ?? {};
    return labels.filter((item) => this.listedLabels.includes(item.label) || item === this.currentLabel);
  }

  get tabTitle(): string[] {
    return this.tabLabelList.map(({ value }) => value);
  }

  /** -1 while no label is chosen. */
  get tabIndex(): number {
    return this.currentLabel ? this.tabLabelList.indexOf(this.currentLabel) : -1;
  }

  protected override get filterParams(): JsonMap {
    return this.currentLabel ? { filter_label: this.currentLabel.label } : {};
  }

  protected override clearFilter(): void {
    this.currentLabel = undefined;
  }

  protected override countElement(element: string): void {
    FirebaseEventV2.primeCompanyElement(element);
  }

  private didLoad(reply: JsonMap): void {
    const { shareUrl, labels } = new PrimeCompanyMeta(reply);
    this.shareUrl = shareUrl;
    // An empty set of labels counts only while none is chosen; otherwise the former tabs stay, so
    // that the user can still switch to another.
    if (labels.length || !this.currentLabel) this.listedLabels = labels;
    this.scrollToTop();
  }

  /** The chosen one, tapped again, is given up. */
  onTabBarChanged = (index: number): void => {
    // Looked up before currentLabel changes, because the change can drop a tab from the list and
    // shift the indexes.
    const label = this.tabLabelList[index];
    this.countElement(`篩選_${label.label}`);
    this.currentLabel = label === this.currentLabel ? undefined : label;
    this.loadListData();
  };
}
