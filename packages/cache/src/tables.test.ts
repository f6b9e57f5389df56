/*
 * Runs table models and the database manager against a real SQLite engine. The tests of the first
 * group share the tables behind DBManager, so rows left by one test are there for the next and
 * their order matters. The second group builds its own managers over databases in memory, with an
 * opening function it controls, to check versions, owners, slow openings and failed ones.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import { describe, expect, it, vi } from 'vitest';
import { Database } from './database';
import { DatabaseManager, DBManager } from './db_manager';
import { Sqlite } from './sqlite';
import { BaseTableModel, rowId, STInt, STText, secretText } from './table_model';

class TableNote extends BaseTableModel('TableNote', { id: rowId, title: STText, stars: STInt }) {
  get isGood() {
    return (this.stars ?? 0) > 3;
  }
}

class TableForm extends BaseTableModel('TableForm', {
  id: { ...STInt, defaultValue: 1 },
  phone: secretText,
  size: STText,
}) {}

describe('a table', () => {
  it('keeps rows in the order saved, changes and deletes them', async () => {
    // Reading and clearing don't create the table, only saving does. Both calls fail here and give
    // their fallbacks, an empty list and 0.
    expect(await TableNote.all()).toEqual([]);
    expect(await TableNote.clear()).toBe(0);
    expect(await new TableNote({ title: "it's 30% 坪; DROP TABLE TableNote" }).save()).toBe(1);
    expect(await TableNote.saveBatch([new TableNote({ title: 'b', stars: 5 }), new TableNote()])).toBe(2);
    expect((await TableNote.all()).map(({ id, title, isGood }) => [id, title, isGood])).toEqual([
      [1, "it's 30% 坪; DROP TABLE TableNote", false],
      [2, 'b', true],
      [3, null, false],
    ]);

    // An update writes every column, not just the given ones: the 5 stars of row 2 become null
    // here.
    expect(await new TableNote({ id: 2, title: 'c' }).update()).toBe(1);
    expect(await TableNote.delete({ title: "' or '1'='1" })).toBe(0);
    // With no field given the condition is 'false', so an empty filter deletes nothing rather than
    // everything.
    expect(await TableNote.delete({})).toBe(0);
    expect(await TableNote.delete({ id: 1 })).toBe(1);
    expect((await TableNote.all()).map(({ title }) => title)).toEqual(['c', null]);
  });

  it('saves a batch as a whole or not at all', async () => {
    const before = await TableNote.all();
    // The second row breaks the primary key, and the transaction takes the first one back as well.
    // The 0 is the fallback of a failed operation.
    expect(await TableNote.saveBatch([new TableNote({ id: 50 }), new TableNote({ id: 50 })])).toBe(0);
    expect(await TableNote.all()).toEqual(before);
  });

  it('gives back its single row, with secrets that the file does not show', async () => {
    expect(await TableForm.one()).toBeUndefined();
    // Neither save is awaited: they take effect in the order of the calls. The id is a plain
    // column with the default 1, so without `isOnly` two rows with the id 1 would stand side by
    // side.
    void new TableForm({ size: '20' }).save();
    void new TableForm({ phone: '0912345678', size: '30' }).save({ isOnly: true });
    expect(await TableForm.all()).toHaveLength(1);
    expect(await TableForm.one()).toMatchObject({ id: 1, phone: '0912345678', size: '30' });

    // Read past the model, which would unseal the phone number, to see what is really stored.
    const { rows } = await (await DBManager.getDatabase()).run('select * from TableForm');
    expect(JSON.stringify(rows)).not.toContain('0912');
  });

  it('leaves nothing of a row saved just before it is cleared', async () => {
    // Sealing takes time, but it happens within the save's own turn, so the clearing can't
    // overtake the insert.
    void new TableForm({ phone: '0912345678' }).save();
    void TableForm.clear();
    expect(await TableForm.one()).toBeUndefined();
  });

  it('is empty when it holds a column of another time', async () => {
    // `all` selects every column, and one the model doesn't declare makes it throw, which ends as
    // an empty list. The table stays altered, so tests that need its rows belong above this one.
    await (await DBManager.getDatabase()).run('alter table TableNote add column old text');
    expect(await TableNote.all()).toEqual([]);
  });
});

describe('opening an older database', () => {
  async function openAt(version: number) {
    const sqlite = await Sqlite.inMemory();
    // Table A is the witness: it is gone afterwards only if the callback's statement ran.
    sqlite.run([{ sql: 'create table A(x)' }, { sql: `PRAGMA user_version = ${version}` }]);
    const steps: number[][] = [];
    const manager = new DatabaseManager(async () => new Database(async (each) => sqlite.run(each)));
    manager.init({
      version: 3,
      changeCallback(oldVersion, newVersion) {
        steps.push([oldVersion, newVersion]);
        return ['drop table A'];
      },
    });
    // Two callers at once must share one opening, else the steps could be recorded twice.
    const [database] = await Promise.all([manager.getDatabase(), manager.getDatabase()]);
    const { rows } = await database.run('PRAGMA user_version');
    const tables = await database.run("select name from sqlite_schema where type = 'table'");
    return { steps, version: rows[0]?.user_version, tables: tables.rows.length };
  }

  // Stored version, expected steps, version afterwards, tables left. Version 0 is raised to 3
  // without a step, 1 goes to 3 in a single step, and a newer 4 is left as it is.
  it.each([
    [0, [], 3, 1],
    [1, [[1, 3]], 3, 0],
    [3, [], 3, 1],
    [4, [], 4, 1],
  ])('of version %i', async (stored, steps, version, tables) => {
    expect(await openAt(stored)).toEqual({ steps, version, tables });
  });

  it('of somebody else finds empty tables', async () => {
    const sqlite = await Sqlite.inMemory();
    const rowsFor = async (owner: number, notes: string[]) => {
      const manager = new DatabaseManager(async () => new Database(async (each) => sqlite.run(each)));
      manager.init({ version: 1, owner: () => owner });
      const database = await manager.getDatabase();
      await database.run('create table if not exists note(text)');
      for (const note of notes) await database.run('insert into note values(?)', [note]);
      return (await database.run('select * from note')).rows.length;
    };
    expect(await rowsFor(0, ['a'])).toBe(1);
    expect(await rowsFor(0, [])).toBe(1);
    // The same database under another owner: 1 row and not 2, because 'a' is gone before 'b' is
    // added.
    expect(await rowsFor(1, ['b'])).toBe(1);
    expect(await rowsFor(1, [])).toBe(1);
  });

  it('keeps nobody waiting, and does in their order what it was asked meanwhile', async () => {
    const time = driveClock();
    const sqlite = await Sqlite.inMemory();
    let arrive = () => {};
    const openFile = vi.fn(async () => {
      await new Promise<void>((resolve) => {
        arrive = resolve;
      });
      return new Database(async (each) => sqlite.run(each));
    });
    const manager = new DatabaseManager(openFile);
    const run = (sql: string) => manager.inTurn(0, async (database) => (await database.run(sql)).rows.length);
    const early = ['create table note(text)', "insert into note values('a')", 'select * from note'].map(run);
    await time.advance(3000);
    // The last 0 is a fallback: had the statements run by now, the select would have found one
    // row.
    expect(await Promise.all(early)).toEqual([0, 0, 0]);
    arrive();
    // One row shows that the table was created and filled after all, in that order and only once,
    // though the callers had their answers long before.
    expect(await run('select * from note')).toBe(1);
    expect(openFile).toHaveBeenCalledOnce();
    time.release();
  });

  it('is tried again after a failure', async () => {
    const sqlite = await Sqlite.inMemory();
    const openFile = vi
      .fn()
      .mockRejectedValueOnce(new Error('offline'))
      .mockResolvedValue(new Database(async (each) => sqlite.run(each)));
    const manager = new DatabaseManager(openFile);
    // A failed opening must not be remembered, so the next call opens afresh. Unlike `inTurn`,
    // `getDatabase` passes the failure on.
    await expect(manager.getDatabase()).rejects.toThrow('offline');
    expect((await (await manager.getDatabase()).run('select 1 as one')).rows).toEqual([{ one: 1 }]);
  });
});
