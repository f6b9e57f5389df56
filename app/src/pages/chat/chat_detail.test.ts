/*
 * Runs the chat controller against a service started for the tests, without drawing the page. A
 * test opens one or more chats, feeds in frames as if the service had sent them, and looks at the
 * message list, the input, the open pages or the requests. The ground, the chat manager, the toast
 * spy and the signed-in user are shared by the tests, so a test that changes replies, the network
 * or the user has to put them back.
 */
import { SpManager } from '@atrio/cache';
import { ImBaseModel } from '@atrio/larkpost_sdk';
import { browserTransport } from '@atrio/network';
import { SignedClient } from '@atrio/platform/signed_client';
import { appInfo, media } from '@atrio/plugins';
import { layers, occasions, routeManager, ToastManager } from '@atrio/toolkit';
import { beforeAll, expect, test, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { showConsultDialog } from '../../actions/consult_manager';
import { ChatCommonWord, imManager } from '../../im/im_manager';
import { decorationDataManager } from '../../models/decoration_data';
import { jsonClient } from '../../network';
import { signOut, userInfoManager } from '../../user';
import { ChatDetailController } from './chat_detail_controller';

// Only the dialog is replaced, and the rest of the module stays real. A test decides through the
// mock what the visitor does in it: nothing, or saving a profile.
vi.mock('../../actions/consult_manager', async (original) => ({
  ...(await original<object>()),
  showConsultDialog: vi.fn(),
}));
/**
 * Awaited at the top of the module, because the hook and the tests below need its address at once.
 */
const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();

beforeAll(async () => {
  // The chat client has its own transport, which must be redirected before start(), or its first
  // requests would go to localhost instead of the ground's address.
  imManager.http.client.transport = (request) =>
    browserTransport({ ...request, baseUrl: request.baseUrl.replace('http://localhost', ground.address) });
  await imManager.start();
});

/**
 * Opens the chat with the editor flag set. The tests about asking for a profile call ground.open
 * without it, because they need the offer that ChatProfiles makes.
 */
const open = (chat_detail_uid: string) =>
  ground.open(
    'ChatDetailPage',
    { chat_detail_uid, chat_atrio_editor: true },
    () => new ChatDetailController(),
  );
/**
 * Newest first, in the order of the list itself.
 */
const texts = ({ traffic }: ChatDetailController) => traffic.list.items.map(({ content }) => content.content);

/** What the service tells this phone. */
function hear(frame: object) {
  // The listeners are a private field, hence Reflect. The set is copied before the loop, so that a
  // listener which joins or leaves while a frame is handled doesn't change who is told.
  const listeners: Set<(frame: ImBaseModel) => void> = Reflect.get(imManager, 'frameListeners');
  for (const tell of [...listeners]) tell(new ImBaseModel(JSON.stringify(frame)));
}
/**
 * Ids must differ within the file, and the tests use a range from 900_001 up. The msg_id follows
 * from the id: 900_001 gives m900001.
 */
const said = (from_uid: string, id: number, content: string) =>
  hear({ type: 'Msg:Txt', id, msg_id: `m${id}`, from_uid, target_uid: '1', content: { content } });

// Both chats listen to the same manager, so each has to pick its frames by sender. Closing the
// upper one must take away its own listener and no other: the third message still reaches the
// lower chat, and the upper list stays at one.
test('two open chats hear each their own, also when one is closed', async () => {
  const [below, above] = [open('2001'), open('2002')];
  await vi.waitFor(() =>
    expect([below, above].map(({ traffic }) => traffic.isLoading)).toEqual([false, false]),
  );
  // Said only after both histories have loaded, so that the lists hold what is expected and
  // nothing arrives in between.
  said('2001', 900_001, '給甲');
  said('2002', 900_002, '給乙');
  above.pop();
  said('2001', 900_003, '還在嗎');
  expect([texts(below), texts(above)]).toEqual([['還在嗎', '給甲'], ['給乙']]);
});

test('goes on when a visitor on the other side signs in, and has another name', async () => {
  const data = { target: { uid: '2007' } };
  // The chat is opened under v2006, but the details name the peer 2007. Frames from then on carry
  // the new name, and the chat must accept them.
  await ground.order({ path: 'im/v2/conversation/info', body: { code: 200, data } });
  const chat = open('v2006');
  await vi.waitFor(() => expect(chat.traffic.targetUid).toBe('2007'));
  said('2007', 900_021, '我登入了');
  expect(texts(chat)).toEqual(['我登入了']);
});

test('sends a text once, however often the button is tapped, and shows that the peer has read it', async () => {
  const { writing, traffic, peer } = open('2003');
  writing.onInputTextMessage('你好');
  writing.sendInput();
  // The second tap comes before any reply. It must neither send the text again nor complain about
  // an empty input, which the silent toast and the single item in the list prove.
  writing.sendInput();
  expect(toast).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(traffic.list.items).toMatchObject([{ sendState: 'sent', read: 0 }]));
  // A receipt from another peer, 2001, must leave this chat's message unread. Only the one from
  // 2003 may raise read from 0 to 1.
  hear({ type: 'Sys:MsgReaded', from_uid: '2001' });
  expect(traffic.list.items[0].read).toBe(0);
  hear({ type: 'Sys:MsgReaded', from_uid: '2003' });
  expect(traffic.list.items[0].read).toBe(1);
  await vi.waitFor(() => expect(peer.companyID).toBe('3'));
});

