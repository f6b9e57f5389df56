import { logW } from '@atrio/log_wrapper';
import { Database, type Result } from './database';
import type { Reply, Request } from './sqlite_worker';

/** The app's database, in a worker; where tests run without a browser, one in memory. */
export async function openDatabase(): Promise<Database> {
  // Known when the app is built, so that the page carries no second copy of the engine.
  if (!import.meta.env.SSR) return openInWorker();
  const { Sqlite } = await import('./sqlite');
  const sqlite = await Sqlite.inMemory();
  return new Database(async (statements) => sqlite.run(statements));
}

function openInWorker(): Database {
  const worker = new Worker(new URL('./sqlite_worker.ts', import.meta.url), { type: 'module' });
  const waiting = new Map<number, { resolve(results: Result[]): void; reject(error: Error): void }>();
  let lastId = 0;

  worker.onmessage = ({ data }: MessageEvent<Reply>) => {
    if ('warning' in data) return logW(data.warning);
    const call = waiting.get(data.id);
    waiting.delete(data.id);
    if ('error' in data) call?.reject(new Error(data.error));
    else call?.resolve(data.results);
  };
  worker.onerror = ({ message }) => {
    for (const { reject } of waiting.values()) reject(new Error(`The database worker failed: ${message}`));
    waiting.clear();
  };

  return new Database(
    (statements) =>
      new Promise((resolve, reject) => {
        const request: Request = { id: ++lastId, statements };
        waiting.set(request.id, { resolve, reject });
        worker.postMessage(request);
      }),
  );
}
