import { random } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import type { ApiRequest, JsonMap } from '@atrio/network';
import { browserFacts } from '../device/browser_facts';
import { httpContainer } from '../http';
import { roomCalls } from './call_room';
import { deviceName } from './device_name';
import { HostedRoom } from './hosted_room';
import { linePath } from './line_frames';
import type { OnMessage, OwnDevice, TransferRoom } from './transfer_room';
import { VisitedRoom } from './visited_room';

declare module '@atrio/cache' {
  interface Preferences {
    /** Random: phones of one model have to be told apart. */
    TransferDeviceId: 'text';
  }
}

/** Of what people write to each other only the length is told. */
const withoutText = (message: JsonMap): JsonMap =>
  'content' in message ? { ...message, content: `长度 ${String(message.content).length}` } : message;

/** The inspector shows them among the app's requests. */
roomCalls.record = ({ url, message, status, answer, startTime, endTime }) => {
  const request: ApiRequest = {
    method: message ? 'POST' : 'GET',
    baseUrl: '',
    path: url,
    query: {},
    body: message && withoutText(message),
    bodyType: 'json',
    headers: new Headers(),
    receiveTimeout: 0,
  };
  const response = status ? { request, status, headers: new Headers(), data: answer } : undefined;
  httpContainer.addRequest({ request, response, startTime, endTime });
};

/** Who joined it stays in the next. */
let lastRoom: HostedRoom | undefined;

/**
 * Opens a room: one of our own if there is a host beneath the page, else one that can visit another's (`isHost`
 * tells). Rejects with a reason that can be shown when the host can't open its servers.
 */
export async function openRoom(onMessage: OnMessage): Promise<TransferRoom> {
  const device = await ownDevice();
  const token = await askForToken();
  if (!token) return new VisitedRoom(device, onMessage);
  const address = new URL(`${linePath}?token=${token}`, location.origin.replace(/^http/, 'ws'));
  lastRoom = await HostedRoom.open(new WebSocket(address), device, lastRoom?.peers ?? [], onMessage);
  return lastRoom;
}

/** Nothing from a server that has no host for rooms. */
async function askForToken(): Promise<string | undefined> {
  try {
    const reply = await fetch(linePath, { method: 'POST' });
    return reply.ok ? (await reply.json()).token : undefined;
  } catch {
    return;
  }
}

async function ownDevice(): Promise<OwnDevice> {
  const id = SpManager.getString('TransferDeviceId') || random.id();
  SpManager.setString('TransferDeviceId', id);
  const { model } = await browserFacts(); // hidden over plain http
  return { id, name: model || deviceName(navigator.userAgent) };
}
