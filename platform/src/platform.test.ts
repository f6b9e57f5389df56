import { Agent, request as ask } from 'node:http';
import { beforeEach, expect, test } from 'vitest';
import { minute } from './core/durations';
import { type SignedClient, signedHeaders } from './signed_client';
import { startPlatform } from './start_platform';
import { testAccounts } from './test_settings';

const { homeOwner, designer } = testAccounts;

let now = Date.now();
/**
 * The platform asks this function for the time, so a test that adds to `now` lets minutes pass
 * without waiting. Between such steps the clock stands still.
 */
const platform = await startPlatform({ now: () => now });
let client: SignedClient;

beforeEach(async () => {
  // Tests move the clock forward, so it is put right before the reset: a restarted run builds its
  // world from `now()`.
  now = Date.now();
  client = platform.client();
  await client.call('_stand_in/reset', { method: 'POST' });
});

const askForCode = (username: string, type = 'login') =>
  client.call('v1/codes', { form: { username, type, medium: username.includes('@') ? 'email' : 'sms' } });
/**
 * Relies on the newest code being at the head of the list; several tests ask for more than one.
 */
const lastCode = async () => (await client.call('_stand_in/codes')).body[0].code;
const signIn = async (fields: Record<string, string>) => {
  const answer = await client.call('v1/authorizations', { form: { password: '', code: '', ...fields } });
  // A refused attempt leaves the token as it was, so the client stays in the session it had.
  if (answer.status === 200) client.token = answer.body.access_token;
  return answer;
};
const signInOwner = () =>
  signIn({ username: homeOwner.mobile, password: homeOwner.password, login_type: 'password' });

test('a visitor joins with a code, which works once, and signs out', async () => {
  const username = '0955123123';
  expect((await askForCode(username)).status).toBe(204);
  const code = await lastCode();
  const wrong = await signIn({
    username,
    login_type: 'sms_code',
    code: code === '000000' ? '000001' : '000000',
  });
  expect(wrong).toMatchObject({ status: 422, body: { message: '驗證碼不正確', status_code: 422 } });
  // The same code is accepted again, for a client that never got the first answer. After `v1/user`
  // has been called with the new token, the code is refused.
  for (const _ of ['lost', 'arrived'])
    expect((await signIn({ username, login_type: 'sms_code', code })).status).toBe(200);
  expect((await client.call('v1/user')).body).toMatchObject({ mobile: username, reg_type: 'mobile' });
  expect((await signIn({ username, login_type: 'sms_code', code })).status).toBe(422);

  await client.call('v1/authorizations/current', { method: 'DELETE' });
  // The client still sends its old token here, so this shows that the session ended on the
  // platform and not just in the client.
  expect(await client.call('v1/user')).toMatchObject({ status: 401, body: { message: '請先登入' } });
});

test('codes are limited: one a minute, ten minutes of life, five tries', async () => {
  const username = homeOwner.mobile;
  await askForCode(username);
  // No time has passed on the platform's clock since the first request, so this one falls within
  // the same minute.
  expect((await askForCode(username)).status).toBe(429);
  const late = await lastCode();
  // Exactly ten minutes are already too long for a code. The jump also gets past the limit of one
  // a minute, so the next request succeeds.
  now += 10 * minute;
  expect((await signIn({ username, login_type: 'sms_code', code: late })).status).toBe(422);

  expect((await askForCode(username)).status).toBe(204);
  const code = await lastCode();
  // Five wrong tries use up the code, so that even the right one is refused as the sixth.
  for (let tries = 0; tries < 5; tries++) await signIn({ username, login_type: 'sms_code', code: 'wrong' });
  expect((await signIn({ username, login_type: 'sms_code', code })).status).toBe(422);
});

