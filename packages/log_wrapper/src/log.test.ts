import { driveClock } from '@atrio/basics/test/driven_clock';
import { beforeEach, expect, test } from 'vitest';
import { elapsed } from './custom_printer';
import { CustomOutput, logBoxE, logBoxN, logD, logI, logStackE, logWrapper } from './index';
import { withoutColors } from './levels';

let printed: string[];
const time = driveClock(new Date(2024, 2, 7, 9, 5, 3, 7));

beforeEach(() => {
  printed = [];
  logWrapper.filter = { shouldLog: () => true };
  logWrapper.output = { output: ({ lines }) => printed.push(...lines) };
  logWrapper.mask = (text) => text;
});

const plain = () => printed.map(withoutColors);

test('a plain record is its time and its text', () => {
  logD('hello');
  expect(plain()).toEqual([expect.stringMatching(/^09:05:03\.007 \(\+.*\)$/), '🐛 hello']);
  expect(printed[1]).toBe('\u001b[38;5;250m🐛 hello\u001b[0m');
  expect(elapsed(3_672_345)).toBe('1:01:12.345000');
});

test('a boxed record is framed at 120 columns', () => {
  logBoxE('壞了');
  const lines = plain();
  expect(lines.map((line) => line[0]).join('')).toBe('┌│├│└');
  expect(lines[3]).toBe('│ ⛔ 壞了');
  expect(lines[0]).toHaveLength(120);
});

test('long lines are cut at 120 characters, network dumps are not', () => {
  logI('x'.repeat(300));
  expect(plain().slice(1)).toEqual([120, 120, 60].map((length) => `ℹ️ ${'x'.repeat(length)}`));
  printed = [];
  logBoxN('x'.repeat(300));
  expect(plain()[3]).toBe(`│ 🟢 ${'x'.repeat(300)}`);
});

test('maps become JSON, whatever they hold', () => {
  logD({ id: 1n, rooms: new Set(['客廳']) });
  expect(plain().slice(1).join('\n')).toBe(
    '🐛 {\n🐛   "id": "1",\n🐛   "rooms": [\n🐛     "客廳"\n🐛   ]\n🐛 }',
  );
});

test('an error shows itself and where it came from', () => {
  const frames = Array.from({ length: 12 }, (_, i) => `    at step${i} (file.ts:${i}:1)`);
  logStackE('start-up', new Error('no network'), ['Error: no network', ...frames].join('\n'));
  const lines = plain().filter((line) => line[0] === '│');
  expect(lines[0]).toBe('│ Error: no network');
  expect(lines.slice(1, 9)).toEqual(
    frames.slice(0, 8).map((frame, i) => `│ #${i}   ${frame.trim().slice(3)}`),
  );
  expect(lines.slice(10)).toEqual(['│ ⛔ start-up']);

  printed = [];
  logStackE('no trace given');
  expect(plain()[1]).toMatch(/^│ #0 .*log\.test\.ts/);
});

test('secrets are masked in the message and in the error', () => {
  logWrapper.mask = (text) => text.replaceAll('s3cret', '***');
  logStackE({ token: 's3cret' }, new Error('s3cret refused'));
  expect(plain().join()).not.toContain('s3cret');
});

test('the day file gets everything in order, and keeps the day of the start', async () => {
  const written: string[][] = [];
  logWrapper.output = new CustomOutput(async (path, text) => {
    written.push([path, text.replace(/^\d.*\n/gm, '')]);
    if (written.length === 1) throw new Error('disk full');
  });
  expect(written).toEqual([]);
  logD('one');
  logD('two');
  await time.advance(1000);
  await time.advance(86_400_000);
  logD('three');
  await time.advance(1000);
  expect(written).toEqual([
    ['log/2024-3-7.txt', '🐛 one\n🐛 two\n'],
    ['log/2024-3-7.txt', '🐛 three\n'],
  ]);
});
