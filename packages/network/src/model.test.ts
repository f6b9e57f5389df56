/*
 * Checks the records that `Model` builds against replies of many sorts: well formed, mistyped,
 * empty. A few model classes stand for what an app declares; JSON goes in through their
 * constructors, and the tests look at the fields, at what `toJson` gives back and at what MobX
 * observers see. Shared values and open questions live in module-wide state that outlasts a test,
 * so the two sharing tests keep to ids of their own, 7 and 8 in one and 9 in the other.
 */
import { clock } from '@atrio/basics';
import { driveClock } from '@atrio/basics/test/driven_clock';
import { autorun, configure } from 'mobx';
import { describe, expect, it } from 'vitest';
import { double, flag, from, int, ints, live, many, map, maybe, one, shared, text, texts } from './fields';
import { JsonClient } from './json_client';
import { Model, type ModelClass } from './model';
import { loose, strict } from './readers';
import { forgetMarks } from './shared_values';

// The tests assign to live and shared fields outside any action, which MobX by default warns about
// once something observes them.
configure({ enforceActions: 'never' });

class ImageModel extends Model({
  url: text,
  width: int,
  height: int,
  aspectRatio: from('aspect_ratio', double.or(1)),
}) {
  get isWide() {
    return this.width > this.height;
  }
}

/**
 * The function puts off looking up `RegionModel`: the extends clause runs before the class name is
 * bound, so naming it there directly would throw. The written return type keeps TypeScript from
 * having to infer the class from itself.
 */
class RegionModel extends Model({ id: int, children: many((): ModelClass<RegionModel> => RegionModel) }) {
  get count(): number {
    return this.children.reduce((sum, child) => sum + child.count, 1);
  }
}

class OldWorkModel extends Model({
  title: text,
  isOpen: from('is_open', flag.or(true)),
  isCollect: live(from('is_collect', flag)),
  cover: from('cover_img', one(ImageModel)),
  pictures: many(ImageModel),
  next: from('links.next', text),
  click: from('events.click', maybe(ImageModel)),
  styles: texts,
  rooms: ints,
  extra: map,
  // Gets the raw object, not the fields read above: a title of 12 gives '12!', a missing one
  // 'undefined!'. `toJson` leaves it out, as a function field has an empty writer.
  label: (json) => `${json.title}!`,
}) {}