test('fields count only where they belong: in the body of a POST, in the address of all else', async () => {
  await signInOwner();
  const call = 'v1/devices/switch_push';
  const isOpen = async () => (await client.call('api/pushStatus')).body.is_open_push;
  const before = await isOpen();
  // The value asks for the opposite of the current state. If the body of a PATCH counted, the next
  // line would see a change.
  await client.call(call, { method: 'PATCH', form: { is_close: before ? '1' : '0' } });
  expect(await isOpen()).toBe(before);
  // The same wish in the address does take effect, which shows that the value was right and only
  // its place was wrong.
  await client.call(`${call}?is_close=${before ? 1 : 0}`, { method: 'PATCH' });
  expect(await isOpen()).not.toBe(before);
  const { mobile, password } = homeOwner;
  const inAddress = `v1/authorizations?username=${mobile}&password=${password}&login_type=password`;
  expect((await client.call(inAddress, { method: 'POST' })).status).not.toBe(200);
});

test('passwords let in both kinds of account, and nobody else', async () => {
  expect((await signInOwner()).status).toBe(200);
  expect((await client.call('v1/user')).body).toMatchObject({
    user_id: `${homeOwner.userID}`,
    role: 'designOwner',
  });
  const username = designer.email;
  expect((await signIn({ username, password: designer.password, login_type: 'password' })).status).toBe(200);
  expect((await client.call('v1/user')).body.role).toBe('design');
  // The password is a valid one, but of the other account.
  expect((await signIn({ username, password: homeOwner.password, login_type: 'password' })).status).toBe(401);
});

const googlePath = 'v1/socials/google/authorizations';
async function googleToken(name: string, email: string) {
  const page = await client.call('_stand_in/sign_in/google', { form: { name, email } });
  // The sign-in page hands over its token within its text. If there is none, the empty string
  // makes the sign-in fail in the test that uses it.
  return /"token":"([\w-]+)"/.exec(page.body)?.[1] ?? '';
}

test('an outside account comes in only with a token that the sign-in page gave', async () => {
  expect((await client.call(googlePath, { form: { access_token: 'made up' } })).status).toBe(401);
  // The name contains the end of a script element. It must neither break the page that carries the
  // token nor come back changed as the nickname.
  const access_token = await googleToken('林</script>', 'lin@example.com');
  // A token from one service doesn't count at another. The refusal doesn't spend it either, as it
  // still works at Google's path below.
  expect((await client.call('v1/socials/facebook/authorizations', { form: { access_token } })).status).toBe(
    401,
  );
  const { body } = await client.call(googlePath, { form: { access_token } });
  client.token = body.access_token;
  expect((await client.call('v1/user')).body).toMatchObject({
    reg_type: 'google',
    nickname: '林</script>',
    mobile: '',
  });
});

test("another account's number is taken over only after proving to hold it", async () => {
  await askForCode('0955123123');
  await signIn({ username: '0955123123', login_type: 'sms_code', code: await lastCode() });
  const take = () => client.call(`v1/user/unbind_mobile?mobile=${homeOwner.mobile}`, { method: 'PATCH' });
  expect((await take()).status).toBe(422);
  await askForCode(homeOwner.mobile, 'bind_mobile');
  const prove = async () => {
    const query = `mobile=${homeOwner.mobile}&code=${await lastCode()}`;
    // The code is right, yet the answer is 400, as the number still belongs to the other account.
    // The proof is remembered all the same: it is what lets `take` succeed later.
    expect((await client.call(`v1/user/bind_mobile?${query}`, { method: 'PATCH' })).status).toBe(400);
  };
  await prove();
  await prove(); // the first answer may have got lost
  now += 11 * minute;
  expect((await take()).status).toBe(422); // a proof doesn't hold for long
  // The old proof has run out, so a new code has to be asked for and proven before the number can
  // move.
  await askForCode(homeOwner.mobile, 'bind_mobile');
  await prove();
  expect((await take()).status).toBe(204);
  expect((await client.call('v1/user')).body.mobile).toBe(homeOwner.mobile);
});

