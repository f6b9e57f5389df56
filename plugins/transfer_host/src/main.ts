// The host of one transfer room, as a process: it is given the line to the page, and ends with it.

import type { IncomingMessage } from 'node:http';
import { Socket } from 'node:net';
import { homedir } from 'node:os';
import path from 'node:path';
import { logWrapper } from '@atrio/log_wrapper';
import { WebSocketServer } from 'ws';
import { buildClient } from './client';
import { Host } from './host';
import { onlyAt, wholeNetwork } from './network';

/** The only address to use, and the folder for received files: for tests, or to choose another. */
const { TRANSFER_ROOM_ADDRESS: address = '127.0.0.1', TRANSFER_ROOM_FOLDER: folder } = process.env;

const options = {
  network: address ? onlyAt(address) : wholeNetwork,
  store: { folder: folder ?? path.join(homedir(), 'Downloads', 'Parcelbay'), maxSize: 4 * 2 ** 30 },
  client: buildClient(),
};

const lines = new WebSocketServer({ noServer: true, maxPayload: 2 ** 21 });
const request = {
  method: 'GET',
  headers: {
    upgrade: 'websocket',
    'sec-websocket-version': '13',
    'sec-websocket-key': process.argv.at(-1),
  },
} as unknown as IncomingMessage;
lines.handleUpgrade(request, new Socket({ fd: 3 }), Buffer.alloc(0), async (line) => {
  const host = new Host(line, options);
  logToPage(host);
  await host.closed;
  process.exit();
});

/** The page's log has what happens here. */
function logToPage({ tell }: Host) {
  logWrapper.output = { output: () => {} };
  logWrapper.filter = {
    shouldLog({ level, message }) {
      tell({ type: 'log', level, message: String(message) });
      return false;
    },
  };
}
