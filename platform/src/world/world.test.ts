/*
 * Builds one world from a fixed seed and moment and checks what must hold for its data as a whole:
 * the same input gives the same world, ids are unique, references resolve, and special cases occur
 * next to ordinary ones. The tests share that world and only read it, so they can run in any
 * order.
 */
import { expect, test } from 'vitest';
import { createWorld, type World } from '.';

/**
 * `Date.UTC` counts months from 0, so 4 is May. With a fixed moment instead of the clock, a
 * failure can be repeated.
 */
const now = Date.UTC(2026, 4, 20);
const world = createWorld(1, now);

const ids = (list: { id: number }[]): Set<number> => new Set(list.map(({ id }) => id));

test('the same seed and moment give the same world, another seed another one', () => {
  // The second build in the same process also shows up draws that bypass the seed, and lists that
  // the first build changed.
  expect(createWorld(1, now)).toEqual(world);
  expect(createWorld(2, now).works[0].name).not.toBe(world.works[0].name);
});

test('every reference leads to something', () => {
  // The editorial account is kept outside `companies`, yet records may refer to it.
  const companies = ids([...world.companies, world.editorial]);
  // Keyed by field name: wherever the walk meets such a field, its ids must be in the set. The
  // added 0 is the value for "no work" or "no article"; the other fields must not hold it. A new
  // reference field is checked only once it is listed here.
  const sets: Record<string, Set<number>> = {
    companyId: companies,
    workId: ids(world.works).add(0),
    articleId: ids(world.articles).add(0),
    userId: ids(world.users),
    caseId: ids(world.cases),
    regionId: ids(world.options.region),
    styleId: ids(world.options.style),
    spaceId: ids(world.options.space),
    colorId: ids(world.options.img_colors),
    kindId: ids(world.options.kind),
    roomId: ids(world.options.room),
    hallId: ids(world.options.hall),
    bathId: ids(world.options.bath),
    stageId: ids(world.options.construction_stage),
    styleIds: ids(world.options.style),
    articleIds: ids(world.articles),
    videoIds: ids(world.videos),
    workIds: ids(world.works),
    elementIds: ids(world.options.element),
    serviceRegionIds: ids(world.options.region),
  };
  const broken = new Set<string>();
  let checked = 0;
  // Goes through all nested records and has no memory of where it has been, so a record that
  // contained itself would make it run without end. Pictures are met several times, under their
  // work, as covers and in `world.pictures`.
  const walk = (value: unknown, path: string): void => {
    if (typeof value !== 'object' || value === null) return;
    for (const [key, item] of Object.entries(value)) {
      const known = sets[key];
      // Treats a single id and a list alike: 5 becomes [5] and [1, 2] stays [1, 2]. An optional
      // field that is present but undefined counts as broken.
      const wanted = known ? [item].flat() : [];
      checked += wanted.length;
      if (wanted.some((id) => !known.has(id as number))) broken.add(`${path}.${key} ${wanted}`);
      // Array positions are left out of the path, so the same fault in many works is reported as
      // `world.works.companyId` and not once for each position.
      walk(item, Number.isNaN(Number(key)) ? `${path}.${key}` : path);
    }
  };
  walk(world, 'world');
  expect([...broken]).toEqual([]);
  // Without this the test would also pass if the walk found no references at all, for example
  // after the fields were renamed.
  expect(checked).toBeGreaterThan(10_000);

  const resources = {
    img: world.pictures,
    work: world.works,
    article: world.articles,
    topic: world.themes,
    video: world.videos,
    company: world.companies,
  };
  // Items name their target by kind and id, which the walk can't resolve. The comparison with
  // 'image' makes such an item fail, and it narrows the type so that `resources[kind]` compiles.
  for (const { items } of world.boards) {
    for (const { kind, sourceId } of items)
      expect(kind !== 'image' && ids(resources[kind]).has(sourceId), `${kind} ${sourceId}`).toBe(true);
  }
  const comments = ids(world.comments);
  // 0 marks a comment at the top, so only positive ids have to exist.
  expect(
    world.comments.filter(
      ({ topId, answeredId }) =>
        (topId > 0 && !comments.has(topId)) || (answeredId > 0 && !comments.has(answeredId)),
    ),
  ).toEqual([]);
});

test('ids are unique within each list, and pictures across all works', () => {
  // Takes the lists whose first entry has an id. An empty list is passed over, as its first entry
  // is undefined.
  const lists = Object.entries(world).filter(
    ([, list]) => Array.isArray(list) && typeof list[0] === 'object' && 'id' in list[0],
  );
  // Guards the filter: if it matched too little, the loop below would pass without checking much.
  expect(lists.length).toBeGreaterThan(20);
  // A set drops duplicates, so it is smaller than the list as soon as two ids agree. `pictures` is
  // among the lists, which puts the id formula in make_works.ts to the test.
  for (const [name, list] of lists as [string, { id: number }[]][])
    expect(ids(list).size, name).toBe(list.length);
});

// Each row gives the words for the test's name and a function that returns how many records match
// and how many there are.
test.each<[string, (world: World) => [count: number, all: number]]>([
  [
    'companies without a logo',
    ({ companies }) => [companies.filter(({ logo }) => !logo).length, companies.length],
  ],
  [
    'companies that take no calls',
    ({ companies }) => [companies.filter(({ phone }) => !phone).length, companies.length],
  ],
  [
    'companies without chat',
    ({ companies }) => [companies.filter(({ hasChat }) => !hasChat).length, companies.length],
  ],
  [
    'companies that take no consultations',
    ({ companies }) => [
      companies.filter(({ takesConsultations }) => !takesConsultations).length,
      companies.length,
    ],
  ],
  [
    'companies without labels',
    ({ companies }) => [
      companies.filter(({ serviceLabels }) => !serviceLabels.length).length,
      companies.length,
    ],
  ],
  [
    'certified companies',
    ({ companies }) => [
      companies.filter(({ certificate }) => certificate !== 'none').length,
      companies.length,
    ],
  ],
  [
    'long company names',
    ({ companies }) => [companies.filter(({ name }) => name.length > 16).length, companies.length],
  ],
  [
    'companies of the highest paid level',
    ({ companies }) => [companies.filter(({ paidLevel }) => paidLevel === 'vip').length, companies.length],
  ],
  ['works to turn around in', ({ works }) => [works.filter(({ panorama }) => panorama).length, works.length]],
  ['works with awards', ({ works }) => [works.filter(({ honors }) => honors.length).length, works.length]],
  [
    'works with a private budget',
    ({ works }) => [works.filter(({ budget }) => !budget).length, works.length],
  ],
  [
    'works without a kitchen picture',
    ({ works }) => [
      works.filter(({ pictures }) => !pictures.some(({ spaceId }) => spaceId === 3)).length,
      works.length,
    ],
  ],
])('there are some %s, and others', (_, count) => {
  const [some, all] = count(world);
  // Both ends are excluded: screens need an example with the feature and one without. New odds or
  // another seed can break this for rare cases.
  expect(some).toBeGreaterThan(0);
  expect(some).toBeLessThan(all);
});
