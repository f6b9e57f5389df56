/*
 * Drives the consultation page and the profile sheet through their controllers, against a test
 * platform that can be ordered to delay, refuse or lose an answer. The tests follow the answers
 * from the saved row, the draft, the platform or a profile into the form, and from there to what
 * the platform has recorded. They share one ground and one signed-in home owner, so what one test
 * leaves behind has to be cleared before the next.
 */
import { SpManager } from '@atrio/cache';
import { layers, routeManager, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { TableConsult } from '../../cache/tables';
import { DecorationItem } from '../../models/decoration_data';
import { ConsultController } from './consult_controller';
import { ConsultDialogController } from './consult_dialog_controller';

const ground = await startGround();
await ground.signIn('homeOwner');
/**
 * Silences the toasts and records them, so that a test can read what the user was told.
 */
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
/**
 * The platform's own record of consultations. It grows over the tests, so they compare its length
 * with an earlier one.
 */
const { consultations } = ground.platform.run.world;

/**
 * A row with all required answers. The tests spread it and change single columns.
 */
const row = {
  region_item: '1',
  room_item: '3',
  hall_item: '2',
  bath_item: '1',
  kind_item: '1',
  size: '30',
  budget_num: '200',
  sender_name: '陳 小姐',
  sender_contact: '0912345678',
  plat_time: '2027-03',
  call_time: '1,3',
};

// Closes the pages of the test before and drops its drafts and its saved row, which would
// otherwise fill the next form.
beforeEach(async () => {
  routeManager.pop('TabPage');
  SpManager.remove('ChatDrafts');
  await TableConsult.clear();
});

const openPage = () =>
  ground.open(
    'ConsultPage',
    { designId: '1', fromType: 'work', subType: '', worksId: '9' },
    () => new ConsultController(),
  );

it('takes nothing for chosen that the platform’s lists don’t have, or don’t have yet', async () => {
  // Holds the lists back, so that the row's text answers are in the form before its choices can be
  // looked up.
  await ground.order({ path: 'api/configs', delay: 300 });
  await new TableConsult({ ...row, kind_item: '99' }).save();
  const { form } = openPage();
  await vi.waitFor(() => expect(form.answers.name).toBe('陳 小姐'));
  // Region 1 is in the row, but without the lists it has no text, and the check stops there.
  expect(form.checkSubmitData()).toBe(false);
  expect(form.errors.region).toBe('房屋所在地不能為空');

  // The arrival of the lists checks the faulty row again and takes its error away without another
  // tap.
  await vi.waitFor(() => expect(form.home.regionText).toBe('台北市'));
  expect(form.errors.region).toBe('');
  // Now the region passes and the pattern fails, because kind 99 is in none of the lists.
  expect(form.checkSubmitData()).toBe(false);
  expect(form.errors).toMatchObject({ region: '', pattern: '屋況格局不能為空' });
});

// The name of a space and a full-width space counts as empty, since whitespace is taken out before
// the check.
it.each([
  ['size', '', '裝修面積不能為空'],
  ['budget', '', '裝修總預算不能為空'],
  ['name', ' \u3000', '正式稱呼不能為空'],
  ['name', '陳3', '暱稱只能輸入漢字或英文'],
  ['phone', '', '手機號不能為空'],
  ['phone', '091234567', '手機號格式不正確'],
  ['phone', '8869123456', '手機號格式不正確'],
] as const)('stops at a %s of "%s"', async (name, value, error) => {
  await new TableConsult(row).save();
  const { form } = openPage();
  // Passes once both the row and the lists have arrived, so the one value changed below is the
  // sole cause of the failure.
  await vi.waitFor(() => expect(form.checkSubmitData()).toBe(true));
  form.answers[name] = value;
  expect(form.checkSubmitData()).toBe(false);
  expect(form.errors[name]).toBe(error);
});

it('keeps the answers when they don’t arrive or are refused, says why, and asks the company only once', async () => {
  const before = consultations.length;
  await new TableConsult(row).save();
  const consult = openPage();
  await vi.waitFor(() => expect(consult.form.answers.name).not.toBe(''));
  // With a whole form the tap opens the terms before it waits for anything, so they are already
  // the top layer on the next line.
  const send = async () => {
    const sending = consult.onSubmitBtnTap();
    layers.top!.close(true); // the terms
    await sending;
  };

  // A cut connection gets the network message, a refusal its own words, and a refusal without
  // words the general text. The form stays open each time.
  for (const [answer, told] of [
    [{ status: 200, isCut: true }, '網絡請求失敗，請檢查網路鏈接後重試'],
    [{ status: 422, body: { message: '今日諮詢次數已達上限' } }, '今日諮詢次數已達上限'],
    [{ status: 500, body: {} }, '發送失敗'],
  ] as const) {
    await ground.order({ path: 'hyperf/clues/consult', ...answer });
    await send();
    expect(toast).toHaveBeenLastCalledWith(told);
    expect(ground.pages.at(-1)).toBe('ConsultPage');
  }

  await ground.order({ path: 'hyperf/clues/consult', isLost: true }); // it gets there all the same
  await send();
  // The question is found among those sent, so the tap counts as a success, and the result stands
  // in place of the form.
  expect(ground.pages.at(-1)).toBe('ConsultResultPage');
  expect(ground.pages.at(-2)).not.toBe('ConsultPage');
  // One more in all: the three failed attempts have left nothing behind.
  expect(consultations.length).toBe(before + 1);
  // The newest comes first. The name has lost its space, and ids and times of day have become
  // numbers.
  expect(consultations[0]).toMatchObject({
    companyId: 1,
    workId: 9,
    name: '陳小姐',
    roomId: 3,
    hallId: 2,
    planTime: '2027-03',
    callTimes: [1, 3],
  });
});

it('asks the platform for the last answers where this device has none; what has been typed stays', async () => {
  await ground.order({ path: 'hyperf/clues/last_message', delay: 100 });
  const { form } = openPage();
  // Typed while the platform's answer is still on its way, which then fills the other rows but not
  // this one.
  form.answers.name = '林先生';
  await vi.waitFor(() => expect(form.answers.size).toBe('30'));
  expect(form.answers).toMatchObject({ name: '林先生', phone: '0912345678', planTime: '2027年03月' });

  // Clearing takes out what was typed as well as what was filled in, the choices of the home
  // included.
  form.clearFormData();
  expect(form.answers).toMatchObject({ name: '', callTimes: [] });
  expect(form.home.regionText).toBe('');
});

it('waits with a tap for answers that are on their way, unless the back key calls it off', async () => {
  await ground.order({ path: 'hyperf/clues/last_message', delay: 200 });
  const consult = openPage();
  const waiting = consult.onSubmitBtnTap();
  // Ends the waiting and not the page. The tap then returns before the check, which is why no
  // errors appear.
  await layers.back();
  await waiting;
  expect(layers.top?.name).toBe('ConsultPage');
  expect(consult.form.errors).toEqual({});

  // Not awaited, as the tap goes on until somebody answers the terms.
  void consult.onSubmitBtnTap();
  await vi.waitFor(() => expect(layers.top?.kind).toBe('sheet')); // the terms
});

it('fills the gaps of an unfinished form from what was sent last, also where an older version has mixed them', async () => {
  // An unfinished row with nothing but a size. The phone can then come from the platform alone.
  await new TableConsult({ size: '40' }).save();
  // The remark is typed into a first page and has to turn up in the second, which reads the same
  // draft.
  openPage().form.answers.remark = '想要一張大餐桌';
  const { form } = openPage();
  await vi.waitFor(() => expect(form.answers.phone).toBe('0912345678'));
  expect(form.answers).toMatchObject({ size: '40', remark: '想要一張大餐桌' });

  // Clearing has to reach the saved row and the draft too, or the next page would bring the
  // answers back.
  form.clearFormData();
  expect(await TableConsult.one()).toBeUndefined();
  expect(openPage().form.answers.remark).toBe('');
});

it('adds a profile once, also when nobody has said that it has arrived', async () => {
  const { profiles } = ground.platform.run.world;
  const before = profiles.length;
  await new TableConsult({ ...row, size: '47' }).save();
  const dialog = ground.open('DecorationPage', {}, () => new ConsultDialogController());
  // Taken while the sheet is still the top layer, since a successful submit closes it.
  const closed = layers.top!.closed;
  await vi.waitFor(() => expect(dialog.form.checkSubmitData()).toBe(true));
  // The connection breaks off during the sending. One tap must still close the sheet with the
  // answers and leave exactly one new profile.
  await ground.order({ path: 'api/newUserProfiles', method: 'POST', isCut: true });
  await dialog.onSubmitBtnTap();
  expect(await closed).toMatchObject({ size: '47' });
  expect(profiles.length).toBe(before + 1);
});

it('changes a profile, takes out what was deleted, and hands back what was saved', async () => {
  const [profile] = ground.platform.run.world.profiles;
  // Gives the profile a remark, so that there is something to delete further down.
  profile.detail = '要安靜';
  const json = {
    id: 1,
    detail: profile.detail,
    region_cn: '台北市',
    room_cn: '3房',
    hall_cn: '2廳',
    bath_cn: '2衛',
    kind_cn: '新成屋',
  };
  const decorationItem = new DecorationItem({
    ...json,
    size: 32,
    budget_value: 220,
    nickname: '小澄',
    contact: '0912345678',
    number: { contact: '02-7700-0123 轉 10011' },
  });
  const dialog = ground.open('DecorationPage', { decorationItem }, () => new ConsultDialogController());
  const closed = layers.top!.closed;
  // The pattern has a text only after the lists have loaded and the profile's words have been
  // found in them.
  await vi.waitFor(() => expect(dialog.form.home.patternText).toBe('3房 2廳 2衛 新成屋'));
  // The emptied remark has to be sent as an empty `detail`, because the platform keeps what isn't
  // sent.
  Object.assign(dialog.form.answers, { size: '40', remark: '' });

  // The first tap meets the refusal and leaves the sheet open with its answers. The second goes
  // through.
  const refusal = { status: 422, body: { message: '檔案正在審核中' } };
  await ground.order({ path: 'api/newUserProfiles/1', ...refusal });
  await dialog.onSubmitBtnTap();
  expect(toast).toHaveBeenLastCalledWith('檔案正在審核中');
  await dialog.onSubmitBtnTap();
  // The sheet hands back the parameters it sent, so the size is a string here and a number in the
  // platform's profile.
  expect(await closed).toMatchObject({ size: '40', contact: '0912345678', bath: '2' });
  expect(profile).toMatchObject({ size: 40, detail: '' });
});
