import { from, int, type JsonMap, loose, Model, text, texts, toList, toMap } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { observableRef } from 'mobx';
import { jsonClient, optionV2, sendOnce } from '../network';
import { onSignOut } from '../user/session';

const path = 'api/newUserProfiles';

/** Times of day at which a call can be welcome; they are known by their places, from 1. */
export const callSlots = ['上午9:00-12:00', '中午12:00-14:00', '下午14:00-18:00', '晚上18:00-21:00'];

/** One home that somebody wants decorated. */
export class DecorationItem extends Model(
  {
    id: int,
    kindCn: from('kind_cn', text),
    roomCn: from('room_cn', text),
    hallCn: from('hall_cn', text),
    bathCn: from('bath_cn', text),
    /** In 坪. */
    size: int,
    /** In 萬. */
    budgetValue: from('budget_value', int),
    styleCn: from('style_cn', text),
    regionCn: from('region_cn', text),
    spaceCn: from('space_cn', text),
    /** The person's own number; companies are given `phoneForward`. */
    contact: text,
    detail: text,
    nickname: text,
    /** "yyyy-MM" */
    planTime: from('plan_time', text),
    planTimeCn: from('plan_time_cn', text),
    /** Numbers of the times of day at which a call is welcome, joined by ",". */
    callTime: from('call_time', text),
    callTimeCn: from('call_time_cn', texts),
    phoneForward: from('number.contact', text),
  },
  loose,
) {}

/** The decoration profiles of the user, or of a visitor on this device, shared by all screens. */
class DecorationDataManager {
  /** Nothing as long as nobody knows whether there are any. */
  @observableRef accessor known: readonly DecorationItem[] | undefined;
  /** The newest load, whose answer is the one that counts. */
  private loading?: Promise<readonly DecorationItem[] | undefined>;

  constructor() {
    onSignOut(() => this.forget());
  }

  /** They are to be loaded anew: somebody else is using the app. */
  forget(): void {
    this.loading = this.known = undefined;
  }

  get items(): readonly DecorationItem[] {
    return this.known ?? [];
  }

  /** The profiles, loaded when there are none yet. Nothing, which is told, when they can't be had. */
  async getData(): Promise<readonly DecorationItem[] | undefined> {
    return this.items.length ? this.items : (this.loading ?? this.refresh());
  }

  /** For whoever changes a profile: another device may have done so since the list was loaded. */
  async newest(profile: DecorationItem): Promise<DecorationItem> {
    const items = await this.refresh();
    return items?.find(({ id }) => id === profile.id) ?? profile;
  }

  /** Loads the profiles anew; after a failure, which is told, the old ones stay. */
  refresh(): Promise<readonly DecorationItem[] | undefined> {
    const loading: Promise<readonly DecorationItem[] | undefined> = loadDecorationList().then((items) => {
      // Overtaken by a newer load, or by a sign-out: these may be somebody else's.
      if (this.loading !== loading) return this.loading ?? this.known;
      this.loading = undefined;
      if (!items) ToastManager.show('獲取裝修檔案失敗');
      // That there were none says nothing about now.
      this.known = items ?? (this.items.length ? this.items : undefined);
      return this.known;
    });
    this.loading = loading;
    return loading;
  }
}

const loadDecorationList = (): Promise<DecorationItem[] | undefined> =>
  jsonClient.get(path, { options: optionV2 }).then(
    ({ data }) => toList(data).map((json) => new DecorationItem(json)),
    () => undefined,
  );

/** Adds a profile, or changes the one of this id. */
export function saveDecoration(params: JsonMap, id?: number): Promise<JsonMap> {
  const call = { params, options: optionV2 };
  if (id) return jsonClient.put(`${path}/${id}`, call);
  const post = () => jsonClient.post(path, call);
  return sendOnce([path, params], post, () => findNew(params));
}

/** Looks for a profile that nobody has seen yet. */
async function findNew({ size, budget_value }: JsonMap): Promise<JsonMap | undefined> {
  const known = decorationDataManager.items.map(({ id }) => id);
  const { data } = await jsonClient.get(path, { options: optionV2 });
  return toList(data)
    .map(toMap)
    .find((json) => {
      const item = new DecorationItem(json);
      const isSame = item.size === Number(size) && item.budgetValue === Number(budget_value);
      return isSame && !known.includes(item.id);
    });
}

export const decorationDataManager = new DecorationDataManager();
