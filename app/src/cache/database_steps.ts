/** What has to go when an older version left the database. */
export function upgradeDatabase(oldVersion: number): string[] {
  const steps: string[] = [];
  if (oldVersion === 1) steps.push('DROP TABLE IF EXISTS TableConsult;');
  if (oldVersion <= 2) steps.push('DROP TABLE IF EXISTS TableConfigData;');
  return steps;
}