test('a deleted account is gone, and its sign-out still succeeds', async () => {
  await signInOwner();
  // Without a code the account stays, which the next lines depend on.
  expect((await client.call('v1/user/logout_account', { method: 'DELETE' })).status).toBe(422);
  await askForCode(homeOwner.mobile, 'logout_account');
  const path = `v1/user/logout_account?code=${await lastCode()}`;
  expect((await client.call(path, { method: 'DELETE' })).status).toBe(204);
  // The token belongs to an account that no longer exists. `endedTokensToo` in platform.ts lets it
  // through on this path, while most others would answer 401.
  expect((await client.call('v1/authorizations/current', { method: 'DELETE' })).status).toBe(204);
  expect((await signInOwner()).status).toBe(401);
  const { comments } = platform.run.world;
  // 0 stands beside the real ids because a comment that answers no other has it there. What is
  // left may not point to a comment that went with the account.
  const known = new Set([0, ...comments.map(({ id }) => id)]);
  expect(comments.filter((item) => !known.has(item.topId) || !known.has(item.answeredId))).toEqual([]);
});

test('nobody inherits from a deleted user', async () => {
  const signInWithGoogle = async (email: string) => {
    const form = { access_token: await googleToken('林', email) };
    client.token = (await client.call(googlePath, { form })).body.access_token;
    return (await client.call('v1/user')).body.user_id;
  };
  const first = await signInWithGoogle('lin@example.com');
  // No code is sent here, unlike for the account with a mobile number in the test above.
  await client.call('v1/user/logout_account', { method: 'DELETE' });
  const newcomer = await signInWithGoogle('chen@example.com');
  // The id of the deleted user isn't given out again, or the newcomer would get whatever is still
  // stored under it.
  expect(newcomer).not.toBe(first);
  // The first address returns after its account was deleted and must not end up in the newcomer's.
  expect(await signInWithGoogle('lin@example.com')).not.toBe(newcomer);
});

test('a new password ends the other sessions, and who comes with one of them is no visitor', async () => {
  await signInOwner();
  const other = client.token;
  // A second sign-in opens a session beside the first. The client now holds the newer token and
  // `other` the older.
  await signInOwner();
  await askForCode(homeOwner.mobile, 'find_pwd');
  const password = 'rainy-home';
  const query = new URLSearchParams({
    account: homeOwner.mobile,
    code: await lastCode(),
    password,
    password_confirmation: password,
  });
  expect((await client.call(`v1/user/reset_password?${query}`, { method: 'PATCH' })).status).toBe(204);
  // The session that changed the password goes on.
  expect((await client.call('v1/user')).status).toBe(200);
  client.token = other;
  // An ended token is refused and not treated like a missing one, which would turn the user into a
  // visitor without a word.
  for (const path of ['v1/user', 'v1/tabs']) expect((await client.call(path)).status).toBe(401);
  // One of the paths in `endedTokensToo`, so the ended token does no harm here.
  expect((await client.call('api/app/v1/user/permissionRecord')).status).toBe(204);
});

test('a like counts once, however often it is sent', async () => {
  // Taken from the current run after the reset. The test keeps the object itself, so it sees the
  // count change without another call.
  const work = platform.run.world.works[0];
  const before = work.favorCount;
  const like = (action_type: string) =>
    client.call('api/favors', { form: { action_type, source_type: 'work', source_id: `${work.id}` } });
  expect((await like('1')).status).toBe(401);
  await signInOwner();
  await like('1');
  // Repeating the like is no error and adds nothing: the count is one higher, not two.
  await like('1');
  expect(work.favorCount).toBe(before + 1);
  await like('0');
  expect(work.favorCount).toBe(before);
});

