// What a page and the host of its transfer room tell each other, as JSON over one WebSocket. The pieces of offered
// files go to the host as binary frames: four bytes with the number of the call, then the piece.

import type { Level } from '@atrio/log_wrapper';
import type { JsonMap } from '@atrio/network';
import type { RoomCall } from './call_room';
import type { Device } from './messages';
import type { OwnDevice } from './transfer_room';

/** Where the page asks for the token that opens the line, and then for the line. */
export const linePath = '/_transfer_room';

/** Who can come to a room: others in the network, or only who is on this machine. */
export type Reach = 'network' | 'machine';

export type ToHost =
  | { type: 'open'; device: OwnDevice; peers: readonly Device[]; reach: Reach }
  | { type: 'text'; content: string }
  | { type: 'offer'; file: number; name: string; size: number; lastModified: number }
  | { type: 'join'; call: number; link: string }
  | { type: 'refresh' }
  /** The piece that was asked for can't be read: the file has changed, or is gone. */
  | { type: 'unreadable'; call: number };

export type ToPage =
  | { type: 'state'; addresses: string[]; messagePort: number; peers: Device[] }
  | { type: 'message'; message: JsonMap; url: string }
  | { type: 'joined'; call: number; isJoined: boolean }
  | { type: 'offered'; file: number; message: JsonMap }
  | { type: 'read'; call: number; file: number; start: number; end: number }
  | { type: 'call'; call: RoomCall }
  | { type: 'log'; level: Level; message: string };
