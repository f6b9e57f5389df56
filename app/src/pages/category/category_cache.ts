// What the category tab has loaded in this run of the app, for when it is built again; and the labels that the
// user has opened.
import { SpManager } from '@atrio/cache';
import { TableCategoryBanner, TableCategoryHistory, TableCategoryMenu } from '../../cache/tables';
import { BannerBean } from '../../models/banner_bean';
import { CategoryMenu } from './category_menu';

/** Of a table row, in the platform's words. */
const record = ({ id, name, highlight }: Pick<TableCategoryMenu, 'id' | 'name' | 'highlight'>) => ({
  id,
  name,
  is_highlight: highlight,
});

export async function cachedMenus(): Promise<CategoryMenu[]> {
  if (!SpManager.getBool('CategoryMenuCache')) return [];
  const rows = await TableCategoryMenu.all();
  return rows
    .filter(({ parent_id }) => parent_id === 0)
    .map((group) => {
      const labels = rows.filter(({ parent_id }) => parent_id === group.id);
      return new CategoryMenu({ ...record(group), children_labels: { data: labels.map(record) } });
    });
}

export function cacheMenus(menus: readonly CategoryMenu[]): void {
  const row = ({ id, name, isHighlight }: CategoryMenu, parent_id: number | null) =>
    new TableCategoryMenu({ parent_id, id: id || null, name, highlight: isHighlight });
  refill(
    TableCategoryMenu,
    menus.flatMap((group) => [
      row(group, 0),
      ...group.childrenLabels.map((label) => row(label, group.id || null)),
    ]),
  );
  SpManager.setBool('CategoryMenuCache', true);
}

export async function cachedBanners(): Promise<BannerBean[]> {
  if (!SpManager.getBool('CategoryBannerCache')) return [];
  return (await TableCategoryBanner.all()).map(
    ({ image, page_type, page_id, jump_url, ...banner }) =>
      new BannerBean({ ...banner, img_url: image, open_app_params: { page_type, page_id, jump_url } }),
  );
}

export function cacheBanners(banners: readonly BannerBean[]): void {
  refill(
    TableCategoryBanner,
    banners.map(({ id, title, imgUrl, appJumpModel: { page_type, page_id, jump_url } }) => {
      return new TableCategoryBanner({ id, title, image: imgUrl, page_type, page_id, jump_url });
    }),
  );
  SpManager.setBool('CategoryBannerCache', true);
}

type Table<Row> = { create(): unknown; clear(): unknown; saveBatch(rows: readonly Row[]): unknown };

/** The tables keep the order of these calls. */
function refill<Row>(table: Table<Row>, rows: readonly Row[]): void {
  table.create();
  table.clear();
  table.saveBatch(rows);
}

const mostRecent = 6;

/** The labels opened last, the latest first. Asked for at once, so that it doesn't wait for what is cached. */
export async function recentLabels(): Promise<CategoryMenu[]> {
  void TableCategoryHistory.create();
  const rows = (await TableCategoryHistory.all()).reverse().slice(0, mostRecent);
  return rows.map((row) => new CategoryMenu(record(row)));
}

export function rememberLabel({ id, name, isHighlight }: CategoryMenu): void {
  void TableCategoryHistory.delete({ id });
  void new TableCategoryHistory({ id, name, highlight: isHighlight }).save();
}

/** For a label opened from another one: its place among the recent ones stays, if it has any. */
export const renewLabel = ({ id, name, isHighlight }: CategoryMenu): void =>
  void new TableCategoryHistory({ id, name, highlight: isHighlight }).update();
