/*
 * Bundles the browser client with Vite in memory and returns it as a map from web path to type and
 * content, ready to be served.
 */
import path from 'node:path';
import { build, type Rollup } from 'vite';
import type { Asset } from './servers';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.svg': 'image/svg+xml',
};

/** Builds the browser client, when it is first asked for. */
export function buildClient(): () => Promise<ReadonlyMap<string, Asset>> {
  let client: Promise<ReadonlyMap<string, Asset>> | undefined;
  // The promise is kept, not its result, so requests that come during the build share it.
  return () => (client ??= bundle());
}

async function bundle() {
  const root = path.resolve(import.meta.dirname, '../client');
  const { output } = (await build({
    root,
    configFile: false,
    logLevel: 'error',
    build: { write: false, target: 'chrome87' },
  })) as Rollup.RollupOutput;
  // Keys look like "/index.html". Chunks carry their text as code, other files as source; an
  // ending that isn't in the table is served as plain bytes.
  return new Map(
    output.map((file): [string, Asset] => [
      `/${file.fileName}`,
      {
        type: types[path.extname(file.fileName)] ?? 'application/octet-stream',
        body: file.type === 'chunk' ? file.code : file.source,
      },
    ]),
  );
}
