/*
 * Checks first the rules that choose a popup, then the manager that shows what they chose. The
 * rules are asked directly, with arrivals that tell a new visit from a way back or a follow-up.
 * For the manager, pages are opened as named layers, the two requests are answered from `notice`
 * and `popups`, and dialogs are counted while the driven clock moves on. Stored marks are removed
 * before each test, since they outlive the objects that set them.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import { SpManager } from '@atrio/cache';
import type { JsonMap } from '@atrio/network';
import { layers } from '@atrio/toolkit';
import { configure } from 'mobx';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { jsonClient } from '../network';
import { currentTab } from '../ui/current_tab';
import { PopupManager } from './popup_manager';
import { PopupItemModel } from './popup_model';
import { PopupRules } from './popup_rules';

// The tests set observables such as `currentTab.coachMark` outside of actions, which MobX would
// otherwise warn about.
configure({ enforceActions: 'never' });

const popup = (fields: object) => new PopupItemModel({ location: 201, component: 'text', ...fields });
const quotation = { component: 'form', content_type: 'valuation' };
const aboutWork = { type: 'before_quoted_price_work_detail_popbox', sourceType: 'work', sourceId: '7' };

const time = driveClock(new Date(2026, 2, 7, 20));
beforeEach(async () => {
  await SpManager.init();
  SpManager.remove('PopupOnce');
  SpManager.remove('PopupOnceADay');
});

describe('how often a popup appears', () => {
  const rulesFor = (...popups: PopupItemModel[]) => Object.assign(new PopupRules(), { popups });

  it('offers a quotation on every third visit; coming back is none', () => {
    const offer = popup({ id: 1, appear_rule: 0, ...quotation });
    const rules = rulesFor(offer);
    const visits = [{}, { showAgain: true }, {}, { didPop: true }, {}, {}];
    // Only the plain arrivals count, here the first, third, fifth and sixth entries. As visits 1
    // to 4 they give true, false, false, true.
    expect(visits.map((arrival) => rules.canShow(201, offer, arrival))).toEqual([
      true,
      false,
      false,
      false,
      false,
      true,
    ]);
    // Rule 0 is for quotations; another popup with it isn't shown even on the first visit.
    expect(rules.canShow(201, popup({ id: 2, appear_rule: 0 }))).toBe(false);
  });

  it('shows some once ever and some once a day, over restarts', async () => {
    const [once, daily] = [popup({ id: 1, appear_rule: 1 }), popup({ id: 2, appear_rule: 2 })];
    // New rules for each question stand for a restart, so the answer can rest only on what was
    // stored. Being allowed to show already uses up the turn: nothing here calls `addShowList`.
    const ask = () => [once, daily].map((one) => new PopupRules().canShow(201, one));
    expect(ask()).toEqual([true, true]);
    expect(ask()).toEqual([false, false]);
    await time.advance(24 * 3_600_000);
    expect(ask()).toEqual([false, true]);
  });

  const again = { showAgain: true };
  /** Arrives anew each time, with the list loaded anew; each popup is closed at once. */
  const visitor = (...appearRules: number[]) => {
    // The rules stay for the whole series while their popups are replaced at each arrival, so what
    // was shown has to be known by id, not by object.
    const rules = new PopupRules();
    return (arrival: object) => {
      rules.popups = appearRules.map((appear_rule, index) => popup({ id: index + 1, appear_rule }));
      const chosen = rules.choose(201, arrival);
      if (chosen) rules.addShowList(chosen);
      return chosen?.id;
    };
  };

  it('ends a round when all have been shown, whatever stands between them', () => {
    expect([{}, again, again, again, again].map(visitor(4, 3, 3, 1))).toEqual([1, 2, 3, 4, undefined]);
  });

  it('rotates: one after another, then from the start when the tab is tapped', () => {
    const next = visitor(3, 3);
    expect([{}, again, again].map(next)).toEqual([1, 2, undefined]);
    // Coming back shows nothing and leaves the rotation alone; the next plain arrival starts at 1
    // and its follow-up goes on to 2.
    expect([{ didPop: true }, {}, again].map(next)).toEqual([undefined, 1, 2]);
    // A tap on the tab starts at 1 as well, but its follow-up brings no second popup.
    expect([{ isTab: true }, again].map(next)).toEqual([1, undefined]);
  });
});

