/*
 * Runs the controllers of the account pages against a test platform: who may verify a phone, how a
 * number is bound or taken over, how a password is changed and an account deleted. The cases type
 * by setting fields and answer dialogs through the props of the top layer. They share ground,
 * toast spy and user, so each starts signed out with cleared records.
 */
import { SpManager } from '@atrio/cache';
import { testAccounts } from '@atrio/platform/test_settings';
import { layers, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { signOut, userInfoManager } from '../../user';
import { ChangePwdController } from './change_pwd_controller';
import { askToDelete } from './delete_account';
import { PhoneVerifyController } from './phone_verify_controller';
import { SafeController } from './safe_controller';

const { designer } = testAccounts;
const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
beforeEach(async () => {
  await signOut();
  await ground.standIn('reset', {});
  // Emptied after the sign-out and the reset, so that no request of theirs stays in the record;
  // setting the length keeps the same array.
  ground.sent.length = 0;
  toast.mockClear();
});

const lastCode = async () => (await ground.standIn('codes'))[0].code;

it('lets only home owners from outside verify a phone', async () => {
  const page = ground.open('SafePage', {}, () => new SafeController());
  await ground.signIn('designer');
  expect(page.canVerifyPhone).toBe(false);
  await ground.signIn('homeOwner');
  expect(page.canVerifyPhone).toBe(false);
  userInfoManager.regType = 'google';
  expect(page.canVerifyPhone).toBe(true);
});

it('keeps a number only with its code, and then for good', async () => {
  await ground.signIn('homeOwner');
  const page = ground.open('PhoneVerifyPage', {}, () => new PhoneVerifyController());
  page.phone = '0955123123';
  await page.onSendCodeClick();
  const code = await lastCode();
  // A code that is surely wrong: should the real one be 000000, 1 is used instead.
  page.code = code === '000000' ? '1' : '000000';
  await page.bindMobile();
  expect(toast).toHaveBeenLastCalledWith('驗證碼不正確');
  expect(userInfoManager.mobile).toBe('0912345678');
  page.code = code;
  await page.bindMobile();
  // The stored user is read, not the one in memory, since the number has to last beyond this
  // session's objects.
  expect(JSON.parse(SpManager.getString('user_info_key')).mobile).toBe('0955123123');
});

it('asks once more about a taken number without another code', async () => {
  await ground.signIn('homeOwner');
  const page = ground.open('PhoneVerifyPage', {}, () => new PhoneVerifyController());
  page.phone = designer.mobile;
  await page.onSendCodeClick();
  page.code = await lastCode();
  // The first round refuses the takeover and the second agrees to it. In the second, number and
  // code equal the kept proof, so bindMobile asks at once without binding again; hence the single
  // request below.
  for (const answer of ['cancelCallback', 'confirmCallback'] as const) {
    await page.bindMobile();
    const question = layers.top!.render() as { props: Record<typeof answer, () => void> };
    question.props[answer]();
  }
  await vi.waitFor(() => expect(userInfoManager.mobile).toBe(designer.mobile));
  expect(ground.sent.filter(({ path }) => path === 'v1/user/bind_mobile')).toHaveLength(1);
});

it('leads who has no phone to it first, and then to the password', async () => {
  await ground.signIn('homeOwner');
  userInfoManager.mobile = '';
  const page = ground.open('SafePage', {}, () => new SafeController());
  // Not awaited: it goes on after the phone page has closed.
  void page.onPasswordTap();
  expect(ground.pages.at(-1)).toBe('PhoneVerifyPage');
  userInfoManager.changeMobile('0955123123');
  layers.top!.close();
  await vi.waitFor(() => expect(ground.pages.at(-1)).toBe('ChangePwdPage'));

  layers.top!.close();
  userInfoManager.mobile = '';
  const asking = page.onPasswordTap();
  // The session ends while the phone page is still open, so closing that page mustn't lead on to
  // the password.
  await signOut();
  layers.top!.close();
  page.pop(); // with the session both have closed
  await asking;
  expect(ground.pages.at(-1)).not.toBe('ChangePwdPage');
});

it('takes a new password from a designer by e-mail, and sends it where the platform reads it', async () => {
  await ground.signIn('designer');
  const page = ground.open('ChangePwdPage', {}, () => new ChangePwdController());
  page.account = designer.email;
  await page.onSendCodeTap();
  // Each row changes one field and keeps the rest, so the answers follow the order of the checks:
  // 12345 has 5 digits, short has 5 letters, and longer has 6 but lacks its repetition until the
  // last row.
  const typed: [keyof ChangePwdController, string, string][] = [
    ['code', '12345', '請輸入正確的驗證碼'],
    ['code', await lastCode(), '請輸入新密碼'],
    ['password', 'short', '新密碼不能少於6位'],
    ['password', 'longer', '兩次密碼不一致'],
    ['passwordAgain', 'longer', '密碼修改成功'],
  ];
  for (const [field, text, answer] of typed) {
    Object.assign(page, { [field]: text });
    await page.onCompleteBtnTap();
    expect(toast).toHaveBeenLastCalledWith(answer);
  }
  expect(ground.sent.at(-1)).toMatchObject({ method: 'PATCH', query: { password: 'longer' } });
});

it('is signed out after a deletion without asking the platform, which no longer knows the token', async () => {
  await ground.signIn('homeOwner');
  await ground.order({ path: 'v1/user/logout_account', status: 204 });
  // A request to this path would fail each time, so the sign-out has to come through without its
  // success.
  await ground.order({ path: 'v1/authorizations/current', status: 500, times: 'always' });
  void askToDelete('123456');
  // The dialog is already up here, because askToDelete waits for nothing before it asks.
  const dialog = layers.top!.render() as { props: { confirmCallback: () => void } };
  dialog.props.confirmCallback();
  await vi.waitFor(() => expect(userInfoManager.isLogin).toBe(false));
  expect(ground.pages).toEqual(['TabPage']);
});
