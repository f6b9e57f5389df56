import type { Database } from './database';
import { openDatabase } from './open_database';

interface DatabaseSetup {
  version: number;
  /** The SQL that brings an older database up to `newVersion`; it takes effect as a whole. */
  changeCallback?(oldVersion: number, newVersion: number): string[];
}

/** Owns the app's one database. It is opened when it is first needed: start-up doesn't wait for the engine. */
export class DatabaseManager {
  private setup: DatabaseSetup = { version: 1 };
  private opening?: Promise<Database>;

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
    return database;
  }
}

export const DBManager = new DatabaseManager();