describe('a model', () => {
  it('reads its fields by kind, key and path', () => {
    const work = new OldWorkModel({
      title: 12,
      is_open: '0',
      cover_img: { width: '690', height: 460 },
      pictures: [{ url: 'a.svg' }, null, 'b.svg', [1], { url: 'c.svg' }],
      links: { next: '/page/2' },
      events: { click: { url: 'x' } },
      styles: ['北歐', 3, null, {}],
      rooms: ['2', 1.9, 'x'],
      extra: { a: 1 },
    });
    expect(work).toMatchObject({
      title: '12',
      isOpen: false,
      next: '/page/2',
      label: '12!',
      extra: { a: 1 },
    });
    expect(work.cover.isWide).toBe(true);
    // Entries that are no objects are dropped, not turned into empty pictures: two of the five are
    // left.
    expect(work.pictures.map(({ url }) => url)).toEqual(['a.svg', 'c.svg']);
    expect(work.click?.url).toBe('x');
    // Lists of plain values keep their length instead: null and {} become '' in their places, just
    // as 'x' becomes 0 in `rooms`.
    expect(work.styles).toEqual(['北歐', '3', '', '']);
    expect(work.rooms).toEqual([2, 1, 0]);
  });

  // The last case has the right keys with values of the wrong type, down to an empty `click`,
  // which an optional model reads as undefined.
  it.each([
    undefined,
    null,
    'text',
    7,
    [],
    { cover_img: 'x', pictures: {}, links: [], events: { click: {} } },
  ])('is complete when read from %j', (json) => {
    const { isOpen, isCollect, cover, pictures, next, click, styles, extra } = new OldWorkModel(json);
    expect({ isOpen, isCollect, pictures, next, click, styles, extra }).toEqual({
      isOpen: true,
      isCollect: false,
      pictures: [],
      next: '',
      click: undefined,
      styles: [],
      extra: {},
    });
    // A single model is there even without data, so `cover.aspectRatio` can be read without a
    // check; its default makes it 1 where a plain number would be 0.
    expect(cover).toBeInstanceOf(ImageModel);
    expect(cover.aspectRatio).toBe(1);
  });

  it('holds its own kind', () => {
    // One for the root, three for the first child with its two, one for the second: 1 + 3 + 1.
    expect(new RegionModel({ children: [{ children: [{}, {}] }, {}] }).count).toBe(5);
  });

  it('writes what it reads, under the keys of the server', () => {
    const json = {
      title: '光之居',
      is_open: false,
      is_collect: true,
      cover_img: { url: 'a.svg', width: 3, height: 4, aspect_ratio: 0.75 },
      pictures: [{ url: 'b.svg', width: 0, height: 0, aspect_ratio: 1 }],
      links: { next: '/2' },
      events: { click: undefined },
      styles: ['北歐'],
      rooms: [2],
      extra: {},
    };
    // The picture above has to spell out its zeros and its ratio of 1, because the writer puts in
    // empty and default values too. `toEqual` passes over members that are undefined, such as
    // `click`.
    expect(new OldWorkModel(json).toJson()).toEqual(json);
  });

  it('tells its observers when a live field changes', () => {
    const work = new OldWorkModel({});
    const seen: boolean[] = [];
    // An autorun runs once at the start, which accounts for the first false.
    const stop = autorun(() => seen.push(work.isCollect));
    work.isCollect = true;
    stop();
    expect(seen).toEqual([false, true]);
    expect(work.toJson().is_collect).toBe(true);
  });

  it('shows on every record of a thing what belongs to the thing', () => {
    const saves = { isSaved: shared('work', from('is_saved', flag)), count: shared('work', int) };
    const Page = Model(saves);
    const Card = Model({ count: shared(({ type }) => String(type), text) });
    // Card and page both come to the key 'work 7 count': the id becomes part of a text, where 7
    // and '7' look alike. The box holds the raw value, so the card shows '13' where the page
    // counts with 13.
    const card = new Card({ id: '7', type: 'work', count: '12' });
    const [other, article] = [
      new Card({ id: 8, type: 'work', count: 3 }),
      new Card({ id: 7, type: 'article' }),
    ];
    const page = new Page({ id: 7, count: 13, is_saved: false });
    const seen: string[] = [];
    autorun(() => seen.push(card.count));
    page.count++;
    page.isSaved = true;
    const later = new Page({ id: 7 }); // a reply that doesn't speak of it
    expect([later.isSaved, later.count, other.count, article.count]).toEqual([true, 14, '3', '']);
    expect(seen).toEqual(['13', '14']);
    // Without an id a record gets a box of its own, so the true of the first must not turn up in
    // the second.
    expect(new Page({ is_saved: true }).isSaved && new Page().isSaved).toBe(false);
    forgetMarks();
    // Forgetting turns true into false and leaves other values alone, so the count stays.
    expect([page.isSaved, page.count]).toEqual([false, 14]);
  });

  it('keeps what somebody changes against an answer to an older question, and against no newer one', async () => {
    const Work = Model({ isSaved: shared('work', from('is_saved', flag)) });
    const client = new JsonClient({ baseUrl: 'https://homes.test/', receiveTimeout: 15, layers: [] });
    client.transport = async (request) => {
      await clock.wait(500);
      return { request, status: 200, headers: new Headers(), data: { id: 9, is_saved: false } };
    };
    const ask = async () => new Work(await client.get('works/9'));
    const time = driveClock();
    // Not awaited, since the change has to fall between the question and its answer.
    const older = ask();
    new Work({ id: 9 }).isSaved = true;
    await time.advance(500);
    expect((await older).isSaved).toBe(true);
    // An answered question stays open for another 2000 ms. Without this wait the older one would
    // still count as open, and the newer answer would be turned away as well.
    await time.advance(2000);
    const newer = ask();
    await time.advance(500);
    expect((await newer).isSaved).toBe(false);
    time.release();
  });

  it('uses the readers that it names', () => {
    const fields = { count: int, isNew: flag.or(true) };
    const json = { count: '12.7', isNew: 'yes' };
    // Strict finds no whole number in '12.7' and no flag in 'yes', which leaves 0 and the default;
    // loose cuts to 12 and takes 'yes' for a no, whatever the default.
    expect(new (Model(fields))(json)).toMatchObject({ count: 0, isNew: true });
    expect(new (Model(fields, loose))(json)).toMatchObject({ count: 12, isNew: false });
  });
});

describe('lenient readers', () => {
  it.each([
    // value, int (strict, loose), text, flag (strict with a default of true, loose), double
    [undefined, 0, 0, '', true, false, 0],
    [null, 0, 0, '', true, false, 0],
    [12, 12, 12, '12', true, true, 12],
    [-1.9, -1, -1, '-1.9', true, true, -1.9],
    [0, 0, 0, '0', false, false, 0],
    [true, 1, 1, 'true', true, true, 1],
    [false, 0, 0, 'false', false, false, 0],
    [' 12 ', 12, 12, ' 12 ', true, false, 12],
    ['-0x1F', -31, -31, '-0x1F', true, false, 0],
    ['1.5', 0, 1, '1.5', true, false, 1.5],
    ['1', 1, 1, '1', true, true, 1],
    ['TRUE', 0, 0, 'TRUE', true, true, 0],
    ['0', 0, 0, '0', false, false, 0],
    ['False', 0, 0, 'False', false, false, 0],
    ['yes', 0, 0, 'yes', true, false, 0],
    ['', 0, 0, '', true, false, 0],
    ['12 坪', 0, 0, '12 坪', true, false, 0],
    [{}, 0, 0, '', true, false, 0],
    [[1], 0, 0, '', true, false, 0],
  ])('%j', (value, strictInt, looseInt, asText, strictFlag, looseFlag, asDouble) => {
    // '-0x1F' gives -31 because the sign is matched apart from the digits: `Number` reads '0x1F'
    // but not '-0x1F'. '1.5' is 0 to strict; loose then falls back to the truncated double, 1.
    expect([strict.int(value), loose.int(value)]).toEqual([strictInt, looseInt]);
    expect([strict.text(value), loose.text(value)]).toEqual([asText, asText]);
    // With a default of true, what strict takes for missing comes out true, while a real no stays
    // false.
    expect([strict.flag(value, true), loose.flag(value)]).toEqual([strictFlag, looseFlag]);
    expect([strict.double(value), loose.double(value)]).toEqual([asDouble, asDouble]);
  });
});