test('a tap on the company waits for the details of the chat, and says when these can not be had', async () => {
  const path = 'im/v2/conversation/info';
  // The details take 300 ms while the tap follows the opening at once, so the click handler has to
  // wait for the company before it can open a page.
  await ground.order({ path, delay: 300 });
  await open('2012').onNavigationInfoClick();
  expect(routeManager.currentRoute).toMatchObject({
    name: 'CompanyDetailsPage',
    arguments: { companyID: '12' },
  });
  // Set for every request, because the details can be asked for more than once: when the page is
  // ready, when the connection comes up, and by the tap.
  await ground.order({ path, status: 500, body: {}, times: 'always' });
  await open('2013').onNavigationInfoClick();
  expect([ground.pages.at(-1), toast.mock.lastCall]).toEqual(['ChatDetailPage', ['請求內容失敗']]);
  // Takes back the standing order, which would otherwise fail the details in the tests that
  // follow.
  await ground.standIn('orders', undefined, 'DELETE');
});

test('whoever has no profile is asked for one, once more when the company wants to call, and that one is sent', async () => {
  // A phone the service hasn't met has no profile, so the chat makes its offer as soon as it is
  // ready.
  appInfo.fingerImei = 'a-new-phone';
  SpManager.setBool('IM_TARGET_INFO_MASK', true);
  const chat = ground.open('ChatDetailPage', { chat_detail_uid: '2004' }, () => new ChatDetailController());
  await vi.waitFor(() => expect(showConsultDialog).toHaveBeenCalledTimes(1));
  // The first dialog ended without a profile. From here on the dialog saves one, as a visitor
  // would who fills it in.
  vi.mocked(showConsultDialog).mockImplementation(async () => {
    const params = { region_id: 1, size: 24, nickname: '小林', contact: '0912345678' };
    return jsonClient.post('api/newUserProfiles', { params });
  });
  // Both texts contain 聯繫電話, the words the controller looks for, yet they may bring up only one
  // more dialog. With the one at the opening that makes two calls in all.
  for (const id of [900_011, 900_012]) said('2004', id, '方便留聯繫電話嗎？');
  const cards = () => chat.traffic.list.items.filter(({ kind }) => kind === 'info');
  await vi.waitFor(() => expect(cards()).toMatchObject([{ content: { name: '小林', size: 24 } }]));
  expect(showConsultDialog).toHaveBeenCalledTimes(2);
});

test('a profile saved just before the line broke is sent once it can be had', async () => {
  vi.mocked(showConsultDialog).mockReset();
  appInfo.fingerImei = 'a-phone-on-the-train';
  // The profiles known so far belong to the former phone, so they are fetched anew before the chat
  // looks at them.
  await decorationDataManager.refresh();
  let comeBack = () => {};
  // Catches the callback that waits for the platform, so that the test decides when the line is
  // back instead of waiting for a real retry.
  const wait = vi.spyOn(occasions, 'platformIsBack').mockImplementation((act) => {
    comeBack = act;
    return () => {};
  });
  vi.mocked(showConsultDialog).mockImplementationOnce(async () => {
    const params = { region_id: 1, size: 31, nickname: '小林', contact: '0912345678' };
    const reply = await jsonClient.post('api/newUserProfiles', { params });
    // The line breaks after the reply has come: the profile is saved, but fetching it for the
    // message fails.
    ground.isOffline = true;
    return reply;
  });
  const chat = ground.open('ChatDetailPage', { chat_detail_uid: '2011' }, () => new ChatDetailController());
  await vi.waitFor(() => expect(wait).toHaveBeenCalled());
  const cards = () => chat.traffic.list.items.filter(({ kind }) => kind === 'info');
  expect(cards()).toEqual([]);
  // The network must work again before the callback runs, or the repeated fetch would fail as
  // well.
  ground.isOffline = false;
  comeBack();
  await vi.waitFor(() => expect(cards()).toMatchObject([{ content: { size: 31 } }]));
  wait.mockRestore();
});

