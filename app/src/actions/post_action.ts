import type { JsonMap, RequestOptions } from '@atrio/network';
import { formClient, getResponseMsg } from '../network';

/** How an action ended, and what the platform says about it. */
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
    errorCallBack: ({ response }) => (result = { isSuccess: false, message: getResponseMsg(response?.data) }),
  });
  return result;
}
