/*
 * Tests the way from a page to its room over real connections: a token is asked for by HTTP, a
 * WebSocket is opened with it, and a host process answers. One server on a free port serves both
 * tests. The first follows a room from opening to its end, the second checks who is refused.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { linePath, type ToPage } from '@atrio/toolbox/transfer/line_frames';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { giveLineToken, takeLine } from './line_server';

const address = '127.0.0.1';
let server: ReturnType<typeof createServer>;
let host: string;

beforeAll(async () => {
  // Whatever giveLineToken passes on ends as a 404 here.
  server = createServer((request, response) =>
    giveLineToken(request, response, () => response.writeHead(404).end()),
  );
  server.on('upgrade', takeLine);
  await once(server.listen(0, '127.0.0.1'), 'listening');
  // Has the port too, because an origin counts as the page's own only if it equals the whole Host
  // header.
  host = `127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => new Promise((resolve) => server.close(resolve)));

const askForToken = (origin: string) =>
  fetch(`http://${host}${linePath}`, { method: 'POST', headers: { origin } });
const openLine = (token: string, origin: string) =>
  new WebSocket(`ws://${host}${linePath}?token=${token}`, { origin });

it('a room lives in a process of its own, as long as the page that has opened it', async () => {
  const { token } = await (await askForToken(`http://${host}`)).json();
  const line = openLine(token, `http://${host}`);
  await once(line, 'open');
  line.send(JSON.stringify({ type: 'open', device: { id: 'a', name: 'a' }, peers: [], reach: 'machine' }));
  const frames: ToPage[] = [];
  line.on('message', (data) => frames.push(JSON.parse(String(data))));
  // The state comes only after the process has started and its servers are open, so it is waited
  // for.
  await vi.waitFor(() => expect(frames.map(({ type }) => type)).toContain('state'));
  const state = frames.find((frame) => frame.type === 'state')!;
  const room = `http://${address}:${state.messagePort}`;
  expect(state.addresses).toEqual([address]);
  expect(await (await fetch(room)).text()).toContain('<title>文件传输</title>');

  // Cuts the connection without a closing handshake, like a page that vanishes. The room's server
  // must then stop answering.
  line.terminate();
  await vi.waitFor(() => expect(fetch(room)).rejects.toThrow());
});

it('no other site’s page can open one', async () => {
  const { token } = await (await askForToken(`http://${host}`)).json();
  // Browsers send "null" for pages without an origin of their own; neither it nor an empty one can
  // be parsed as an address.
  for (const origin of ['http://elsewhere.example', 'null', ''])
    expect((await askForToken(origin)).status).toBe(403);
  // Each line breaks one condition alone: the right token from a wrong origin, then a wrong token
  // from the right origin.
  const lines = [openLine(token, 'http://elsewhere.example'), openLine('guessed', `http://${host}`)];
  // The ws client reports a refused upgrade as an error that names the status.
  for (const [error] of await Promise.all(lines.map((line) => once(line, 'error'))))
    expect(String(error)).toContain('403');
});
