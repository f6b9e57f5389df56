/*
 * Reads the sources of the app and its widgets as text, gathers the picture names written in them,
 * and fails when a name has no drawing.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const here = `${import.meta.dirname}/`;
const list = (folder: string) =>
  readdirSync(here + folder, { encoding: 'utf8', recursive: true }).map((file) => folder + file);

test('each picture that the code names is there', () => {
  const place = 'public/assets/images/';
  const drawings = list(place).map((file) => file.slice(place.length));
  // A recursive listing holds folders too. What isn't a drawing is joined into the alternation by
  // which a bare string such as 'icon/icon_close' counts as a picture.
  const folders = drawings.filter((file) => !file.endsWith('.svg')).join('|');
  const code = [...list('src/'), ...list('../packages/widgets/src/')]
    .filter((file) => /(?<!\.test)\.(tsx?|css)$/.test(file))
    .map((file) => readFileSync(here + file, 'utf8'))
    .join('\n')
    // A choice of two words in a name makes two names; other names with code in them aren't looked at.
    .replace(/([\w/]+)\$\{[^`?}]* \? '(\w+)' : '(\w+)'\}/g, '$1$2`, `$1$3');
  const names = new RegExp(
    `(?:/assets/images/|<WrapperImage\\s+name="|['"\`](?=(?:${folders})/))([\\w/]+)(?:\\.svg|\\.webp)?['"\`]`,
    'g',
  );
  const named = new Set(Array.from(code.matchAll(names), ([, name]) => `${name}.svg`));
  // A pattern that found nothing would pass the next check, so a large catch is asked for first.
  expect(named.size).toBeGreaterThan(100);
  expect([...named].filter((file) => !drawings.includes(file))).toEqual([]);
});