test('offers nothing over a page that was opened meanwhile', async () => {
  vi.mocked(showConsultDialog).mockReset();
  appInfo.fingerImei = 'another-new-phone';
  await decorationDataManager.refresh();
  ground.open('ChatDetailPage', { chat_detail_uid: '2006' }, () => new ChatDetailController());
  void routeManager.pushPage('SearchPage', {});
  // That something doesn't happen can't be polled for, since waitFor would succeed on its first
  // try. A fixed wait gives a premature dialog the time to show.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(showConsultDialog).not.toHaveBeenCalled();
  layers.top?.close();
  await vi.waitFor(() => expect(showConsultDialog).toHaveBeenCalled());
});

test('only what is on the screen is read', async () => {
  const read = vi.spyOn(imManager.conversation, 'read').mockResolvedValue(true);
  const { traffic } = open('2008');
  await vi.waitFor(() => expect(traffic.isLoading).toBe(false));
  // Counts the read calls caused by one message: the spy is cleared first, and 300 ms are left for
  // a call that comes late.
  const say = async (id: number) => {
    read.mockClear();
    said('2008', id, '在嗎');
    await new Promise((resolve) => setTimeout(resolve, 300));
    return read.mock.calls.length;
  };
  expect(await say(900_031)).toBe(1);
  void routeManager.pushPage('SearchPage', {});
  expect(await say(900_032)).toBe(0);
  // Coming back into sight must by itself mark what arrived under the other page as read.
  layers.top?.close();
  await vi.waitFor(() => expect(read).toHaveBeenCalled());
  traffic.setAtEnd(false);
  expect(await say(900_033)).toBe(0);
  // No wait is needed here: say() cleared the spy and counted 0, so the call found now was made
  // directly by setAtEnd.
  traffic.setAtEnd(true);
  expect(read).toHaveBeenCalled();
  read.mockRestore();
});

test('what was typed outlives the page and a tap on a phrase, which takes the place of the last one', () => {
  imManager.commonWords = ['費用多少？', '要多久？'].map((sentence) => new ChatCommonWord({ sentence }));
  const tap = ({ writing }: ChatDetailController, index: number) =>
    writing.onCommonWordsClick(index, imManager.commonWords[index]);
  const chat = open('2009');
  // The second phrase takes the place of the first, so the input holds 要多久？ alone.
  tap(chat, 0);
  tap(chat, 1);
  expect(chat.writing.text).toBe('要多久？');
  chat.writing.onInputTextMessage('我有兩隻貓');
  // After own text a phrase goes on a new line. The first tap adds 費用多少？ below the cats, and the
  // second swaps that line and leaves the typed one alone.
  tap(chat, 0);
  tap(chat, 1);
  expect(chat.writing.text).toBe('我有兩隻貓\n要多久？');
  chat.pop();
  const again = open('2009');
  expect(again.writing.text).toBe('我有兩隻貓\n要多久？');
  again.writing.onInputTextMessage('我有兩隻狗');
  // The same chat is open twice. Sending from the upper page empties the shared draft, and the
  // lower page must take that over once it is in sight again, instead of offering the sent text a
  // second time.
  const above = open('2009');
  above.writing.sendInput();
  expect([above.writing.text, above.writing.isActive]).toEqual(['', false]);
  above.pop();
  expect([again.writing.text, again.writing.isActive, open('2009').writing.text]).toEqual(['', false, '']);
});

test('profiles that could not be had are not taken for none', async () => {
  vi.mocked(showConsultDialog).mockReset();
  appInfo.fingerImei = 'one-more-phone';
  // Undefined stands for "not fetched yet", which must stay different from an empty list: a failed
  // fetch ends in a toast, not in the question for a new profile.
  decorationDataManager.known = undefined;
  await ground.order({ path: 'api/newUserProfiles', status: 500, times: 'always' });
  ground.open('ChatDetailPage', { chat_detail_uid: '2010' }, () => new ChatDetailController());
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('獲取裝修檔案失敗'));
  expect(showConsultDialog).not.toHaveBeenCalled();
  await ground.standIn('orders', undefined, 'DELETE');
});

