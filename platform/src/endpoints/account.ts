import { findAccount, isMobile, readContact, roleOf, setPassword } from '../accounts/accounts';
import { deleteUser } from '../accounts/delete_user';
import { checkCode, useCode } from '../accounts/one_time_codes';
import { ApiError, refuse } from '../core/api_error';
import { get, patch, post, remove } from '../core/endpoint';
import { perRun } from '../core/run';
import { endSessionsOf } from '../core/sessions';
import { optionName, type User } from '../world';

/** Numbers of other accounts that a user has just proved to hold, and may therefore take over. */
const provenNumbers = perRun(() => new WeakMap<User, { mobile: string; until: number; useUp(): void }>());
const proofLifetime = 10 * 60_000;

export const accountEndpoints = [
  get('v1/user', ({ member, world }) => ({
    user_id: `${member.id}`,
    avatar: member.avatar,
    signature: member.signature,
    nickname: member.nickname,
    sex: member.sex,
    region_id: member.regionId,
    region_cn: optionName(world.options.region, member.regionId),
    mobile: member.mobile,
    reg_type: member.registeredBy,
    role: roleOf(member),
    email: member.email,
  })),

  patch('v1/user/bind_mobile', ({ run, member, fields }) => {
    const mobile = fields.text('mobile');
    if (!isMobile(mobile)) refuse('請輸入正確的行動電話');
    const useUp = checkCode(run, 'bind_mobile', fields.text('code'), mobile);
    const owner = findAccount(run, mobile);
    if (owner && owner !== member) {
      // The answer may get lost: as long as the number isn't taken over, the code brings another.
      provenNumbers(run).set(member, { mobile, until: run.now() + proofLifetime, useUp });
      throw new ApiError(400, '此電話已綁定其他帳號');
    }
    useUp();
    member.mobile = mobile;
  }),

  patch('v1/user/unbind_mobile', ({ run, member, fields }) => {
    const mobile = fields.text('mobile');
    const proof = provenNumbers(run).get(member);
    if (proof?.mobile !== mobile || proof.until <= run.now()) refuse('請先驗證此電話');
    proof.useUp();
    provenNumbers(run).delete(member);
    const owner = findAccount(run, mobile);
    if (owner) owner.mobile = '';
    member.mobile = mobile;
  }),

  patch('v1/user/reset_password', ({ run, member, token, fields }) => {
    const account = readContact(fields.text('account'));
    const password = fields.text('password');
    if (findAccount(run, account) !== member) refuse('請輸入此帳號綁定的行動電話或信箱');
    if (password.length < 6 || password.length > 30) refuse('密碼須為 6 至 30 個字元');
    if (password !== fields.text('password_confirmation')) refuse('兩次輸入的密碼不一致');
    useCode(run, 'find_pwd', fields.text('code'), account);
    setPassword(run, member, password);
    endSessionsOf(run, member.id, token);
  }),

  remove('v1/user/logout_account', ({ run, member, fields }) => {
    const contacts = [member.mobile, member.email.toLowerCase()].filter(Boolean);
    if (contacts.length > 0) useCode(run, 'logout_account', fields.text('code'), ...contacts);
    deleteUser(run, member);
  }),

  // Boards made as a visitor would join the account here; only members can make boards so far.
  post('v1/new_albums_sync', () => undefined),

  // Arrives after the sign-out too; the outside service has done the work by then.
  get('api/app/v1/user/permissionRecord', () => undefined),
];
