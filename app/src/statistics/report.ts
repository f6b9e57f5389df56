import type { JsonMap, RequestOptions } from '@atrio/network';
import { formClient } from '../network';

/** Tells the platform something, and answers whether it has arrived. */
export async function report(path: string, params: JsonMap, options?: RequestOptions): Promise<boolean> {
  let hasArrived = false;
  await formClient.post(path, { params, options, callBack: () => (hasArrived = true) });
  return hasArrived;
}
