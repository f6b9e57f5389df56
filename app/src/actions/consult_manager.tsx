import type { JsonMap } from '@atrio/network';
import { EmbeddedPage, layers, routeManager, ToastManager } from '@atrio/toolkit';
import type { CompanyModel } from '../models/company_model';
import type { DecorationItem } from '../models/decoration_data';
import { formClient, optionV2, quietly, send } from '../network';
import { userInfoManager } from '../user/user_info_manager';
import css from './consult_manager.module.css';

type ConsultOptions = { isOpenMessage?: boolean; subType?: string; worksId?: string };

/** Designers answer home owners; they write to no company. */
function isRefused(): boolean {
  if (userInfoManager.role !== 'Designer') return false;
  ToastManager.show('當前帳號不支援此功能');
  return true;
}

/** Opens the chat with a company; settles when it is closed. `fromPage` is the page code of a jump description. */
export async function toIMPage(
  companyId: string,
  fromPage: number,
  targetUid: string,
  { isAtrioEditor = false } = {},
): Promise<unknown> {
  if (isRefused()) return;
  return routeManager.pushPage('ChatDetailPage', {
    chat_from_type: fromPage,
    chat_company_id: companyId,
    chat_detail_uid: targetUid,
    chat_atrio_editor: isAtrioEditor,
  });
}

/** Opens the chat with the platform's editors, whether or not they could say hello first. */
export async function toEditorsChat(
  { id, userId }: CompanyModel,
  fromPage: number,
  signal: AbortSignal,
): Promise<void> {
  if (isRefused()) return; // before the editors say hello
  const target_uid = userInfoManager.isLogin ? userInfoManager.userId : userInfoManager.imei;
  const params = { from_user_id: userId, target_uid, type: '100' };
  const greet = async (bind: AbortSignal) => {
    await quietly(formClient.post('api/im/autoReply', { params, options: optionV2, bind }));
    return true;
  };
  const isCalledOff = !(await send(greet, { mayStop: true }));
  if (!isCalledOff && !signal.aborted) void toIMPage(id, fromPage, userId, { isAtrioEditor: true });
}

/** Opens the consultation form of a company; designers and companies without the service are told. */
export function toConsultPage(
  designId: string,
  fromType: string,
  { isOpenMessage = true, subType = '', worksId = '0' }: ConsultOptions = {},
): void {
  if (isRefused()) return;
  if (!isOpenMessage) return ToastManager.show('暫不支援諮詢服務');
  void routeManager.pushPage('ConsultPage', { fromType, subType, designId, worksId });
}

/** Lets a home owner write a decoration profile, or change one; answers what was saved, if anything was. */
export async function showConsultDialog(decorationItem?: DecorationItem): Promise<JsonMap | undefined> {
  if (userInfoManager.role === 'Designer') return undefined;
  try {
    await routeManager.preload('ConsultDialogPage'); // only the page itself has a way out of the sheet
  } catch {
    ToastManager.show('網路連線異常，請稍後再試');
    return undefined;
  }
  const sheet = layers.show<JsonMap>(
    () => (
      <div className={css.sheet}>
        <EmbeddedPage name="ConsultDialogPage" arguments={{ decorationItem }} isInPlace />
      </div>
    ),
    { kind: 'sheet', transition: 'bottom', isDismissible: false },
  );
  return sheet.closed;
}
