/*
 * Runs the statements of each message on one shared database and posts back their results, or the
 * error as text, under the message's id.
 */
import type { Result, Statement } from './database';
import { Sqlite } from './sqlite';

export interface Request {
  id: number;
  statements: Statement[];
}

export type Reply = { id: number; results: Result[] } | { id: number; error: string } | { warning: string };

const reply = (message: Reply) => postMessage(message);
/**
 * Opened once, at load: requests wait for it, and its warning belongs to none of them.
 */
const opening = Sqlite.inFile((warning) => reply({ warning }));

addEventListener('message', async ({ data: { id, statements } }: MessageEvent<Request>) => {
  try {
    const sqlite = await opening;
    reply({ id, results: sqlite.run(statements) });
  } catch (error) {
    reply({ id, error: String(error) });
  }
});
