/*
 * Runs the message centre's controllers against a test server and checks what lists, counts,
 * toasts and pages become. A test typically orders a reply for a path, acts on a controller and
 * waits for the result. Server, login and spy are shared by all tests, so their order matters: the
 * one that signs in the designer sets the role for those after it.
 */
import { ImBaseModel } from '@atrio/larkpost_sdk';
import { browserTransport, type JsonMap } from '@atrio/network';
import { layers, routeManager, ToastManager } from '@atrio/toolkit';
import { beforeAll, expect, test, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { imManager } from '../../im/im_manager';
import { formClient } from '../../network';
import { signOut } from '../../user';
import { CommentMessage } from './comment_messages';
import { MessageMainController } from './message_main_controller';
import { NotificationItem } from './notifications';
import { PushMessage } from './push_messages';

const ground = await startGround();
/**
 * Keeps toasts off the screen and records their texts.
 */
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();

beforeAll(() => ground.signIn('homeOwner'));
/**
 * Opens at tab 2, so a test that needs pushes, consultations or notifications taps tab 1, 3 or 4
 * itself.
 */
const openCentre = () =>
  ground.open('MessageMainPage', { messageIndex: 2 }, () => new MessageMainController());

test('chats opened before the service is there come with it; a refused deletion is told and changes nothing', async () => {
  // Without a token the chats can't load yet, which holds the list in "loading" until `start`
  // below.
  imManager.imToken = '';
  const { chats } = openCentre();
  const names = () => chats.list.items.map(({ nickname }) => nickname);
  expect(chats.list.status).toBe('loading');
  // The client's base address names localhost; the test server has its own, so it is swapped in
  // just before the request goes out.
  imManager.http.client.transport = (request) =>
    browserTransport({ ...request, baseUrl: request.baseUrl.replace('http://localhost', ground.address) });
  await imManager.start();
  await vi.waitFor(() => expect(names()).toHaveLength(6));

  const [first, second] = chats.list.items;
  // The refusal is in the body and is used up by one request. The same deletion therefore fails
  // first, leaving 6 chats, and then succeeds, leaving 5.
  await ground.order({ path: 'im/v2/conversation/delete', body: { code: 500 } });
  await chats.delete(second);
  expect(toast).toHaveBeenCalledWith('刪除失敗，請稍後再試');
  expect(names()).toHaveLength(6);
  await chats.delete(second);
  expect(names()).toHaveLength(5);
  expect(names()).toContain(first.nickname);
});

test('marks pushes read only when they have been shown', async () => {
  // An absolute count, not a difference: a mark sent before this test and still in `ground.sent`
  // would break the 0 below.
  const marks = () => ground.sent.filter(({ path }) => path === 'api/user/read/pushes').length;
  const centre = openCentre();
  await ground.order({ path: 'api/user/pushes', status: 500 });
  await ground.signIn('homeOwner'); // loads what is in front, and that isn't these
  centre.onTabBarItemClick(1);
  await vi.waitFor(() => expect(centre.pushes.list.status).toBe('error'));
  expect(marks()).toBe(0);
  // The ordered failure is spent, so this second tap loads the pushes, and now they are marked.
  centre.onTabBarItemClick(1);
  await vi.waitFor(() => expect(marks()).toBe(1));
  await vi.waitFor(() => expect(centre.unreadCounts[1]).toBe(0));
});

test('shows nothing of the last user after a sign-out', async () => {
  const { chats, consults, notifications, onTabBarItemClick } = openCentre();
  const lists = [chats.list, consults.list, notifications.list];
  onTabBarItemClick(3);
  onTabBarItemClick(4);
  // All three need content first, or the empty lists below would prove nothing.
  await vi.waitFor(() => expect(lists.every(({ status }) => status === 'content')).toBe(true));
  // With no connection, the lists can't be emptied by a new answer; signing out has to do it
  // locally.
  ground.isOffline = true;
  await signOut();
  expect(lists.map(({ items }) => items)).toEqual([[], [], []]);
  // No numbers, since the counts are forgotten as well. Without the role of a home owner the
  // titles fall back to the company's wording.
  expect(consults.selectTitles).toEqual(['全部', '待跟進', '已跟進', '忽略']);
  ground.isOffline = false;
});

test('consultations follow another device when they are pulled, and when their tab is tapped', async () => {
  await ground.signIn('designer');
  const { consults, onTabBarItemClick } = openCentre();
  // Reads the count out of the title: "待跟進(3)" gives 3. Before the counts are there nothing
  // matches, and `Number(null)` is 0.
  const waiting = () => Number(consults.selectTitles[1].match(/\d+/));
  onTabBarItemClick(3);
  // The `&&` stays at 0 until both the count and the rows have come.
  await vi.waitFor(() => expect(waiting() && consults.list.items.length).toBeGreaterThan(0));

  // First pulling, then tapping the tab. Count and consultation are picked anew in each round,
  // because the round before has already moved one.
  for (const lookAgain of [consults.list.refresh.bind(consults.list), () => onTabBarItemClick(3)]) {
    const before = waiting();
    const { id } = consults.list.items.find(({ status }) => status === 'no_follow_up')!;
    // Sent past the controller, as another device would do it, so nothing here knows of the change
    // until it looks again.
    await formClient.post('hyperf/clues/messages/set/deal_status', { params: { id, deal_status: '3' } });
    void lookAgain();
    await vi.waitFor(() => {
      expect(consults.list.items.find((item) => item.id === id)?.status).toBe('following_up');
      expect(waiting()).toBe(before - 1);
    });
  }
});

test('a consultation that new ones push over to the next page is listed once', async () => {
  const { consults, onTabBarItemClick } = openCentre();
  onTabBarItemClick(3);
  await vi.waitFor(() => expect(consults.list.status).toBe('content'));
  const count = consults.list.items.length;
  // The next page starts with the last row that is already listed, as happens when a new entry
  // shifts the rest by one.
  const data = [{ id: consults.list.items.at(-1)!.id }, { id: 'next' }];
  await ground.order({ path: 'hyperf/clues/messages/list', body: { data } });
  await consults.list.loadMore();
  expect(consults.list.items.slice(count).map(({ id }) => id)).toEqual(['next']);
});

test('a chat that was answered on another device has nothing unread here', async () => {
  const { chats } = openCentre();
  const unread = () => chats.list.items.filter(({ newMsgCount }) => newMsgCount > 0);
  await vi.waitFor(() => expect(unread()).toHaveLength(1));
  const [{ uid }] = unread();
  // The service now has nothing unread, but the list here hasn't been told; the frame below does
  // that.
  await imManager.conversation.read(uid);
  const copy = { type: 'Msg:Txt', target_uid: uid, content: { content: '好的', imei: 'another device' } };
  // The message is JSON inside JSON: `content` is itself a string that has to be parsed again.
  const frame = new ImBaseModel(JSON.stringify({ type: 'Sys:Sync', content: JSON.stringify(copy) }));
  const listeners: Set<(frame: ImBaseModel) => void> = Reflect.get(imManager, 'frameListeners');
  // Goes through a copy, since a `Set` also visits what is added to it during the loop.
  for (const tell of [...listeners]) tell(frame);
  await vi.waitFor(() => expect(unread()).toHaveLength(0));
});

test('whoever comes back from a chat finds the list as far as it was read', async () => {
  const { chats } = openCentre();
  await vi.waitFor(() => expect(chats.list.hasLoaded).toBe(true));
  const answer = (uid: string) =>
    ground.order({ path: 'im/v2/conversation/list', body: { code: 200, data: [{ uid }] } });
  // Makes the list two pages long before the visit.
  await answer('9');
  await chats.list.loadMore();
  // One reply for each page that is loaded again. Were the first page alone renewed, "2" would be
  // missing at the end.
  for (const uid of ['1', '2']) await answer(uid);
  const visit = chats.onListItemClick(chats.list.items[0]);
  // Closes the chat that the tap has opened; the visit ends with that and can be awaited.
  layers.top?.close();
  await visit;
  expect(chats.list.items.map(({ uid }) => uid)).toEqual(['1', '2']);
});

test('shows nothing twice that new entries have pushed on to the next page', async () => {
  const { comments, pushes, notifications } = openCentre();
  // The name goes into several fields because the three kinds of entry don't take their identity
  // from the same one.
  const row = (name: string) => ({ content: name, title: name, message_id: name });
  for (const [path, { list }] of Object.entries({
    'api/usercenter/messages': comments,
    'api/user/pushes': pushes,
    'api/notifications': notifications,
  })) {
    // "ab" answers the refresh and "bc" the next page: a, b and c remain, 3 instead of 4.
    for (const names of ['ab', 'bc']) await ground.order({ path, body: { data: [...names].map(row) } });
    await list.refresh();
    await list.loadMore();
    // The path is compared too, so that a failure shows which list it was.
    expect([path, list.items.length]).toEqual([path, 3]);
  }
});

test('a comment leads to where it was written', async () => {
  const { comments } = openCentre();
  const cases: [JsonMap, string][] = [
    [{ parent_id: '0', comment_type: 'video' }, 'VideoDetailPage'],
    [{ parent_id: '7', comment_type: 'video' }, 'CommentListPage'],
    [{ parent_id: '0', comment_type: 'article' }, 'CommentListPage'],
  ];
  for (const [comment, page] of cases) {
    comments.onListItemClick(new CommentMessage({ ...comment, id_value: '1' }));
    await vi.waitFor(() => expect(ground.pages.at(-1)).toBe(page));
    // Back to the start, so the next case can't pass on the page this one opened.
    routeManager.pop('TabPage');
  }
  // Apart from the deletion this is the first case again, so it would otherwise open the video.
  comments.onListItemClick(new CommentMessage({ is_deleted: true, parent_id: '0', comment_type: 'video' }));
  expect(toast).toHaveBeenLastCalledWith('該條評論已經刪除，無法查看');
  expect(ground.pages).toEqual(['TabPage']);
});

test('reads colours and numbers as far as they make sense', () => {
  expect(new PushMessage({ icon_color: '#E94E3C' }).tagColor).toBe('#e94e3c');
  expect(new PushMessage({ icon_color: 'red?' }).tagColor).toBe('var(--brand)');
  // Both notifications carry the same number and differ in how often their text contains it. Once
  // gives the text before and after; twice leaves no single place to split at, hence undefined.
  const missed = { template: 'owner_no_answer', full_number: '02-1轉2' };
  expect(new NotificationItem({ ...missed, content: '請撥02-1轉2。' }).aroundNumber).toEqual(['請撥', '。']);
  expect(new NotificationItem({ ...missed, content: '02-1轉2或02-1轉2' }).aroundNumber).toBeUndefined();
});
