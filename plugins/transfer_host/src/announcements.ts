/*
 * Sends a room's announcement over UDP and logs those of others. The two functions share nothing:
 * each has a socket of its own and returns the function that closes it. Socket errors become
 * warnings, because an error event without a listener would be thrown.
 */
import { createSocket } from 'node:dgram';
import { logD, logW } from '@atrio/log_wrapper';
import type { Network } from './network';

const everySecond = 1000;

/** Says every second where this room is; the answer ends it. */
export function announce(text: string, network: Network): () => void {
  const socket = createSocket({ type: 'udp4', reuseAddr: true });
  let timer: NodeJS.Timeout | undefined;
  socket.on('error', (error) => logW(`The room can't be announced. ${error}`));
  // Port 0 lets the system pick any free port; the receivers' port matters only when sending.
  socket.bind(0, network.listenOn, () => {
    // These options need a bound socket, so they are set in here and not right after it is
    // created.
    socket.setBroadcast(true);
    socket.setMulticastTTL(255);
    const say = () => {
      for (const address of network.announceTo(network.addresses()))
        socket.send(text, network.announcePort, address, () => {}); // the network may be away for a while
    };
    timer = setInterval(say, everySecond);
  });
  return () => {
    // The timer is still undefined if the end comes before the socket is bound, which
    // clearInterval accepts.
    clearInterval(timer);
    socket.close();
  };
}

/** Logs where other rooms can be joined; the answer ends it. */
export function hearAnnouncements(ownId: string, network: Network): () => void {
  const socket = createSocket({ type: 'udp4', reuseAddr: true });
  socket.on('error', (error) => logW(`Other rooms can't be heard. ${error}`));
  socket.on('message', (bytes, { address }) => {
    // An announcement reads like "a,12000": the sender's id comes first and the port last.
    const parts = String(bytes).split(',');
    if (network.addresses().includes(address)) return;
    if (parts[0].startsWith('clipboard')) logD('clipboard');
    else if (parts[0].trim() !== ownId) logD(`join message: http://${address}:${parts.at(-1)}`);
  });
  socket.bind(network.announcePort, network.listenOn, () => {
    // A group can be joined once the socket is bound; a network without one hears what is sent to
    // it directly.
    if (network.group) socket.addMembership(network.group);
  });
  return () => socket.close();
}
