import type { JsonMap, RequestFailure, RequestOptions } from '@atrio/network';
import { failureText, formClient, getResponseMsg } from '../network';

/** How an action ended, and what is to be said about it. */
export interface ActionResult {
  isSuccess: boolean;
  message: string;
}

/** Nothing when the call was given up, for example because the user has to sign in first. */
export function postAction(
  path: string,
  params: JsonMap,
  options?: RequestOptions,
): Promise<ActionResult | undefined> {
  return formClient.post(path, { params, options }).then(
    (reply) => ({ isSuccess: true, message: getResponseMsg(reply) }),
    (failure: RequestFailure) =>
      failure.kind === 'cancelled' ? undefined : { isSuccess: false, message: failureText(failure) },
  );
}
