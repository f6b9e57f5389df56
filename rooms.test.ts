// Rooms import one way, down: the table in ARCHITECTURE.md is the order, and this holds everybody to it.
import { readdirSync, readFileSync, realpathSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { expect, test } from 'vitest';

const here = import.meta.dirname;
const read = (file: string) => readFileSync(join(here, file), 'utf8');

/** The names in each row, from the top down. */
const rows = read('ARCHITECTURE.md')
  .match(/^\| room .*\n(\|.*\n)+/m)![0]
  .split('\n')
  .map((row): string[] => row.split('|')[1]?.match(/[\w/]+(?=`)/g) ?? []);
const rowOf = (room: string) => rows.findIndex((names) => names.includes(room));

const files = ['app/src', 'packages', 'plugins'].flatMap((house) =>
  readdirSync(join(here, house), { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.(tsx?|css)$/.test(file) && !/node_modules|^\w+\/test\/|\.d\.ts$/.test(file))
    .map((file) => join(house, file)),
);

/**
 * `pages` for `app/src/pages/home/home_page.tsx`, `packages/basics` for all that is in there but the tests' own tools,
 * which are in no room.
 */
function roomOf(file: string): string {
  if (file.includes('.gallery.')) return 'gallery';
  const [, inApp] = file.match(/^app\/src\/(\w+)/) ?? [];
  return inApp ?? file.split('/', file.includes('/test/') ? 3 : 2).join('/');
}

/** What a file imports in whatever way (values, types, styles, code that comes later) is a path in quotes. */
const paths = /['"`(]((?:\.\.?|@atrio)\/[^'"`)\s]+)/g;

const targetOf = (file: string, path: string) =>
  path.startsWith('.')
    ? join(dirname(file), path)
    : path.replace(/^@atrio\/\w+/, (name) => relative(here, realpathSync(join(here, 'node_modules', name))));

function whatIsWrong(file: string, target: string): string | undefined {
  const [from, to] = [roomOf(file), roomOf(target)];
  if (from === to) {
    const isOtherPage = from === 'pages' && file.split('/')[3] !== target.split('/')[3];
    return isOtherPage
      ? 'a page may not import another page: open it by its name, and move what both need to `widgets` or below'
      : undefined;
  }
  // Tests have tools of their own, and the stand-in platform.
  if (rowOf(to) < 0)
    return file.includes('.test.') ? undefined : `${from} may not import ${to}: only tests may`;
  if (rowOf(to) > rowOf(from)) return undefined;
  const place = rowOf(to) === rowOf(from) ? 'beside it' : 'above';
  return `${from} may not import ${to}, which lies ${place}: move what both need further down, or have ground.ts hand it over`;
}

test('each room has its place in the table of ARCHITECTURE.md', () => {
  expect([...new Set(files.map(roomOf))].filter((room) => rowOf(room) < 0)).toEqual([]);
});

test('rooms import only from those below them, as the table in ARCHITECTURE.md has them', () => {
  const wrong = files.flatMap((file) => {
    const text = read(file);
    return [...text.matchAll(paths)].flatMap(({ 1: path, index }) => {
      const fault = whatIsWrong(file, targetOf(file, path!));
      return fault ? [`${file}:${text.slice(0, index).split('\n').length} ${fault}`] : [];
    });
  });
  expect(wrong.join('\n'), 'see "The house" in ARCHITECTURE.md').toBe('');
});
