/*
 * Runs the database in a real browser, with its worker and its file. Every worker that a test
 * starts is recorded, so that ending them all can play the part of a reload; opening again then
 * goes through a new manager and a new worker to whatever the file still holds. Log output is
 * collected to show which fallback was taken.
 */
import { logWrapper } from '@atrio/log_wrapper';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DatabaseManager } from './db_manager';

// The engine is large: on a busy machine it takes long to come.
vi.setConfig({ testTimeout: 60_000 });

const workers: Worker[] = [];
let warnings: string[];

beforeEach(() => {
  warnings = [];
  logWrapper.filter = { shouldLog: () => true };
  logWrapper.output = { output: ({ lines }) => warnings.push(lines.join('')) };
  // Taken before the stub is set, as the subclass must extend the browser's own class.
  const RealWorker = Worker;
  vi.stubGlobal(
    'Worker',
    class extends RealWorker {
      constructor(...args: ConstructorParameters<typeof RealWorker>) {
        super(...args);
        workers.push(this);
      }
    },
  );
});

// The workers go first, because they hold the files open. Their locks may outlast the call a
// little, so the removal is tried until it succeeds.
afterEach(async () => {
  leave();
  vi.unstubAllGlobals();
  const folder = await navigator.storage.getDirectory();
  await vi.waitFor(() => folder.removeEntry('atrio_cache', { recursive: true }));
});

/** What a reload does to the page before it. */
const leave = () => workers.splice(0).forEach((worker) => void worker.terminate());

/**
 * A manager keeps the database it has opened, so only a new one starts another worker after a
 * reload.
 */
const open = () => new DatabaseManager().getDatabase();

async function saveNote() {
  const database = await open();
  await database.run('create table note(text)');
  await database.run('insert into note values(?)', ['北歐風']);
  return database;
}

it('finds its rows again after a reload', async () => {
  await saveNote();
  leave();
  const { rows } = await (await open()).run('select * from note');
  expect(rows).toEqual([{ text: '北歐風' }]);
  expect(warnings).toEqual([]);
});

it('works in memory while another tab holds the file, and leaves that alone', async () => {
  const first = await saveNote();
  // A second worker in the same page meets the same lock as one in another tab. Creating the table
  // again succeeds since this database is a separate, empty one.
  const second = await open();
  await second.run('create table note(text)');
  expect((await second.run('select * from note')).rows).toEqual([]);
  expect(warnings.join()).toContain('another tab');
  expect((await first.run('select * from note')).rows).toHaveLength(1);
  leave();
  expect((await (await open()).run('select * from note')).rows).toHaveLength(1);
});

it('works in memory where the browser has no files that it can use, and leaves none behind', async () => {
  const lack = `FileSystemFileHandle.prototype.createSyncAccessHandle = async () => { throw new Error('none'); };`;
  // This is already the recording class from the setup, so these workers are ended as well.
  const RealWorker = Worker;
  vi.stubGlobal(
    'Worker',
    class extends RealWorker {
      constructor(code: URL, options: WorkerOptions) {
        // Modules are evaluated in the order of their imports: the method is replaced before the
        // worker's own code can call it.
        const parts = [`data:text/javascript,${encodeURIComponent(lack)}`, code.href];
        const script = parts.map((part) => `import ${JSON.stringify(part)};`);
        super(URL.createObjectURL(new Blob(script, { type: 'text/javascript' })), options);
      }
    },
  );
  const { rows } = await (await saveNote()).run('select * from note');
  expect(rows).toHaveLength(1);
  expect(warnings.join()).toContain('in memory');
  const folder = await navigator.storage.getDirectory();
  for await (const name of folder.keys()) expect(name).not.toContain('check');
  await folder.getDirectoryHandle('atrio_cache', { create: true }); // for the cleaning up
});

it('puts a damaged file aside and makes a new one', async () => {
  await saveNote();
  leave();
  await damage();

  const database = await open();
  expect((await database.run('select * from sqlite_schema')).rows).toEqual([]);
  expect(warnings.join()).toContain('damaged');
  const kept = await (await navigator.storage.getDirectory()).getFileHandle('atrio_cache.damaged.db');
  // The damage covers just the first 200 bytes, so the row further on is still legible in the
  // copy.
  expect(await (await kept.getFile()).text()).toContain('北歐風');

  // Reading the table after one more reload proves that the new database is a lasting file and not
  // one in memory.
  await database.run('create table note(text)');
  leave();
  expect((await (await open()).run('select * from note')).rows).toEqual([]);
});

/** Overwrites the beginning of the database, which the pool keeps in one of its files behind 4096 bytes. */
async function damage() {
  const folder = await (await navigator.storage.getDirectory()).getDirectoryHandle('atrio_cache');
  const pool = await folder.getDirectoryHandle('.opaque');
  for await (const file of pool.values() as AsyncIterable<FileSystemFileHandle>) {
    // Such a file has nothing behind its first 4096 bytes, hence no database to damage.
    if ((await file.getFile()).size <= 4096) continue;
    await vi.waitFor(async () => {
      // Without keepExistingData the writing would start from an empty file, and the row that the
      // test looks for would be lost.
      const writing = await file.createWritable({ keepExistingData: true });
      await writing.write({ type: 'write', position: 4096, data: 'x'.repeat(200) });
      await writing.close();
    });
  }
}
