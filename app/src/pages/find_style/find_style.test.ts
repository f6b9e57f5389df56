/*
 * Checks what the style page asks the platform for when its menus and its strip of styles are
 * used. Before each test a new controller is opened, and both its works and its menus are awaited.
 * The tests then call the methods that the page's elements call, and compare the parameters of the
 * latest question, the events told and the works listed.
 */
import type { DropDownChoices } from '@atrio/widgets';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { FindStyleController } from './find_style_controller';

const ground = await startGround();
const { works } = ground.platform.run.world;
const told = vi.spyOn(FirebaseEventV2, 'findStyleFilter').mockReturnValue();
let page: FindStyleController;

beforeEach(async () => {
  page = ground.open('FindStylePage', {}, () => new FindStyleController());
  await vi.waitFor(() => expect(page.list.status).toBe('content'));
  // The menus are filled by a request separate from the works, and the tests find their choices by
  // text, so both have to be there first.
  await vi.waitFor(() => expect(page.filters.kinds.items).not.toEqual([]));
  // Drops the calls made while the page opened, so that a test sees its own events alone.
  told.mockClear();
});

const asked = () => page.list.question;

/** Marks these texts alone, as a person does before the menu is confirmed. */
function mark<Data>(choices: DropDownChoices<Data>, ...texts: string[]) {
  // Choices left from an earlier confirmation would otherwise count as well. What is returned is
  // the list of items that the confirm handlers take.
  choices.reset();
  for (const text of texts) choices.tap(choices.items.find((item) => item.text === text)!);
  return choices.confirm();
}

it('asks for the works as all menus together narrow them, in every style', async () => {
  const { filters } = page;
  filters.onKindDropDownItemsConfirm(mark(filters.kinds, '老屋翻新', '新成屋'));
  // Tapped in the order 廚房, 客廳, but expected below as 客廳_廚房 and as "1,3": the order of tapping
  // doesn't reach the event or the question.
  filters.onSpaceMenuItemsConfirm(mark(filters.spaces, '廚房', '客廳'));
  // The lower end of 15.2 is expected as 15, both in the event and in the question.
  filters.size.slide({ start: 15.2, end: 40 });
  filters.onSizeConfirmTap();
  filters.budget.choose(filters.budget.presets[2]);
  filters.onBudgetConfirmTap();
  expect(told.mock.calls).toEqual([
    ['dv_kind', '屋況_1_3'],
    ['dv_space', '空間_客廳_廚房'],
    ['dv_acreage', '坪數_15to40'],
    ['dv_budget', '預算_150_250萬;'],
  ]);
  const answers = { filter_kind: '1,3', filter_space: '1,3', filter_size_range: '15,40', filter_budget: '3' };
  expect(asked()).toEqual({ filter_style: '1', ...answers });

  page.onStyleClassItemTap(1);
  // Index 1 is the style with id 2. The controller lets 300 ms pass before it asks, hence the
  // wait; the menus' answers must survive the change of style.
  await vi.waitFor(() => expect(asked()).toEqual({ filter_style: '2', ...answers }));
  const wanted = works.filter(
    ({ styleId, kindId, size, budget }) =>
      styleId === 2 && [1, 3].includes(kindId) && size >= 15 && size <= 40 && budget >= 150 && budget <= 250,
  );
  // Without this, two empty lists would count as a match below.
  expect(wanted).not.toEqual([]);
  await vi.waitFor(() => expect(page.list.status).toBe('content'));
  expect(page.list.items.map(({ id }) => Number(id))).toEqual(wanted.map(({ id }) => id));
});

it('takes a filter back when its menu is confirmed without a choice', () => {
  const { filters } = page;
  const highlighted = () => filters.dropDownController.statuses.map(({ isHighlighted }) => isHighlighted);
  const confirm = (kind: string[], space: string[]) => {
    // The indexes follow `menuTitles`: 0 is the kind, 1 the size, 2 the space. The budget, at 3,
    // is never touched and stays unlit throughout.
    filters.dropDownController.show(0);
    filters.onKindDropDownItemsConfirm(mark(filters.kinds, ...kind));
    filters.dropDownController.show(1);
    filters.onSizeConfirmTap();
    filters.dropDownController.show(2);
    filters.onSpaceMenuItemsConfirm(mark(filters.spaces, ...space));
  };
  filters.size.choose(filters.size.presets[0]);
  // Both choices mean no limit but are sent differently: the kind lists every id, while 全部 carries
  // no data and gives an empty `filter_space`. Each still counts as a choice, so its title is
  // highlighted.
  confirm(['不限'], ['全部']);
  expect(asked()).toEqual({
    ...{ filter_style: '1', filter_size: '1', filter_space: '' },
    filter_kind: ground.platform.run.world.options.kind.map(({ id }) => id).join(),
  });
  expect(highlighted()).toEqual([true, true, true, false]);

  filters.size.typeMin('20');
  filters.size.typeMin(''); // emptied again
  confirm([], []);
  // The kind and the size vanish from the question, whereas the space keeps its key with an empty
  // value.
  expect(asked()).toEqual({ filter_style: '1', filter_space: '' });
  expect(highlighted()).toEqual([false, false, false, false]);
});

it('lets the strip of styles rest on a style, and loads only the one it comes to rest on', () => {
  vi.useFakeTimers();
  const last = page.styleClassList.length - 1;
  const refresh = vi.spyOn(page.list, 'refresh');
  const draw = (...positions: number[]) => {
    for (const position of positions) page.onClassDrag(position);
    page.onPointerUp();
    return page.classIndex;
  };
  // The last movement decides the rounding: from 0.2 up to 1.1 goes on to 2, while the next line,
  // from 1.9 down to 1.1, falls back to 1.
  expect(draw(0.2, 1.1)).toBe(2);
  expect(draw(1.9, 1.1)).toBe(1);
  expect(draw(3, last + 0.8)).toBe(last);
  vi.advanceTimersByTime(300);
  // The position is held at `last`, which is already the chosen style, so no further loading is
  // scheduled and the single refresh counted below remains the only one.
  expect(draw(last + 0.5)).toBe(last);
  vi.advanceTimersByTime(300);
  expect(refresh).toHaveBeenCalledOnce();
  expect(asked()).toEqual({ filter_style: `${page.styleClassList[last].pageId}` });
  vi.useRealTimers();
});