test("a visitor's decoration profiles follow into the account", async () => {
  const profile = { region_id: '1', size: '32', room: '3', budget_value: '150', call_time: '1,3,9' };
  await client.call('api/newUserProfiles', { json: profile });
  const { body } = await client.call('api/newUserProfiles');
  // Numbers sent as text come back as numbers, and the 9 in `call_time` is dropped while 1 and 3
  // stay.
  expect(body.data).toMatchObject([{ size: 32, budget_value: 150, call_time: '1,3' }]);
  const { id } = body.data[0];

  const stranger = platform.client('other-device');
  const change = { method: 'PUT', json: { size: '1' } };
  // Another device gets the same answer as for a profile that doesn't exist.
  expect((await stranger.call(`api/newUserProfiles/${id}`, change)).status).toBe(404);
  // A device may name itself as it likes, also like a user.
  const namesake = platform.client(`${homeOwner.userID}`);
  // This device has the owner's user ID as its name and still sees nothing, so devices and
  // accounts are kept apart even when their names are equal.
  expect((await namesake.call('api/newUserProfiles')).body.data).toEqual([]);

  await signInOwner();
  // The profile belongs to the device until this call, made by the same client after signing in,
  // brings it into the account.
  await client.call('api/newUserProfilesSync', { method: 'POST' });
  const own = (await client.call('api/newUserProfiles')).body.data.map((item: { id: number }) => item.id);
  // The account may have profiles of its own, so the list is only searched for this one.
  expect(own).toContain(id);
});

test('a list ends with an empty page; what was read no longer counts as unread', async () => {
  const unread = async () =>
    (await client.call('api/user/notifications/stats')).body.unread_push_notification_count;
  const { body } = await client.call('api/user/pushes?page=1&per_page=3');
  expect(body.data).toHaveLength(3);
  const pages = body.meta.pagination.total_pages;
  expect((await client.call(`api/user/pushes?page=${pages}&per_page=3`)).body.data).not.toEqual([]);
  // The page after the last is an empty list and no error, so an app can read on until nothing
  // comes.
  expect((await client.call(`api/user/pushes?page=${pages + 1}&per_page=3`)).body.data).toEqual([]);
  expect(await unread()).toBeGreaterThan(0);
  await client.call('api/user/read/pushes', { method: 'PATCH' });
  expect(await unread()).toBe(0);
});

test('uploads are served with the type they really have', async () => {
  const upload = (text: string) => {
    const form = new FormData();
    form.set('type', 'avatar');
    // Each character becomes one byte in latin1. The upload is declared as a JPEG whatever it
    // holds, so the right type can only come from its content.
    form.set('image', new Blob([Buffer.from(text, 'latin1')], { type: 'image/jpeg' }), 'upload.jpg');
    return client.call('api/images', { form });
  };
  // The content begins like a JPEG, but a visitor may not upload.
  expect((await upload('\xff\xd8\xff photo')).status).toBe(401);
  await signInOwner();
  expect((await upload('<svg onload="alert(1)"/>')).status).toBe(422);
  const dot = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVQI12P4//8/AAX+Av7czFnnAAAAAElFTkSuQmCC';
  const { body } = await upload(Buffer.from(dot, 'base64').toString('latin1'));
  expect(body.url).toBe(`${platform.address}/uploads/${body.id}`);
  const picture = await fetch(body.url);
  // Declared as a JPEG and served as the PNG it is.
  expect(picture.headers.get('content-type')).toBe('image/png');
  expect(picture.headers.get('access-control-allow-origin')).toBe('*');
});

test('a video is sent from any place in it', async () => {
  // Hides the imported `ask` within this test. Reading the bytes as latin1 gives one character for
  // each, so length and slices count bytes.
  const ask = async (range?: string) => {
    const reply = await fetch(`${platform.address}/_stand_in/home_tour.mp4`, {
      headers: range ? { range } : {},
    });
    const bytes = Buffer.from(await reply.arrayBuffer()).toString('latin1');
    return { status: reply.status, range: reply.headers.get('content-range'), bytes };
  };
  const whole = await ask();
  const size = whole.bytes.length;
  // `end` is the first byte no longer sent, whereas the header names the last one sent.
  // `bytes=4-7` is therefore `part(4, 8)`, four bytes long.
  const part = (start: number, end: number) => ({
    status: 206,
    range: `bytes ${start}-${end - 1}/${size}`,
    bytes: whole.bytes.slice(start, end),
  });
  expect(await ask('bytes=4-7')).toEqual(part(4, 8));
  expect(await ask('bytes=9-')).toEqual(part(9, size));
  expect(await ask('bytes=-5')).toEqual(part(size - 5, size));
  // A range that starts behind the last byte gets the same answer as a call without a range.
  expect(await ask(`bytes=${size}-`)).toEqual(whole);
});

