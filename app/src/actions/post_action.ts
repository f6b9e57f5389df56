import type { JsonMap, RequestOptions } from '@atrio/network';
import { failureText, formClient, getResponseMsg } from '../network';

/** How an action ended, and what is to be said about it. */
export interface ActionResult {
  isSuccess: boolean;
  message: string;
}

/** Nothing when the call was given up, for example because the user has to sign in first. */
export async function postAction(
  path: string,
  params: JsonMap,
  options?: RequestOptions,
): Promise<ActionResult | undefined> {
  let result: ActionResult | undefined;
  await formClient.post(path, {
    params,
    options,
    callBack: (reply) => (result = { isSuccess: true, message: getResponseMsg(reply) }),
    errorCallBack: (failure) => (result = { isSuccess: false, message: failureText(failure) }),
  });
  return result;
}
