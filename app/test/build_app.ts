import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';

/** Where the build with the testers' tools is. */
export const testersBuild = 'dist/testers';

/** The walks use the app as people get it: one production build for home owners and designers, one for testers. */
export function setup() {
  build('dist', { VITE_ENV_PAGE_WORD: '', VITE_TEST_PAGE_WORD: '' });
  build(testersBuild, { VITE_TESTER_TOOLS: '1' });

  // Each walk has a platform of its own. If all of them drew the same homes, that would take most of the time.
  const folder = mkdtempSync(`${tmpdir()}/walks-`);
  process.env.RUN_FOLDER = process.env.PHOTO_FOLDER = folder;
  return () => rmSync(folder, { recursive: true, force: true });
}

/** One in which components say what they miss: see `missing_observers.ts`. */
export function buildForDevelopers(): string {
  build('dist/developers', { NODE_ENV: 'development' }, ['--minify', 'false']);
  return 'dist/developers';
}

function build(outDir: string, settings: Record<string, string>, flags: string[] = []) {
  execFileSync(
    'npx',
    ['vite', 'build', `${import.meta.dirname}/..`, '--outDir', outDir, '--logLevel', 'warn', ...flags],
    {
      env: { ...process.env, NODE_ENV: 'production', ...settings },
      stdio: 'inherit',
    },
  );
}
