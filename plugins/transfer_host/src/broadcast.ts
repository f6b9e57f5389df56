import { createSocket } from 'node:dgram';
import { clock } from '@atrio/basics';
import { logD, logW } from '@atrio/log_wrapper';
import type { Network } from './network';

/** Says every second where this room is; the answer ends it. */
export function startBroadcast(text: string, network: Network): () => void {
  const socket = createSocket({ type: 'udp4', reuseAddr: true });
  const broadcast = () => {
    for (const address of network.announceTo(network.localAddress()))
      socket.send(text, network.announcePort, address, () => {}); // the network may be away for a while
  };
  let stop = () => {};
  socket.on('error', (error) => logW(`The room can't be announced. ${error}`));
  socket.bind(0, network.listenOn, () => {
    socket.setBroadcast(true);
    socket.setMulticastTTL(255);
    stop = clock.every(1000, broadcast);
  });
  return () => {
    stop();
    socket.close();
  };
}

/** Logs where other rooms can be joined; the answer ends it. */
export function hearBroadcasts(ownId: string, network: Network): () => void {
  const socket = createSocket({ type: 'udp4', reuseAddr: true });
  socket.on('error', (error) => logW(`Other rooms can't be heard. ${error}`));
  socket.on('message', (bytes, { address }) => {
    if (network.localAddress().includes(address)) return;
    const parts = String(bytes).split(',');
    if (parts[0].startsWith('clipboard')) logD('clipboard');
    else if (parts[0].trim() !== ownId) logD(`join message: http://${address}:${parts.at(-1)}`);
  });
  socket.bind(network.announcePort, network.listenOn, () => {
    try {
      if (network.group) socket.addMembership(network.group);
    } catch (error) {
      logW(`Rooms are heard only by their broadcasts. ${error}`); // as without a way out of the network
    }
  });
  return () => socket.close();
}
