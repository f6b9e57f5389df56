import type { Locator, Page } from 'playwright-core';
import { button } from './walk';

/** Where something can be typed, and the way there. */
export type TypedField = {
  /** The page with the way to it; without one that is the tab of one's own. */
  link?: string;
  /** The buttons that lead from there to it. */
  way: (string | RegExp)[];
  field: string;
};

/** Goes to it, from what its link has opened. */
export async function reachField(page: Page, { link, way, field }: TypedField): Promise<Locator> {
  if (!link) await page.getByRole('navigation').getByText('我的', { exact: true }).tap();
  for (const name of way) await button(page, name).last().tap();
  const found = page.getByRole('textbox', { name: field, exact: true });
  await found.waitFor();
  return found;
}
