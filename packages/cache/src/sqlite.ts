// The SQL engine, in the thread that imports this. In the app that is a worker, see sqlite_worker.ts.
import sqlite3InitModule, { type Database as Connection, type Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import { damagedCopy } from './damaged_copy';
import type { Result, Statement } from './database';

// Never change these two: what is stored under another name is lost.
const folderName = 'atrio_cache';
const fileName = '/atrio_cache.db';

/** SQLITE_CORRUPT and SQLITE_NOTADB: the engine can't make sense of the file. */
const damageCodes = [11, 26];
class DamagedFile extends Error {}

declare global {
  /** Only workers have it, so the types of pages don't. */
  interface FileSystemFileHandle {
    createSyncAccessHandle(): Promise<{ close(): void }>;
  }
}

export class Sqlite {
  private constructor(
    private engine: Sqlite3Static,
    private connection: Connection,
  ) {}

  static async inMemory(): Promise<Sqlite> {
    const engine = await sqlite3InitModule();
    return new Sqlite(engine, new engine.oo1.DB(':memory:'));
  }

  /** The app's file; `warn` hears why it can't be used when the database is in memory instead. */
  static async inFile(warn: (text: string) => void): Promise<Sqlite> {
    const engine = await sqlite3InitModule();
    try {
      return new Sqlite(engine, await openFile(engine, warn));
    } catch (error) {
      warn(`The database file can't be used, perhaps another tab holds it; working in memory. ${error}`);
      return Sqlite.inMemory();
    }
  }

  /** All of the statements take effect, or none. */
  run(statements: readonly Statement[]): Result[] {
    return this.connection.transaction(() => statements.map((statement) => this.runOne(statement)));
  }

  private runOne({ sql, values = [] }: Statement): Result {
    const { sqlite3_last_insert_rowid, sqlite3_total_changes } = this.engine.capi;
    const before = sqlite3_total_changes(this.connection);
    const rows = this.connection.exec({
      sql,
      bind: values.length ? [...values] : undefined,
      rowMode: 'object',
      returnValue: 'resultRows',
    });
    return {
      rows: rows as Result['rows'],
      changes: sqlite3_total_changes(this.connection) - before,
      rowId: Number(sqlite3_last_insert_rowid(this.connection)),
    };
  }
}

async function openFile(engine: Sqlite3Static, warn: (text: string) => void): Promise<Connection> {
  await checkFiles();
  const pool = await openPool(engine);
  const open = () => {
    const connection = new pool.OpfsSAHPoolDb(fileName);
    try {
      connection.exec('PRAGMA secure_delete = ON'); // else what was deleted can still be read in the file
      const state = connection.selectValue('PRAGMA quick_check(1)');
      if (state === 'ok') return connection;
      throw new DamagedFile(String(state));
    } catch (error) {
      connection.close();
      throw error;
    }
  };
  try {
    return open();
  } catch (error) {
    const code = error instanceof engine.SQLite3Error ? error.resultCode & 0xff : 0;
    if (!(error instanceof DamagedFile) && !damageCodes.includes(code)) throw error;
    await damagedCopy.keep(new Uint8Array(pool.exportFile(fileName)));
    pool.unlink(fileName);
    warn(`The database was damaged. It is kept as ${damagedCopy.name}; a new one takes its place. ${error}`);
    return open();
  }
}

/** Not every browser has files as the engine needs them, which would leave one behind each time it found out. */
async function checkFiles(): Promise<void> {
  const folder = await navigator.storage.getDirectory();
  const name = `check-${crypto.randomUUID()}`; // other tabs may check, too
  const file = await folder.getFileHandle(name, { create: true });
  try {
    (await file.createSyncAccessHandle()).close();
  } finally {
    await folder.removeEntry(name);
  }
}

/** The page before a reload lets go of its files a moment after the new one has started. */
async function openPool(engine: Sqlite3Static) {
  const pause = 100;
  for (let attempt = 1; ; attempt++) {
    try {
      return await engine.installOpfsSAHPoolVfs({
        name: `attempt-${attempt}`, // a name that has failed stays failed
        directory: folderName,
        preserveOnInitFailure: true, // else a tab that finds the files taken tries to delete them
      });
    } catch (error) {
      if (attempt * pause > 1000) throw error;
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
}