// The headers are functions, so that their time is taken when the test runs and not when the table
// is built. The last row is eight hours ahead, which is what a clock set to Taiwan's time gives
// when read as UTC, and it is accepted.
test.each([
  ['unsigned', () => ({ sign: '' }), 403],
  ['signed with another key', () => signedHeaders(new Date(), 'f'.repeat(32)), 403],
  ['two days old', () => signedHeaders(new Date(Date.now() - 48 * 60 * minute)), 403],
  ['stamped with the time in Taiwan', () => signedHeaders(new Date(Date.now() + 8 * 60 * minute)), 200],
])('a call that is %s', async (_, headers, status) => {
  expect((await client.call('api/current_time', { headers: headers() })).status).toBe(status);
});

test('a signed call is carried out once, and answered again when a browser repeats it', async () => {
  // Made once and sent with both calls, so the second has the same signature, as when a browser
  // repeats a request by itself.
  const headers = signedHeaders();
  const form = { username: homeOwner.mobile, type: 'login', medium: 'sms' };
  for (const _ of ['first', 'again'])
    expect((await client.call('v1/codes', { form, headers })).status).toBe(204);
  // The second call got the first answer again: there is one code, and the limit of one a minute
  // didn't answer with 429.
  expect((await client.call('_stand_in/codes')).body).toHaveLength(1);
  // The same signature on a different call is refused and not answered from memory.
  expect((await client.call('api/current_time', { headers })).status).toBe(403);
});

test('answers come late, failing, as nonsense or not at all when a test orders it', async () => {
  const order = (fields: object) =>
    client.call('_stand_in/orders', { json: { path: 'v1/index_geo', ...fields } });
  const ask = () => client.call('/v1/index_geo');
  // Orders for a path are used up one by one in the order they were given, so the calls below have
  // to follow the same sequence.
  await order({ status: 502, body: { message: '忙線中' } });
  await order({ body: '<h1>' });
  await order({ isCut: true });
  await order({ isLost: true });
  // This order only delays. It brings no answer of its own, so the real one follows after 120 ms.
  await order({ delay: 120 });
  expect(await ask()).toMatchObject({ status: 502, body: { message: '忙線中' } });
  expect(await ask()).toMatchObject({ status: 200, body: '<h1>' });
  await expect(ask()).rejects.toThrow();
  await expect(ask()).rejects.toThrow();
  const start = performance.now();
  expect((await ask()).body.region_tree[0].children.length).toBeGreaterThan(0);
  // Somewhat less than the ordered 120 ms, as timers aren't exact.
  expect(performance.now() - start).toBeGreaterThan(100);
  expect((await client.call('_stand_in/orders')).body).toEqual([]);
});

// The row with too many fields has 1,000,000 bytes, fewer than the 1,048,578 of the row above it,
// so it tests the number of fields rather than the size. The last row is just 19,998 bytes long
// but 9,999 levels deep.
test.each([
  ['broken JSON', '{"a":', 'application/json', 400],
  ['another format', 'a: 1', 'text/yaml', 415],
  ['far too much', `a=${'x'.repeat(2 ** 20)}`, 'application/x-www-form-urlencoded', 413],
  ['too many fields', 'a[]=&'.repeat(200_000), 'application/x-www-form-urlencoded', 413],
  ['groups in groups', `a${'[a]'.repeat(100)}=1`, 'application/x-www-form-urlencoded', 400],
  ['lists in lists', '['.repeat(9999) + ']'.repeat(9999), 'application/json', 400],
])('a body of %s is refused', async (_, body, type, status) => {
  // Sent with plain `fetch`, so that body and content type go out exactly as the table has them.
  const headers = { ...signedHeaders(), 'content-type': type };
  expect((await fetch(`${platform.address}/api/visits`, { method: 'POST', headers, body })).status).toBe(
    status,
  );
});

