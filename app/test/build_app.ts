import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';

/** The walks use the app as people get it: one production build for all of them. */
export function setup() {
  const env = { ...process.env, NODE_ENV: 'production' };
  execFileSync('npx', ['vite', 'build', `${import.meta.dirname}/..`, '--logLevel', 'warn'], {
    env,
    stdio: 'inherit',
  });

  // Each walk has a platform of its own. If all of them drew the same homes, that would take most of the time.
  const photos = mkdtempSync(`${tmpdir()}/photos-`);
  process.env.PHOTO_FOLDER = photos;
  return () => rmSync(photos, { recursive: true, force: true });
}
