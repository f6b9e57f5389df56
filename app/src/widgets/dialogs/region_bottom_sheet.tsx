import { showSheet } from '@atrio/widgets';
import type { ItemRegionModel } from '../../models/item_region_model';
import { send } from '../../network';
import { regionControl } from '../../platform_settings/region_control';
import type { Region } from '../../user/current_region';
import css from './region_bottom_sheet.module.css';

/**
 * Lets the user pick a region for one page; the app's own region stays, and counts as chosen from then on. Nothing
 * when the sheet was closed.
 */
export async function pickRegion(selected?: Region): Promise<ItemRegionModel | undefined> {
  if (!regionControl.regionGroups.length) {
    await send((bind) => regionControl.load(bind), { mayStop: true });
    if (!regionControl.regionGroups.length) return undefined;
  }
  const sheet = showSheet<ItemRegionModel>(
    <RegionBottomSheet
      regions={regionControl.regionGroups}
      selectedRegion={selected ?? regionControl.defaultRegion}
      onSelect={(region) => sheet.close(region)}
    />,
    { height: 0.7, radius: 16 },
  );
  const region = await sheet.closed;
  if (region) regionControl.hasChosenRegion = true;
  return region;
}

/** Lets the user pick the region that the whole app is about, and keeps it for the next start. */
export async function changeDefaultRegion(): Promise<ItemRegionModel | undefined> {
  const region = await pickRegion();
  if (region) regionControl.defaultRegion = region;
  return region;
}

type RegionBottomSheetProps = {
  /** Groups; each one's children can be picked. */
  regions: ItemRegionModel[];
  selectedRegion?: Region;
  onSelect: (region: ItemRegionModel) => void;
};

const RegionBottomSheet = ({ regions, selectedRegion, onSelect }: RegionBottomSheetProps) => (
  <div className={css.list}>
    {regions.map((group) => (
      <section key={group.id}>
        <h2 className="fs16 fw6 ink">{group.name}</h2>
        <div className={css.regions}>
          {group.children.map((region) => (
            <button
              key={region.id}
              type="button"
              className={region.is_hot ? css.hot : css.plain}
              aria-pressed={region.id === selectedRegion?.id}
              onClick={() => onSelect(region)}
            >
              {region.name}
            </button>
          ))}
        </div>
      </section>
    ))}
  </div>
);
