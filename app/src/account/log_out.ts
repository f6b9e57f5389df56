import { formClient, send } from '../network';
import { signOut } from '../user/session';
import { userInfoManager } from '../user/user_info_manager';

/** The tapped sign-out: ends the session on the platform, then here. False, after a toast, when that fails. */
export async function logOut(): Promise<boolean> {
  const { token } = userInfoManager;
  const isStillIn = () => userInfoManager.token === token;
  await send(async () => {
    try {
      await formClient.delete('v1/authorizations/current');
    } catch (failure) {
      // A token that the platform no longer knows has ended the session as well.
      if (isStillIn()) throw failure;
    }
    if (isStillIn()) await signOut();
  });
  return !isStillIn();
}
