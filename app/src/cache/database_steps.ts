// What is done with the database as a whole. The tables' own code loads with the pages that use them.
import { onSignOut } from '../user/session';

/** What has to go when an older version left the database. */
export function upgradeDatabase(oldVersion: number): string[] {
  const steps: string[] = [];
  if (oldVersion === 1) steps.push('DROP TABLE IF EXISTS TableConsult;');
  if (oldVersion <= 2) steps.push('DROP TABLE IF EXISTS TableConfigData;');
  return steps;
}

// Both forms name a person. What was asked for last must not greet the next one.
onSignOut(async () => {
  const { TableConsult, TableQuotation } = await import('./tables');
  await Promise.all([TableConsult.clear(), TableQuotation.clear()]);
});
