// A table is declared once, and its rows are objects with those fields:
//
//     export class TableNote extends BaseTableModel('TableNote', { id: rowId, title: STText }) {}
//
//     await new TableNote({ title: '客廳' }).save();
//     const notes = await TableNote.all(); // notes[0].title is a text, or null
//
// Tables are caches: an operation that fails is logged and gives 0, nothing or an empty list.
// biome-ignore-all lint/complexity/noThisInStatic: `this` is the class that was declared
import type { SqlRow, SqlValue } from './database';
import { DBManager } from './db_manager';
import { isSealed, seal, unseal } from './secret_box';

interface Column<T extends SqlValue = SqlValue> {
  type: 'integer' | 'text';
  defaultValue?: T;
  primaryKey?: boolean;
  autoIncrement?: boolean;
  isSecret?: boolean;
}

export const STInt: Column<number> = { type: 'integer' };
export const STText: Column<string> = { type: 'text' };
/** Stored sealed, for what tells who somebody is. It can't be searched for. */
export const secretText: Column<string> = { type: 'text', isSecret: true };
/** Numbers the rows by itself. */
export const rowId: Column<number> = { type: 'integer', primaryKey: true, autoIncrement: true };

type Columns = Record<string, Column> & { id: Column<number> };

type Values<C extends Columns> = {
  -readonly [Name in keyof C]: (C[Name] extends Column<infer T> ? T : never) | null;
};

export function BaseTableModel<C extends Columns>(table: string, columns: C) {
  const entries = Object.entries(columns);
  const names = entries.map(([name]) => name);
  const definitions = entries.map(([name, column]) => define(name, column));
  const createSql = `create table if not exists ${table}(${definitions.join()});`;
  const insertSql = `insert into ${table}(${names.join()}) values(${names.map(() => '?').join()})`;
  const clearSql = `delete from ${table}`;
  const updateSql = `update ${table} set ${names.map((name) => `${name} = ?`).join()} where id = ?`;

  class Table {
    constructor(values: Partial<Values<C>> = {}) {
      const fields = entries.map(([name, { defaultValue = null }]) => [name, values[name] ?? defaultValue]);
      Object.assign(this, Object.fromEntries(fields));
    }

    /** Adds the row; answers its id. `isOnly`: in place of all others, which stay if the app ends meanwhile. */
    save({ isOnly = false } = {}): Promise<number> {
      const row = { ...this };
      return DBManager.inTurn(0, async (database) => {
        const insert = { sql: insertSql, values: await toStored(row) };
        const steps = [{ sql: createSql }, ...(isOnly ? [{ sql: clearSql }] : []), insert];
        return (await database.runAll(steps)).at(-1)!.rowId;
      });
    }

    /** Rewrites the row that has this one's id; answers how many rows changed. */
    update(): Promise<number> {
      const row = { ...this };
      return DBManager.inTurn(0, async (database) => {
        const values = await toStored(row);
        return (await database.run(updateSql, [...values, values[names.indexOf('id')]!])).changes;
      });
    }

    static create(): Promise<void> {
      return DBManager.inTurn(undefined, async (database) => void (await database.run(createSql)));
    }

    /** Adds the rows in their order, all or none; answers how many. */
    static saveBatch(rows: readonly Table[]): Promise<number> {
      const copies = rows.map((row) => ({ ...row }));
      return DBManager.inTurn(0, async (database) => {
        const stored = await Promise.all(copies.map(toStored));
        const inserts = stored.map((values) => ({ sql: insertSql, values }));
        await database.runAll([{ sql: createSql }, ...inserts]);
        return rows.length;
      });
    }

    /** Deletes the rows that hold all of these values; answers how many. */
    static delete(where: Partial<Values<C>>): Promise<number> {
      const given = names.filter((name) => name in where);
      const condition = given.map((name) => `${name} = ?`).join(' and ') || 'false';
      const values = given.map((name) => where[name] ?? null);
      return DBManager.inTurn(0, async (database) => {
        return (await database.run(`delete from ${table} where ${condition}`, values)).changes;
      });
    }

    static clear(): Promise<number> {
      return DBManager.inTurn(0, async (database) => (await database.run(clearSql)).changes);
    }

    /** The row with the id 1, for tables that hold a single one. */
    static async one<R extends object>(this: new (values: Partial<Values<C>>) => R): Promise<R | undefined> {
      return DBManager.inTurn(undefined, async (database) => {
        const { rows } = await database.run(`select ${names.join()} from ${table} where id = 1 limit 1`);
        return rows[0] && new this(await fromStored(rows[0]));
      });
    }

    static all<R extends object>(this: new (values: Partial<Values<C>>) => R): Promise<R[]> {
      return DBManager.inTurn([], async (database) => {
        const { rows } = await database.run(`select * from ${table}`);
        return (await Promise.all(rows.map(fromStored))).map((values) => new this(values));
      });
    }
  }

  const toStored = (row: object): Promise<SqlValue[]> =>
    Promise.all(
      entries.map(async ([name, { isSecret }]) => {
        const value = (row as SqlRow)[name]!;
        return isSecret && typeof value === 'string' ? seal(value) : value;
      }),
    );

  async function fromStored(row: SqlRow): Promise<Partial<Values<C>>> {
    const values = { ...row };
    for (const [name, value] of Object.entries(row)) {
      if (!(name in columns)) throw new Error(`${table} has an unknown column: ${name}`);
      const { isSecret } = columns[name]!;
      if (isSecret && typeof value === 'string' && isSealed(value))
        values[name] = (await unseal(value)) ?? null;
    }
    return values as Partial<Values<C>>;
  }

  return Table as unknown as (new (
    values?: Partial<Values<C>>,
  ) => Values<C> & Table) &
    Pick<typeof Table, keyof typeof Table>;
}

// The spacing is that of the databases already out there.
function define(name: string, { type, primaryKey, autoIncrement, defaultValue }: Column): string {
  const key = primaryKey ? ' primary key' : '';
  const increment = autoIncrement ? 'autoincrement' : '';
  const initial = defaultValue === undefined ? '' : `default '${defaultValue}'`;
  return `${name} ${type} null ${key} ${increment} ${initial}`;
}
