import { clock } from '@atrio/basics';
import { logStackE } from '@atrio/log_wrapper';
import { damagedCopy } from './damaged_copy';
import type { Database } from './database';
import { openDatabase } from './open_database';

interface DatabaseSetup {
  version: number;
  /** The SQL that brings an older database up to `newVersion`; it takes effect as a whole. */
  changeCallback?(oldVersion: number, newVersion: number): string[];
  /** Another number for each person. What was saved under an earlier one is somebody else's, and goes. */
  owner?(): number;
}

/** Nobody waits longer than this, in milliseconds, for an engine that may still have to come, or never does. */
const patience = 3000;

/** Owns the app's one database. It is opened when it is first needed: start-up doesn't wait for the engine. */
export class DatabaseManager {
  private setup: DatabaseSetup = { version: 1 };
  private opening?: Promise<Database>;
  private last: Promise<unknown> = Promise.resolve();

  constructor(private openFile: () => Promise<Database> = openDatabase) {}

  /** Call it before the database is used. */
  init(setup: DatabaseSetup): void {
    this.setup = setup;
  }

  getDatabase(): Promise<Database> {
    this.opening ??= this.open().catch((error) => {
      this.opening = undefined; // the engine may just not have loaded: the next call tries again
      throw error;
    });
    return this.opening;
  }

  /**
   * Keeps the order of the calls, whatever each waits for before it comes to its statements. Who has waited too long
   * goes on as if it had failed; it is done all the same once the engine is there.
   */
  inTurn<T>(failed: T, task: (database: Database) => Promise<T>): Promise<T> {
    const turn = this.last.then(async () => {
      try {
        return await task(await this.getDatabase());
      } catch (error) {
        logStackE('A table of the cache failed.', error);
        return failed;
      }
    });
    this.last = turn;
    return Promise.race([turn, clock.wait(patience).then(() => failed)]);
  }

  /** Empties all tables, for the next person: what was saved before is gone, also while it was on its way. */
  async empty(): Promise<void> {
    void this.inTurn(undefined, (database) => this.emptyTables(database));
    await this.last; // an engine that comes late may still put a damaged file aside
    await damagedCopy.drop();
  }

  private async emptyTables(database: Database): Promise<void> {
    const { rows } = await database.run(
      "select name from sqlite_schema where type = 'table' and name not like 'sqlite_%'",
    );
    const steps = rows.map(({ name }) => `delete from ${name}`);
    await database.runAll([...steps, `PRAGMA application_id = ${this.owner}`].map((sql) => ({ sql })));
  }

  private get owner(): number {
    return this.setup.owner?.() ?? 0;
  }

  private async open(): Promise<Database> {
    const database = await this.openFile();
    const { version, changeCallback } = this.setup;
    const { rows } = await database.run('PRAGMA user_version');
    const oldVersion = Number(rows[0]?.user_version);
    if (oldVersion < version) {
      // A new file, of version 0, has nothing to change.
      const changes = (oldVersion && changeCallback?.(oldVersion, version)) || [];
      await database.runAll([...changes, `PRAGMA user_version = ${version}`].map((sql) => ({ sql })));
    }
    const { rows: marks } = await database.run('PRAGMA application_id');
    if (marks[0]?.application_id !== this.owner) await this.emptyTables(database);
    return database;
  }
}

export const DBManager = new DatabaseManager();
