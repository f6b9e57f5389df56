/*
 * Tests the user page's controller and the sender of home cards on one shared `ground`, which
 * records requests in `sent`. Each test begins signed out, with that record and the toast's calls
 * emptied. The first four open the controller and watch what a sign-in, a sign-out or an outdated
 * token does to it. The last two replace the chat's `send`, so that what goes to each company can
 * be read from the arguments of its calls.
 */
import { layers, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import * as consult from '../../actions/consult_manager';
import { imManager } from '../../im/im_manager';
import { DecorationItem, decorationDataManager } from '../../models/decoration_data';
import { notificationManager } from '../../ui/notification';
import { signOut, userInfoManager, VersionCacheManager } from '../../user';
import { DecorationSender, Receiver } from './decoration_sender';
import { UserController } from './user_controller';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
// The record is emptied after the sign-out and the reset, so that requests made by these two don't
// count in the test. `mockClear` forgets the calls but keeps the mocked return value.
beforeEach(async () => {
  await signOut();
  await ground.standIn('reset', {});
  ground.sent.length = 0;
  toast.mockClear();
});

const openPage = () => ground.open('TabPage', {}, () => new UserController());

it('asks for everything once as it opens, though its tab is chosen then, too', async () => {
  await ground.signIn('homeOwner');
  // What the sign-in itself asked for would otherwise be compared, too.
  ground.sent.length = 0;
  const page = openPage();
  // Sent right after opening, while the first loading is still under way.
  notificationManager.send('TabSelected', 'Mine');
  await vi.waitFor(() => expect([page.userBean?.userName, page.decorationStatus]).toEqual(['小澄', 'known']));
  const asked = ground.sent.map(({ path }) => path);
  // A set drops repeated paths, so the lists differ as soon as one path was asked for twice.
  expect(asked).toEqual([...new Set(asked)]);
});

it('forgets the user at once, whatever is still on its way', async () => {
  await ground.signIn('homeOwner');
  const page = openPage();
  await vi.waitFor(() => expect(page.userBean?.userName).toBe('小澄'));
  await ground.order({ path: 'v1/app_usercenter_index', delay: 100, body: { data: { uname: '小澄' } } });
  await ground.signIn('homeOwner');
  await signOut();
  expect(page.userBean).toBeUndefined();
  // Twice the delay of 100 ms, so that the late answer has had time to come in and bring the user
  // back.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(page.userBean).toBeUndefined();
});

it('takes who has an outdated token for a visitor, whom a tap leads to the sign-in', async () => {
  VersionCacheManager.setAccessToken('outdated');
  const page = openPage();
  await vi.waitFor(() => expect(userInfoManager.isLogin).toBe(false));
  page.onUserHeaderTap();
  expect(ground.pages.at(-1)).toBe('LoginPage');
});

it.each([
  ['homeOwner', 1],
  ['designer', 0],
] as const)(
  'whoever signs in to send a home to companies can choose them, unless it is a designer: %s',
  async (who, sheets) => {
    // Nobody is signed in yet, so the sign-in page is on top and the choice of companies has to
    // wait for it. `home` is declared further down, but it is read only when the test runs.
    openPage().onDecorationSend(new DecorationItem(home));
    const loginPage = layers.top;
    await ground.signIn(who);
    loginPage?.close(true);
    await loginPage?.closed;
    const opened = layers.open.filter(({ kind }) => kind === 'sheet');
    expect(opened).toHaveLength(sheets);
    // The layers are shared between tests, so a sheet left open would be counted in the next one.
    for (const sheet of opened) sheet.close();
  },
);

const companies = ['木白', '拾光'].map((name, i) => new Receiver({ name, user_id: `${11 + i}` }));
const home = { id: 1, nickname: '小澄', number: { contact: '02-7700-0123' } };

it('sends one card to each company, and again only to those that have none', async () => {
  const ready = vi.spyOn(imManager, 'ready').mockResolvedValue();
  const history = vi.spyOn(imManager.message, 'history').mockResolvedValue([]);
  const refusal = new Error('無法傳送訊息給對方');
  // The first card arrives and all later ones are refused, until the mock is changed below.
  const send = vi.spyOn(imManager.message, 'send').mockResolvedValueOnce({}).mockRejectedValue(refusal);
  const sender = new DecorationSender(new DecorationItem(home));
  for (const company of companies) sender.toggle(company);
  expect(await sender.send()).toBe(false);
  expect(toast).toHaveBeenLastCalledWith('拾光沒有收到：無法傳送訊息給對方');
  // Only 12 is tried again. As nobody receives a card this time, the toast tells of a failure as a
  // whole instead of naming one company.
  expect(await sender.send()).toBe(false);
  expect(toast).toHaveBeenLastCalledWith('發送裝修需求失敗：無法傳送訊息給對方');
  send.mockResolvedValue({});
  expect(await sender.send()).toBe(true);
  expect(toast).toHaveBeenLastCalledWith('已發送');
  // Company 11 got its card at the first attempt and isn't asked again; 12 is tried in all three.
  expect(send.mock.calls.map(([, uid]) => uid)).toEqual(['11', '12', '12', '12']);
  sender.dispose();
  for (const spy of [ready, history, send]) spy.mockRestore();
});

it('sends no card before it has a number to call', async () => {
  const send = vi.spyOn(imManager.message, 'send').mockResolvedValue({});
  const form = vi.spyOn(consult, 'showConsultDialog').mockResolvedValueOnce(undefined).mockResolvedValue({});
  const sender = new DecorationSender(new DecorationItem({ ...home, number: {} }));
  sender.toggle(companies[0]);
  expect(await sender.send()).toBe(false); // the form was closed
  expect(send).not.toHaveBeenCalled();

  // Once the form has been filled in, the number is found in the refreshed homes, not in the item
  // the sender was made with.
  vi.spyOn(decorationDataManager, 'refresh').mockImplementation(async () => {
    decorationDataManager.known = [new DecorationItem(home)];
    return decorationDataManager.known;
  });
  expect(await sender.send()).toBe(true);
  expect(JSON.parse(send.mock.calls[0][0])).toMatchObject({ name: '小澄', tel: '02-7700-0123' });
  expect(form).toHaveBeenCalledTimes(2);
  sender.dispose();
});
