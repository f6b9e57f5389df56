import { routeManager, ToastManager } from '@atrio/toolkit';
import { showBottomDialog } from '@atrio/widgets';
import { type DecorationItem, decorationDataManager } from '../../models/decoration_data';
import type { InspirationSetItem } from '../../models/inspiration_set_item';
import { jsonClient, send } from '../../network';
import { InspirationLinkDecorationDialog } from './board_profile';

/** Lets the user say which home a board is for; true once the platform knows. `current` is what it has now. */
export async function linkProfile(board: InspirationSetItem, current?: DecorationItem): Promise<boolean> {
  const profiles = await send(() => decorationDataManager.refresh());
  if (!profiles?.length) {
    if (!decorationDataManager.hasFailed) ToastManager.show('請先創建裝修檔案');
    return false;
  }
  const edit = async (decorationItem: DecorationItem) => {
    await routeManager.pushPage('DecorationPage', { labelSet: true, decorationItem });
    sheet.close('edited');
  };
  const link = async (profile: DecorationItem) => {
    if (await bindProfile(board, profile)) sheet.close('linked');
  };
  const sheet = showBottomDialog<'edited' | 'linked'>(
    <InspirationLinkDecorationDialog profile={current} profiles={profiles} onEdit={edit} onLink={link} />,
  );
  const result = await sheet.closed;
  return result === 'edited' ? linkProfile(board, current) : result === 'linked';
}

async function bindProfile(board: InspirationSetItem, { id }: DecorationItem): Promise<boolean> {
  const params = { albumId: board.id, profile_id: `${id}` };
  const bind = () => jsonClient.request('POST', 'v1/new_albums/:albumId/bind_profile', { params });
  const reply = await send(bind, { failed: '關聯失敗' });
  if (reply) ToastManager.show('關聯成功');
  return Boolean(reply);
}
