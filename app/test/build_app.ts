import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';

/** The walks use the app as people get it: one production build for all of them. */
export function setup() {
  buildApp();

  // Each walk has a platform of its own. If all of them drew the same homes, that would take most of the time.
  const photos = mkdtempSync(`${tmpdir()}/photos-`);
  process.env.PHOTO_FOLDER = photos;
  return () => rmSync(photos, { recursive: true, force: true });
}

/** `outDir` lies in the app's folder; settings change what is built. */
export function buildApp(outDir = 'dist', settings: Record<string, string> = {}) {
  execFileSync(
    'npx',
    ['vite', 'build', `${import.meta.dirname}/..`, '--outDir', outDir, '--logLevel', 'warn'],
    {
      env: { ...process.env, ...settings, NODE_ENV: 'production' },
      stdio: 'inherit',
    },
  );
}