test('a call that was too large holds up none behind it', async () => {
  // A single connection that stays open makes the calls share it. Anything left over from the
  // large body would then be in the way of the next call.
  const agent = new Agent({ keepAlive: true, maxSockets: 1 });
  const call = (size: number) =>
    new Promise((resolve, reject) => {
      const headers = { ...signedHeaders(), 'content-type': 'application/json' };
      const request = ask(`${platform.address}/api/visits`, { method: 'POST', agent, headers }, (reply) =>
        reply.resume().on('end', () => resolve(reply.statusCode)),
      );
      request.on('error', reject).end(JSON.stringify('x'.repeat(size)));
    });
  // The calls run one after the other. 404 for the small ones shows that their bodies were
  // accepted and the endpoint itself answered.
  expect([await call(2 ** 22), await call(1), await call(1)]).toEqual([413, 404, 404]);
  agent.destroy();
});

test('lists and groups in a form arrive as such', async () => {
  // Numbers in brackets make a list of groups, and empty brackets add to a list. The key
  // `__proto__` must not reach the prototype that objects share, which the last line checks on a
  // fresh object.
  const sent = 'data[0][page_id]=7&data[1][page_id]=8&data[1][__proto__][x]=1&tags[]=a&tags[]=b';
  await fetch(`${platform.address}/v1/events`, {
    method: 'POST',
    headers: { ...signedHeaders(), 'content-type': 'application/x-www-form-urlencoded' },
    body: sent,
  });
  const [note] = (await client.call('_stand_in/records?service=statistics')).body;
  expect(note.data).toMatchObject({ data: [{ page_id: '7' }, { page_id: '8' }], tags: ['a', 'b'] });
  expect(({} as { x?: string }).x).toBeUndefined();
});

test('a shared link leads to its page in the app, a position to its county', async () => {
  for (const [link, page] of [
    ['theme/2', '/?page_type=403&page_id=2'],
    ['theme', '/?page_type=404'],
  ]) {
    // Without `manual`, `fetch` would follow the redirect and report the status of the page behind
    // it.
    const shared = await fetch(`${platform.address}/${link}`, { redirect: 'manual' });
    expect([shared.status, shared.headers.get('location')]).toEqual([302, page]);
  }
  // Ordinary objects inherit something named `constructor`, which a lookup by name could take for
  // an entry. The page has to answer as usual.
  expect((await client.call('notice/constructor')).status).toBe(200);
  const locate = (latlng: string) => client.call(`_stand_in/maps/api/geocode/json?latlng=${latlng}`);
  expect((await locate('22.63,120.31')).body.results).toEqual([{ formatted_address: '台灣高雄市' }]);
  // A position outside Taiwan has no county and is answered with a status, not an error.
  expect((await locate('35.6,139.7')).body.status).toBe('ZERO_RESULTS');
});

test('what the platform does not know', async () => {
  // Paths under `hyperf/` name the status `code`, where the others say `status_code`.
  expect(await client.call('hyperf/nothing')).toMatchObject({ status: 404, body: { code: 404 } });
  const passedOn = await new Promise((resolve) => {
    // The address lies in none of the platform's areas, so `handle` calls `next` before it touches
    // the response. That is why empty objects will do here.
    const request = { url: '/index.html', method: 'GET', headers: {} };
    platform.handle(request as never, {} as never, () => resolve('passed on'));
  });
  expect(passedOn).toBe('passed on');
  const foreign = { 'sec-fetch-site': 'cross-site' };
  expect((await fetch(`${platform.address}/_stand_in/codes`, { headers: foreign })).status).toBe(403);
});
