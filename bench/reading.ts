import { ItemWorkModel } from '../app/src/models/item_work_model';
import { createPlatform } from '../platform/src';
import { SignedClient } from '../platform/src/signed_client';

/** How long the app takes to turn a page of the home feed into records, for each of the first pages. */
export async function readingTimes(pages: number): Promise<number[]> {
  const platform = await createPlatform({ say: () => {} }).listen();
  const client = new SignedClient(platform.address);
  const times: number[] = [];
  for (let page = 1; page <= pages; page++) {
    const { body } = await client.call(`v1/tabs/new_search?type=recommend&page=${page}`);
    const start = performance.now();
    for (const json of body.data) new ItemWorkModel(json);
    times.push(performance.now() - start);
  }
  await platform.close();
  return times;
}
