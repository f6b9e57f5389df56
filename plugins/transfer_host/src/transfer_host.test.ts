import { once } from 'node:events';
import { mkdtemp } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { HostedRoom } from '@atrio/toolbox/transfer/hosted_room';
import type { ShownMessage } from '@atrio/toolbox/transfer/messages';
import { afterEach, expect, it, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { Host, type HostOptions } from './host';
import { onlyAt } from './network';

const open: (() => unknown)[] = [];
afterEach(async () => {
  for (const close of open.splice(0).reverse()) await close();
});

/** A page's room above a host of its own, as another device would have it: at its own loopback address. */
async function openRoom(name: string, address: string, maxSize = 2 ** 30) {
  const folder = await mkdtemp(path.join(tmpdir(), 'transfer-'));
  const options: HostOptions = {
    network: onlyAt(address, 45450),
    store: { folder, maxSize },
    client: async () => new Map([['/index.html', { type: 'text/html', body: 'client' }]]),
  };
  const lines = new WebSocketServer({ host: '127.0.0.1', port: 0 });
  await once(lines, 'listening');
  const hosts: Host[] = [];
  lines.on('connection', (line) => hosts.push(new Host(line, options)));
  const messages: ShownMessage[] = [];
  const line = new WebSocket(`ws://127.0.0.1:${(lines.address() as AddressInfo).port}`);
  const room = await HostedRoom.open(line as never, { id: name, name }, [], (message) =>
    messages.push(message),
  );
  open.push(async () => {
    room.close();
    await hosts[0].closed;
    lines.close();
  });
  return { room, messages, folder, link: `http://${address}:${room.messagePort}` };
}

it('texts arrive', async () => {
  const a = await openRoom('a', '127.0.0.2');
  const b = await openRoom('b', '127.0.0.3');
  expect(await a.room.join(b.link)).toBe(true);
  await vi.waitFor(() => expect(b.room.peers).toHaveLength(1));
  await vi.waitFor(() => expect(a.room.peers).toHaveLength(1));
  a.room.sendText('hello');
  await vi.waitFor(() => expect(b.messages).toMatchObject([{ content: 'hello' }]));
});
