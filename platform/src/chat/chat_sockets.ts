import { WebSocket, WebSocketServer } from 'ws';
import { minute } from '../core/durations';
import type { SocketService } from '../core/endpoint';
import { perRun, type Run } from '../core/run';
import { jsonText } from '../core/send_reply';
import { passUid } from './people';

type Link = { socket: WebSocket; token: string; origin: string };

const links = perRun(() => new Map<string, Set<Link>>());

/** When somebody was last connected. */
const lastSeen = perRun(() => new Map<string, number>());

const server = new WebSocketServer({ noServer: true, maxPayload: 1024 });

/** Tells a client at once what happens in its chats. The client itself only says that it is still there. */
export const chatSocket: SocketService = {
  path: 'im/wss',
  connect({ run, fields, origin }, { request, socket, head }) {
    const token = fields.text('token');
    const uid = passUid(run, token);
    if (!uid) return void socket.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n');
    server.handleUpgrade(request, socket, head, (opened) => {
      const link = { socket: opened, token, origin };
      const own = links(run).get(uid) ?? new Set();
      links(run).set(uid, own.add(link));
      opened.on('error', () => opened.terminate());
      opened.on('close', () => {
        own.delete(link);
        lastSeen(run).set(uid, run.now());
      });
      opened.send(JSON.stringify({ type: 'Sys:Connect' }));
    });
  },
};

/** Sends a frame to every device of somebody. */
export function tell(run: Run, uid: string, frame: object): void {
  for (const { socket, token, origin } of links(run).get(uid) ?? []) {
    if (passUid(run, token) !== uid) socket.close();
    else if (socket.readyState === WebSocket.OPEN) socket.send(jsonText(frame, origin));
  }
}

/**
 * In how many milliseconds somebody counts as gone: whoever was cut off a moment ago may come back. Nobody knows it of
 * those who are connected.
 */
export function goneIn(run: Run, uid: string): number {
  if (links(run).get(uid)?.size) return Number.POSITIVE_INFINITY;
  return Math.max(0, (lastSeen(run).get(uid) ?? 0) + minute - run.now());
}

export const isHere = (run: Run, uid: string): boolean => goneIn(run, uid) > 0;

/** Cuts these people off, or everybody, as a tunnel does. */
export function cutConnections(run: Run, uids: Iterable<string> = links(run).keys()): void {
  for (const uid of uids) for (const { socket } of links(run).get(uid) ?? []) socket.terminate();
}
