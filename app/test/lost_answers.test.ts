import { testAccounts } from '@atrio/platform/test_settings';
import { layers, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { sendCode } from '../src/account/one_time_code';
import { toggleLike } from '../src/actions/like';
import { UploadImgManager } from '../src/actions/upload_img_manager';
import { CommentItemModel } from '../src/models/comment_model';
import { DecorationItem, saveDecoration } from '../src/models/decoration_data';
import { InspirationSetItem } from '../src/models/inspiration_set_item';
import { send } from '../src/network';
import { FeedbackController } from '../src/pages/feedback/feedback_controller';
import { BoardSharing } from '../src/pages/inspiration/board_sharing';
import { LoginController } from '../src/pages/login/login_controller';
import { ChangePwdController } from '../src/pages/safe/change_pwd_controller';
import { askToDelete } from '../src/pages/safe/delete_account';
import { PhoneVerifyController } from '../src/pages/safe/phone_verify_controller';
import { DecorationSender, Receiver } from '../src/pages/user/decoration_sender';
import { EnvConfig } from '../src/settings/env_config';
import { signOut, userInfoManager } from '../src/user';
import { makeBoard } from '../src/widgets/boards';
import { CommentActions } from '../src/widgets/comments';
import { startGround } from './start_ground';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
vi.spyOn(EnvConfig, 'host', 'get').mockReturnValue(`${ground.address}/`);
beforeEach(async () => {
  // Signing in comes after the reset, as the deeds look up userInfoManager.userId in the fresh
  // world.
  await signOut();
  await ground.standIn('reset', {});
  await ground.signIn('homeOwner');
});

/**
 * Asked for anew at each use: a kept reference could still point to the world from before a reset.
 */
const world = () => ground.platform.run.world;
const lastCode = async () => (await ground.standIn('codes'))[0].code;

/** What the dialog in front was given. */
const props = <Props>() => (layers.top!.render() as { props: Props }).props;

/** Writes into the input in front; whether that has closed. */
async function say(words: string): Promise<boolean> {
  // Kept before sending, because another layer may be in front afterwards. A failed send leaves
  // this one open, so the same words can be sent from it again.
  const input = layers.top!;
  const { children: draw } = props<{ children(): { props: { onSend(text: string): Promise<void> } } }>();
  await draw().props.onSend(words);
  return !layers.open.includes(input);
}

const about = { type: 'article', id: '3' } as const;

/**
 * begin runs before the loss is ordered, so only the function it returns meets it. That function
 * may be called twice and has to answer something truthy once the deed is known to be done.
 */
type Deed = {
  method?: string;
  path: string;
  /** What there is of it. */
  count: () => number;
  /** Makes ready, and answers how somebody tries; whether it has worked. */
  begin: () => Promise<() => Promise<unknown>>;
};

const deeds: Record<string, Deed> = {
  'a comment': {
    path: 'api/comments',
    count: () => world().comments.length,
    begin: async () => {
      new CommentActions(about).write(() => {});
      return () => say('這盞燈哪裡買？');
    },
  },
  'an answer to a comment': {
    path: 'api/comments/:id/replies',
    count: () => world().comments.length,
    begin: async () => {
      const { id } = world().comments.find(
        ({ kind, resourceId, topId }) => kind === 'article' && resourceId === 3 && !topId,
      )!;
      new CommentActions(about).reply(new CommentItemModel({ id }), () => {});
      return () => say('在轉角那家');
    },
  },
  'a board': {
    path: 'v1/new_albums',
    count: () => world().boards.length,
    begin: async () => () => makeBoard('陽台'),
  },
  'an invitation': {
    path: 'v1/new_albums/:id/users',
    // Flattened over all boards, so somebody entered twice on one board would count as two.
    count: () => world().boards.flatMap(({ collaboratorIds }) => collaboratorIds).length,
    begin: async () => {
      const board = world().boards.find(({ ownerId }) => `${ownerId}` === userInfoManager.userId)!;
      const sharing = new BoardSharing(new InspirationSetItem(board), { onNotice: () => {} });
      sharing.mobile = '0987654321';
      return () => sharing.invite();
    },
  },
  'a home': {
    path: 'api/newUserProfiles',
    count: () => world().profiles.length,
    begin: async () => () => send(() => saveDecoration({ size: '47', budget_value: '210' })),
  },
  'a home for a company': {
    path: 'im/v2/message/send',
    count: () =>
      world()
        .chats.flatMap(({ messages }) => messages)
        .filter(({ type }) => type === 'Msg:Customize').length,
    begin: async () => async () => {
      const number = { contact: '02-7700-0123' };
      // Built anew in each attempt, so a repeat can't be recognised by anything the sender object
      // remembers.
      const sender = new DecorationSender(new DecorationItem({ nickname: '小澄', size: 47, number }));
      sender.toggle(new Receiver({ user_id: `${world().companies[0].userId}` }));
      const isDone = await sender.send();
      sender.dispose();
      return isDone;
    },
  },
  feedback: {
    path: 'api/suggestions',
    count: () => world().suggestions.length,
    begin: async () => {
      const page = ground.open('FeedbackPage', {}, () => new FeedbackController());
      Object.assign(page, { opinion: '想看更多老屋', isAgree: true, contact: 'home@example.com' });
      return async () => {
        await page.sendSelect();
        return !ground.pages.includes('FeedbackPage') && toast.mock.lastCall?.[0] === '感謝你的反饋';
      };
    },
  },
  'a phone number': {
    method: 'PATCH',
    path: 'v1/user/bind_mobile',
    count: () => world().users.filter(({ mobile }) => mobile === '0955123123').length,
    begin: async () => {
      const page = ground.open('PhoneVerifyPage', {}, () => new PhoneVerifyController());
      page.phone = '0955123123';
      await page.onSendCodeClick();
      page.code = await lastCode();
      return async () => {
        await page.bindMobile();
        return userInfoManager.mobile === '0955123123';
      };
    },
  },
  'a new password': {
    method: 'PATCH',
    path: 'v1/user/reset_password',
    // Counts requests instead of results, since a password set twice looks the same as one set
    // once; a second request would fail the test.
    count: () => ground.sent.filter(({ path }) => path === 'v1/user/reset_password').length,
    begin: async () => {
      const page = ground.open('ChangePwdPage', {}, () => new ChangePwdController());
      Object.assign(page, { account: '0912345678', password: 'big-table', passwordAgain: 'big-table' });
      await page.onSendCodeTap();
      page.code = await lastCode();
      return async () => {
        await page.onCompleteBtnTap();
        return toast.mock.lastCall?.[0] === '密碼修改成功';
      };
    },
  },
  'a sign-in by one-time code': {
    path: 'v1/authorizations',
    // The number must be unknown to the platform so far: signing in then adds a user, and that is
    // what gets counted.
    count: () => world().users.length,
    begin: async () => {
      await signOut();
      const page = ground.open('LoginPage', {}, () => new LoginController());
      const [form] = page.forms;
      Object.assign(form, { account: '0955123123', isAgreed: true });
      await page.onSendCodeClick(form);
      // Filled in once, so the second try comes with the same code as the lost one.
      form.code = await lastCode();
      return async () => {
        await page.onLoginBtnClick(form);
        return userInfoManager.userId !== '';
      };
    },
  },
};

// Each deed is listed twice, once for each state of the line, so the ten deeds make twenty tests.
it.each(
  Object.entries(deeds).flatMap(([name, deed]) => [
    [name, 'is back at once', deed] as const,
    [name, 'stays away until the next try', deed] as const,
  ]),
)('%s is there once when the answer is lost and the line %s', async (_, line, deed) => {
  const { method = 'POST', path, count, begin } = deed;
  // Taken before begin, whose preparations therefore must not change the count.
  const before = count();
  const attempt = await begin();
  // The deed is done but its answer goes missing. The 50 ms leave a gap between the two, in which
  // the line can be taken away below.
  await ground.order({ path, method, isLost: true, delay: 50 });
  const first = attempt();
  if (line !== 'is back at once') {
    // Going offline sooner could keep the request itself from arriving, and then there would be no
    // answer to lose.
    await vi.waitFor(() => expect(count()).toBe(before + 1));
    vi.stubGlobal('navigator', { onLine: false });
    ground.isOffline = true;
  }
  const isDone = await first;
  vi.unstubAllGlobals();
  ground.isOffline = false;
  // The second try runs only if the first reported failure; after a success it would be a new
  // deed. With 4 before, 5 is right: 6 means done twice, 4 means never.
  expect(Boolean(isDone || (await attempt()))).toBe(true);
  expect(count()).toBe(before + 1);
});

const dot = new File(
  [Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64')],
  '1.gif',
);

it.each<[string, string, () => Promise<boolean>]>([
  ['a like', 'api/favors', () => toggleLike({ isFavor: false, favorCount: 0 }, 'works', '7')],
  ['a picture', 'api/images', async () => (await UploadImgManager.uploadImage(dot)).isSuccess],
  [
    'a sign-in by password',
    'v1/authorizations',
    async () => {
      await signOut();
      const page = ground.open('LoginPage', {}, () => new LoginController());
      const [form] = page.forms;
      const { mobile: account, password } = testAccounts.homeOwner;
      Object.assign(form, { account, password, isCodeLogin: false, isAgreed: true });
      await page.onLoginBtnClick(form);
      return userInfoManager.userId !== '';
    },
  ],
])('%s gets through by itself when a gateway or the line fails', async (_, path, attempt) => {
  // Two failures are ordered but attempt is called once, so the repeats have to happen beneath it.
  await ground.order({ path, status: 502, body: {} });
  await ground.order({ path, isLost: true });
  expect(await attempt()).toBe(true);
});

it('takes nothing that was said days ago for what never got there', async () => {
  const { comments } = world();
  const old = comments.find(
    ({ kind, topId, userId }) => kind === 'article' && !topId && `${userId}` === userInfoManager.userId,
  )!;
  // Five days in milliseconds, 432,000,000, taken off the comment in the world itself.
  old.createdAt -= 5 * 86_400_000;
  const before = comments.length;
  new CommentActions({ type: 'article', id: `${old.resourceId}` }).write(() => {});
  await ground.order({ path: 'api/comments', method: 'POST', status: 200, isCut: true });
  // The words equal those of the old comment on the same article. Were that one taken for proof of
  // arrival, the first say would answer true and nothing would be added.
  expect([await say(old.content), await say(old.content)]).toEqual([false, true]);
  expect(world().comments).toHaveLength(before + 1);
});

it('tells that an account is deleted, though the answer was lost', async () => {
  await ground.order({ path: 'v1/user/logout_account', method: 'DELETE', isLost: true });
  const { mobile } = world().users.find(({ id }) => `${id}` === userInfoManager.userId)!;
  await sendCode(mobile, 'sms', 'logout_account');
  // Not awaited, as the dialog must be confirmed first; it has to be in front by the next line,
  // which reads its props.
  void askToDelete(await lastCode());
  props<{ confirmCallback(): void }>().confirmCallback();
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith('你的賬戶已刪除。很遺憾看到你離開'));
  expect(userInfoManager.isLogin).toBe(false);
  expect(ground.pages).toEqual(['TabPage']);
});
