/*
 * Starts one real HTTP server in front of createPlatforms and talks to it through SignedClient, so
 * routing by path prefix and signing in are tested together. The server and its platforms are
 * shared by the tests below, and what one test leaves behind is still there for the next.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, expect, test } from 'vitest';
import { createPlatforms } from './platforms';
import { SignedClient } from './signed_client';

const platforms = createPlatforms({ say: () => {} });
const server = createServer((request, response) => platforms.handle(request, response));
// Port 0 lets the system pick a free port, so the address can only be read once listening has
// begun.
await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
afterAll(() => server.close());
const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

test('testers have two platforms of their own, which know neither the tokens nor the people of the others', async () => {
  const clients = ['', '/debug', '/development'].map((place) => new SignedClient(address + place));
  const names: string[] = [];
  for (const client of clients) {
    await client.signIn('homeOwner');
    const { body } = await client.call('v1/user');
    names.push(body.nickname);
    expect(body.avatar.startsWith(`${client.address}/pictures/`)).toBe(true);
    expect((await fetch(body.avatar)).status).toBe(200);
  }
  expect(names).toEqual(['小澄', '小澄·DEBUG', '小澄·開發']);
  const [main, debug] = clients;
  // The main client now carries a token that only the debug platform issued, so a 401 shows that
  // tokens don't cross over.
  main.token = debug.token;
  expect((await main.call('v1/user')).status).toBe(401);
});

test('who has an account outside comes in everywhere', async () => {
  const form = { name: '林', email: 'lin@example.com' };
  const page = await new SignedClient(address).call('_stand_in/sign_in/google', { form });
  // The token comes from the main platform's sign-in page but is handed to the debug one, which
  // was created with main as its `outside`.
  const access_token = /"token":"([\w-]+)"/.exec(page.body)![1];
  const debug = new SignedClient(`${address}/debug`);
  const reply = await debug.call('v1/socials/google/authorizations', { form: { access_token } });
  expect(reply.status).toBe(200);
});

test('says for which developer it answers', async () => {
  const headers = { 'x-client-cookie': 'lang=tw;dev=192.168.1.7' };
  const reply = await new SignedClient(`${address}/development`).call('api/current_time', { headers });
  expect(reply.headers.get('x-served-for')).toBe('192.168.1.7');
});
