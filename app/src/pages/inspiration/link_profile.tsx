/*
 * Links a board to one of the user's homes by way of a sheet, whose closing value steers what
 * follows. `true` means linked, a `DecorationItem` starts another round with that profile picked,
 * and anything else counts as not linked.
 */
import { routeManager, ToastManager } from '@atrio/toolkit';
import { showSheet } from '@atrio/widgets';
import { DecorationItem, decorationDataManager } from '../../models/decoration_data';
import type { InspirationSetItem } from '../../models/inspiration_set_item';
import { jsonClient, send } from '../../network';
import { InspirationLinkDecorationDialog } from './board_profile';

/** Lets the user say which home a board is for, beginning with `picked`; true once the platform knows. */
export async function linkProfile(board: InspirationSetItem, picked?: DecorationItem): Promise<boolean> {
  const profiles = await send(() => decorationDataManager.refresh());
  if (!profiles?.length) {
    // Without any answer `profiles` is undefined and no hint is given; only an empty list asks the
    // user to create a profile.
    if (profiles) ToastManager.show('請先創建裝修檔案');
    return false;
  }
  const edit = async (decorationItem: DecorationItem) => {
    await routeManager.pushPage('DecorationPage', { labelSet: true, decorationItem });
    sheet.close(decorationItem);
  };
  const link = async (profile: DecorationItem) => {
    if (await bindProfile(board, profile)) sheet.close(true);
  };
  const sheet = showSheet<DecorationItem | true>(
    <InspirationLinkDecorationDialog picked={picked} profiles={profiles} onEdit={edit} onLink={link} />,
  );
  const result = await sheet.closed;
  // The next round fetches the profiles again, so the edited one shows its new values. The first
  // caller's promise settles only when the last round ends.
  return result instanceof DecorationItem ? linkProfile(board, result) : result === true;
}

async function bindProfile(board: InspirationSetItem, { id }: DecorationItem): Promise<boolean> {
  const call = { params: { albumId: board.id, profile_id: `${id}` }, options: { isRepeatable: true } };
  const bind = () => jsonClient.post('v1/new_albums/:albumId/bind_profile', call);
  const reply = await send(bind, { failed: '關聯失敗' });
  if (reply) ToastManager.show('關聯成功');
  return Boolean(reply);
}