test('a chat with a company closes when its visitor turns out to be a designer, who keeps those of the company', async () => {
  const chat = open('2008');
  // A visitor needs an account for the collection, so the tap leads to the login page, and the
  // sending goes on only after that.
  chat.writing.onOpenExtendItemClick('collect');
  await vi.waitFor(() => expect(ground.pages.at(-1)).toBe('LoginPage'));
  await ground.signIn('designer');
  layers.top!.close(true);
  // Lets the promises that wait for the login run on, so that a page they wrongly opened would
  // show in the next check.
  await new Promise(setImmediate);
  expect(ground.pages).not.toContain('SendWorksUserPage');
  expect(chat.scope.layer!.isOpen).toBe(false);

  // Opened while a designer is signed in, so the controller doesn't set up the listener that
  // closes a visitor's chat.
  const own = open('1001');
  await ground.signIn('designer');
  expect(own.scope.layer!.isOpen).toBe(true);
  own.pop();
  await signOut();
});

test('what somebody still had to say never goes out in another name', async () => {
  await ground.signIn('homeOwner');
  const { writing, traffic, sending } = open('2005');
  // Offline, the text stays in the state "sending", and so is still waiting when its writer signs
  // out.
  ground.isOffline = true;
  writing.onInputTextMessage('祕密');
  writing.sendInput();
  await vi.waitFor(() => expect(traffic.list.items[0]).toMatchObject({ sendState: 'sending' }));
  // The file holds one letter and is no real picture, so compressing is replaced by handing it
  // through.
  vi.spyOn(media, 'compress').mockImplementation(async (photo) => photo);
  // Started before the sign-out and awaited after it: photos under way must be dropped as well.
  const photos = sending.sendPhotos([new File(['x'], 'my home.jpg')]);
  await signOut();
  await photos;
  expect(texts({ traffic } as ChatDetailController)).toEqual([]);
  ground.isOffline = false;
  // Forgets the requests made so far, so that the last check sees only what goes out after the
  // sign-out.
  ground.sent.length = 0;
  await vi.waitFor(() => expect(imManager.imToken).not.toBe(''), 20_000);
  // Gives a repeated attempt time to happen once there is a token again, since that is when a
  // leftover message could slip out.
  await new Promise((resolve) => setTimeout(resolve, 1200));
  expect(ground.sent.filter(({ path }) => path === 'hyperf/im/send/message')).toEqual([]);
});

test('a message goes on when the chat token has ended, and when the session has, once its writer is back', async () => {
  await ground.signIn('homeOwner');
  const { writing, traffic } = open('2005');
  const say = async (text: string) => {
    writing.onInputTextMessage(text);
    writing.sendInput();
    // An empty input shows that the text was taken over, not that it has arrived. The second text
    // must be accepted even though its session has ended.
    await vi.waitFor(() => expect(writing.text).toBe(''));
  };
  const arrived = (text: string) =>
    vi.waitFor(() => {
      // Exactly one sent copy may be found, so a retry that doubles the message fails the test.
      const found = traffic.list.items.filter(({ content, isSent }) => isSent && content.content === text);
      expect(found).toHaveLength(1);
    }, 20_000);
  await vi.waitFor(() => expect(imManager.imToken).not.toBe(''), 20_000);
  // Refuses a single send. The message has to get through afterwards without the writer doing
  // anything.
  await ground.order({ path: 'hyperf/im/send/message', status: 403, body: {} });
  await say('在嗎');
  await arrived('在嗎');

  // A client of its own ends the session with the user's token, so the app learns of it only from
  // the next refusal.
  const platform = new SignedClient(ground.address);
  platform.token = userInfoManager.token;
  await platform.call('v1/authorizations/current', { method: 'DELETE' });
  await say('請回電');
  await vi.waitFor(() => expect(ground.pages.at(-1)).toBe('LoginPage'));
  await ground.signIn('homeOwner');
  await arrived('請回電');
});

test('who opens a chat after the session has ended on another device is asked to sign in, and then reads it', async () => {
  await ground.signIn('homeOwner');
  // Waits until the chat client uses the current token, so that the session doesn't end in the
  // middle of connecting.
  await vi.waitFor(() => expect(imManager.http.token).toBe(imManager.imToken), 20_000);
  const platform = new SignedClient(ground.address);
  platform.token = userInfoManager.token;
  await platform.call('v1/authorizations/current', { method: 'DELETE' });
  const { traffic } = open('2001');
  await vi.waitFor(() => expect(ground.pages.at(-1)).toBe('LoginPage'));
  await ground.signIn('homeOwner');
  layers.top!.close(true);
  await vi.waitFor(() => expect(traffic.list.items).not.toEqual([]), 20_000);
});
