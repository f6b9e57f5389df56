import { execFileSync } from 'node:child_process';

/** The walks use the app as people get it: one production build for all of them. */
export function setup() {
  const env = { ...process.env, NODE_ENV: 'production' };
  execFileSync('npx', ['vite', 'build', `${import.meta.dirname}/..`, '--logLevel', 'warn'], {
    env,
    stdio: 'inherit',
  });
}