describe('popups on a page', () => {
  let popups: object[];
  let notice: JsonMap;
  let manager: PopupManager;
  const get = vi.spyOn(jsonClient, 'get');
  const openPage = (name: string) => layers.show(() => null, { name });
  const dialogs = () => layers.open.filter(({ kind }) => kind === 'dialog');

  beforeEach(() => {
    // An upgrade notice with id 0 is dropped by the manager, so the tests that want one set
    // another id.
    notice = { id: 0 };
    // A manager loads its lists once and remembers a shown upgrade, so each test needs its own.
    manager = new PopupManager();
    get
      .mockReset()
      .mockImplementation(async (path) =>
        path.includes('upgrade') ? notice : { data: { popboxs: popups } },
      );
  });
  // A layer left open would be the page in front, or lie over it, in the next test.
  afterEach(() => {
    for (const layer of layers.open) layer.close();
  });

  it('shows them one at a time, however often it is asked', async () => {
    popups = [1, 2].map((id) => ({ id, location: 201, appear_rule: 1, delay_seconds: 1 }));
    openPage('WorksDetailPage');
    void manager.showAtLocation(201);
    void manager.showAtLocation(201);
    await time.advance(1000);
    // One request for the upgrade notice and one for the popups; the second call waits for the
    // same loading and then finds the page busy.
    expect(get).toHaveBeenCalledTimes(2);
    expect(dialogs()).toHaveLength(1);
    dialogs()[0].close();
    // 300 ms of pause after the closing, then the popup's own delay of 1000 ms.
    await time.advance(1300);
    expect(dialogs()).toHaveLength(1);
    dialogs()[0].close();
    await time.advance(1300);
    expect(dialogs()).toEqual([]);
  });

  it.each([0, 5])('rotates none for who comes back, not even after another (%s s to wait)', async (delay) => {
    popups = [1, 3, 3].map((rule, id) => ({ id, location: 201, appear_rule: rule, delay_seconds: delay }));
    openPage('WorksDetailPage');
    if (delay) void manager.showAtLocation(201); // left before it came
    await time.advance(0);
    // With a delay, the first popup is still on its way and this call only marks its follow-up as
    // a way back. Without one, this call brings the popup itself and hands `didPop` on.
    void manager.showAtLocation(201, { didPop: true });
    await time.advance(5000);
    dialogs()[0].close();
    // Long enough for another popup, had one been chosen: 300 ms of pause and 5 s of delay.
    await time.advance(5300);
    expect(dialogs()).toEqual([]);
  });

  it('rotates for who had gone back and on to another page before the list came', async () => {
    popups = [1, 2].map((id) => ({ id, location: 201, appear_rule: 3 }));
    void manager.showAtLocation(201);
    void manager.showAtLocation(201, { didPop: true });
    openPage('WorksDetailPage');
    // All three calls go on after the list has come and find this page in front. The first makes
    // it busy, the second sets `didPop` for the follow-up and this one clears it again, so
    // rotation goes on.
    void manager.showAtLocation(201);
    await time.advance(0);
    dialogs()[0].close();
    await time.advance(300);
    expect(dialogs()).toHaveLength(1);
  });

  it('waits until nothing else lies over the page, and is not lost meanwhile', async () => {
    popups = [{ id: 1, location: 100, appear_rule: 1 }];
    currentTab.coachMark = 1;
    openPage('TabPage');
    void manager.showAtLocation(100);
    // The popup is chosen only once the screen is free, so a popup that may appear once isn't used
    // up by waiting.
    await time.advance(5000);
    expect(dialogs()).toEqual([]);
    const alert = layers.show(() => null, { kind: 'dialog' });
    currentTab.coachMark = undefined;
    await time.advance(5000);
    expect(dialogs()).toEqual([alert]);
    alert.close();
    await time.advance(300);
    expect(dialogs()).toHaveLength(1);
  });

  it('does not follow to another page, not even of the same kind', async () => {
    popups = [{ id: 1, location: 201, appear_rule: 1, delay_seconds: 5 }];
    const work = openPage('WorksDetailPage');
    void manager.showAtLocation(201);
    await time.advance(2000);
    // Same name and location, but another layer id, by which the manager tells the pages apart.
    openPage('WorksDetailPage');
    await time.advance(4000);
    expect(dialogs()).toEqual([]);
    work.close();
  });

  it('lets who comes back from the pictures of a work see it first', async () => {
    popups = [{ id: 1, location: 201, appear_rule: 1, delay_seconds: 5 }];
    openPage('WorksDetailPage');
    void manager.showAtLocation(201);
    await time.advance(2000);
    const pictures = openPage('WorksBrowserSinglePage');
    await time.advance(2900);
    pictures.close();
    await time.advance(0);
    // The delay starts anew on the way back: 4900 and 100 ms make the full 5 s. Had it run on
    // under the pictures, 100 ms would have been left.
    await time.advance(4900);
    expect(dialogs()).toEqual([]);
    await time.advance(100);
    expect(dialogs()).toHaveLength(1);
  });

  it.each([
    ['HomePage', 100, {}, { type: 'before_quoted_price_index_page_popbox' }],
    ['WorksDetailPage', 201, { extra: aboutWork }, aboutWork],
  ])(
    'offers a quotation in the name of %s, also after another popup',
    async (name, location, arrival, source) => {
      // The plain popup comes first, so the quotation is reached by the follow-up call, which has
      // to carry `extra` along.
      popups = [{}, quotation].map((fields, id) => ({ id, location, appear_rule: 1, ...fields }));
      openPage(name);
      void manager.showAtLocation(location, arrival);
      await time.advance(0);
      dialogs()[0].close();
      await time.advance(300);
      // Polled for, since the code of the quotation dialog may still be loading when the pause is
      // over.
      await vi.waitFor(() => expect(dialogs()[0]?.render()).toMatchObject({ props: source }));
    },
  );

  it('asks for the upgrade also who came to home by way of a link', async () => {
    notice = { id: 3, is_remind_upgrade: true };
    popups = [];
    openPage('HomePage');
    const linked = openPage('ThemeListPage');
    void manager.showAtLocation(100);
    await time.advance(5000);
    expect(dialogs()).toEqual([]);
    linked.close();
    await time.advance(0);
    // Once home is in front again, the manager waits out the pause before it looks whether the
    // screen is free.
    await time.advance(300);
    expect(dialogs()).toHaveLength(1);
  });

  it('asks for the upgrade first, only at home, and holds on to it', async () => {
    notice = { id: 3, is_remind_upgrade: true };
    popups = [100, 201].map((location) => ({ id: location, location, appear_rule: 4 }));
    openPage('HomePage');
    void manager.showAtLocation(100);
    void manager.showAtLocation(100);
    await time.advance(0);
    // Going back must not close the upgrade dialog; below, the test closes the layer itself.
    await layers.back();
    expect(dialogs()).toHaveLength(1);
    expect(dialogs()[0].isDismissible).toBe(false);
    dialogs()[0].close();
    // What opens now is the popup for home; the upgrade isn't asked for twice by one manager.
    await time.advance(300);
    expect(dialogs()).toHaveLength(1);
    dialogs()[0].close();
    await time.advance(300);
    // The popup left in the list belongs to location 201, so home has nothing more to show.
    expect(dialogs()).toEqual([]);
  });
});
