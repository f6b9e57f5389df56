/*
 * Looks up where the user is, matches that place to one of the configured regions and offers to
 * make it the default. Both the search and the question go through `whenPageIsFree`, and the flow
 * ends quietly when there is no region to offer. Failures while locating are logged and become
 * undefined, so the caller sees them the same way as a place without a region.
 */
import { logD } from '@atrio/log_wrapper';
import { reverseGeocode } from '@atrio/plugins';
import { type PageScope, u } from '@atrio/toolkit';
import { ask } from '@atrio/widgets';
import { geocoderSettings, locationManager } from '../../actions/location_manager';
import { ItemRegionModel } from '../../models/item_region_model';
import { userPosition } from '../../models/user_position';
import { regionControl } from '../../platform_settings/region_control';
import { type OptionData, serverConfigManager } from '../../platform_settings/server_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { whenPageIsFree } from '../../ui/free_screen';
import { changeDefaultRegion } from '../../widgets/dialogs';

/**
 * Finds out once in which region the user is, and offers to change to it. Its questions would make no sense over
 * another page, such as the one that a link has opened.
 */
export async function locateUserLocation(home: PageScope): Promise<void> {
  const located = await whenPageIsFree(home, findRegion);
  // Regions are compared by name, not by id: someone whose default is already the located region
  // gets no question.
  if (!located || located.value === regionControl.defaultRegion?.name) return;

  const isAccepted = await whenPageIsFree(home, () =>
    ask({
      title: `檢測到您位置在${located.value}`,
      content: '我們將基於定位為提供同城資訊',
      yes: '確認',
      no: '選擇其他地區',
      insetPadding: `24px ${u(100)}`,
    }),
  );
  // Only an explicit false opens the list of regions. Any other falsy answer, such as undefined,
  // leaves the default as it is.
  if (isAccepted) {
    regionControl.defaultRegion = new ItemRegionModel({ id: located.id, name: located.value });
    FirebaseEventV2.homeElement(`縣市_${located.value}`);
  } else if (isAccepted === false) await changeDefaultRegion();
}

async function findRegion(): Promise<OptionData | undefined> {
  try {
    if (!(await locationManager.getCurrentPosition())) return undefined;
    // The call above only reports whether it worked; the coordinates are read from the shared
    // `userPosition`, so it has to finish first.
    const { longitude, latitude } = userPosition;
    if (!isInTaiwan(longitude, latitude)) return void logD('定位地址超出台湾');
    const position = { longitude, latitude };
    const [address] = await reverseGeocode(position, geocoderSettings, 'administrative_area_level_3');
    if (!address) return void logD('定位地址为空');
    // Without a loaded configuration the list is empty and no region is found, which ends the flow
    // without a question.
    return regionOfAddress(address, (await serverConfigManager.loadData())?.region ?? []);
  } catch (error) {
    return void logD(`定位失败：${error}`);
  }
}

/**
 * A coarse box with its edges included: 121.5, 25.0 is inside, while 118.4, 24.4 fails on the
 * longitude. Swapped arguments would fail every time.
 */
const isInTaiwan = (longitude: number, latitude: number) =>
  longitude >= 119 && longitude <= 122 && latitude >= 21 && latitude <= 26;

/** The first region that the address names. */
const regionOfAddress = (address: string, regions: OptionData[]) =>
  regions.find(({ id, value }) => id && value && address.includes(value));
