// The host of one transfer room, as a process: it is given the line to the page, and ends with it.

import type { IncomingMessage } from 'node:http';
import { Socket } from 'node:net';
import { homedir } from 'node:os';
import path from 'node:path';
import { logWrapper } from '@atrio/log_wrapper';
import { roomCalls } from '@atrio/toolbox/transfer/call_room';
import type { Reach } from '@atrio/toolbox/transfer/line_frames';
import { WebSocketServer } from 'ws';
import { buildClient } from './client';
import { Host } from './host';
import { onlyAt, wholeNetwork } from './network';

/**
 * The environment variable takes precedence over the folder in Downloads. The largest size is 4
 * GiB, and the client isn't built until a browser asks for it.
 */
const options = {
  network: (reach: Reach) => (reach === 'network' ? wholeNetwork : onlyAt('127.0.0.1')),
  store: {
    folder: process.env.TRANSFER_ROOM_FOLDER ?? path.join(homedir(), 'Downloads', 'Parcelbay'),
    maxSize: 4 * 2 ** 30,
  },
  client: buildClient(),
};

/**
 * Has no port of its own, as the connection is handed to it. Messages may have 2 MiB, enough for a
 * piece of 1 MiB and its four bytes of call number.
 */
const lines = new WebSocketServer({ noServer: true, maxPayload: 2 ** 21 });
/**
 * The parent process has already read the real request. The handshake is answered from this
 * rebuilt one, which needs the page's own key, given as the last argument.
 */
const request = {
  method: 'GET',
  headers: {
    upgrade: 'websocket',
    'sec-websocket-version': '13',
    'sec-websocket-key': process.argv.at(-1),
  },
} as unknown as IncomingMessage;
// Descriptor 3 is the pipe that the parent connects to the page's socket. The parent also writes
// the first bytes into it, so the head is empty here.
lines.handleUpgrade(request, new Socket({ fd: 3 }), Buffer.alloc(0), async (line) => {
  const host = new Host(line, options);
  showOnPage(host);
  await host.closed;
  // Reached once the room's endings have settled; whatever is still open can't keep the process
  // alive.
  process.exit();
});

/** The page's log and inspector have what happens here. */
function showOnPage({ tell }: Host) {
  roomCalls.record = (call) => tell({ type: 'call', call });
  logWrapper.output = { output: () => {} };
  logWrapper.filter = {
    shouldLog({ level, message }) {
      // The filter itself passes the entry to the page and then answers false, so that the logger
      // prints nothing here.
      tell({ type: 'log', level, message: String(message) });
      return false;
    },
  };
}
