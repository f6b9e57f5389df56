/*
 * Drives the page of company rankings, showing one entry of rankings at a time and narrowing it by
 * a style where the entry has them. rankingType picks the entry, which supplies the path of the
 * list, the counter for taps and the source noted for visits. Handlers change this state first and
 * load afterwards, because filterParams is read at the moment of asking. A reply brings the update
 * time, the address to share and the styles to offer.
 */
import { from, int, ints, type JsonMap, loose, Model, many, text } from '@atrio/network';
import { RecordLoader } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { computed, observable, observableRef } from 'mobx';
import { ItemCompanyModel } from '../../models/item_company_model';
import { jsonClient } from '../../network';
import { statisticsVisit } from '../../statistics/statistics_visit';
import { rankings } from './rankings';
import { TopCompaniesController } from './top_companies_controller';

class StyleItem extends Model({ id: int, name: text }, loose) {}
/**
 * The tab for all styles. It is one shared object because tabStyleIndex finds the selected style
 * by identity.
 */
const everyStyle = new StyleItem({ id: 0, name: '全部' });
class RankingConfig extends Model({ styles: from('data.styles', many(StyleItem)) }, loose) {}
class RankingMeta extends Model(
  {
    updateTime: from('meta.extra.update_time', text),
    shareUrl: from('meta.extra.share_url', text),
    styleIds: from('meta.extra.style', ints),
  },
  loose,
) {}

export class RankingCompanyController extends TopCompaniesController {
  override readonly companies = new RefreshNotifier<ItemCompanyModel>({
    path: 'hyperf/:list/list',
    item: ItemCompanyModel,
    // Replies are all treated as a new list; the page sets hasMore to false, so no further pages
    // are expected.
    didLoad: (reply) => this.didLoad(reply),
  });

  /** Which ranking is shown. */
  @observable accessor rankingType = this.args.companyRankingType ?? 0;
  @observable accessor updateTime = '';
  protected override readonly config = new RecordLoader(
    async (bind) => new RankingConfig(await jsonClient.get('hyperf/style_company_list/configs', { bind })),
  );
  /** Those that the region's companies build in. */
  @observableRef private accessor listedStyleIds: readonly number[] = [];
  @observableRef private accessor selectedStyle: StyleItem | undefined;

  /**
   * An index without an entry falls back to the first ranking: 7 would show the one at 0.
   */
  get ranking() {
    return rankings[this.rankingType] ?? rankings[0];
  }

  /** The chosen one stays, whatever the platform lists. */
  @computed private get tabStyleList(): readonly StyleItem[] {
    // Until the configuration is there, no tab is offered at all, not even the one for all styles.
    const { styles } = this.config.record ?? {};
    if (!styles) return [];
    const isListed = (style: StyleItem) =>
      this.listedStyleIds.includes(style.id) || style === this.selectedStyle;
    return [everyStyle, ...styles.filter(isListed)];
  }

  /** Only one of the rankings can be narrowed. */
  get tabStyleTitle(): string[] {
    return this.ranking.hasStyles ? this.tabStyleList.map(({ name }) => name) : [];
  }

  get tabStyleIndex(): number {
    return this.selectedStyle ? this.tabStyleList.indexOf(this.selectedStyle) : 0;
  }

  protected override get filterParams(): JsonMap {
    const { selectedStyle, ranking } = this;
    // The list name fills :list in the path, as in hyperf/hot_company_list/list. Without a
    // selected style filter_style is left out; with everyStyle it is sent as 0.
    return { list: ranking.list, ...(selectedStyle && { filter_style: selectedStyle.id }) };
  }

  protected override clearFilter(): void {
    this.selectedStyle = undefined;
  }

  protected override countElement(element: string): void {
    this.ranking.countElement(element);
  }

  private didLoad(reply: JsonMap): void {
    const { updateTime, shareUrl, styleIds } = new RankingMeta(reply);
    this.updateTime = updateTime;
    this.shareUrl = shareUrl;
    // While a real style is chosen, an empty reply leaves the former tabs to switch to. Id 0
    // counts as no choice here.
    if (styleIds.length || !this.selectedStyle?.id) this.listedStyleIds = styleIds;
    this.scrollToTop();
  }

  onTabBarChanged = (index: number): void => {
    if (index === this.rankingType) return;
    // filterParams would send the old style with any ranking, also with one that has no styles.
    this.clearFilter();
    this.rankingType = index;
    this.loadListData();
  };

  onTabBarStyleChanged = (index: number): void => {
    this.selectedStyle = this.tabStyleList[index];
    this.loadListData();
  };

  override onItemTap(company: ItemCompanyModel): void {
    statisticsVisit.companyVisit(`${company.id}`, { source: this.ranking.visitSource });
    super.onItemTap(company);
  }
}
