import type { JsonMap, RequestOptions } from '@atrio/network';
import { formClient, quietly } from '../network';

/** Tells the platform something, and answers whether it has arrived. */
export async function report(path: string, params: JsonMap, options?: RequestOptions): Promise<boolean> {
  return !!(await quietly(formClient.post(path, { params, options })));
}
