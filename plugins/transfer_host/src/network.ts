import { BlockList, isIP, isIPv6 } from 'node:net';
import { networkInterfaces } from 'node:os';

/** What a room may use of the network. */
export type Network = {
  /** Own IPv4 addresses, at which others can come. */
  localAddress(): string[];
  /** Where the servers listen. */
  listenOn: string;
  /** Where others listen for announcements. */
  announceTo(addresses: readonly string[]): string[];
  announcePort: number;
  /** The group in which announcements are heard. */
  group?: string;
};

const group = '224.0.0.251';

const ownInterfaces = () => Object.values(networkInterfaces()).flatMap((addresses) => addresses ?? []);

export const wholeNetwork: Network = {
  localAddress: () =>
    ownInterfaces()
      .filter(({ family, internal, address }) => family === 'IPv4' && !internal && !isLinkLocal(address))
      .map(({ address }) => address),
  listenOn: '0.0.0.0',
  announceTo: (addresses) => [group, ...addresses.map((address) => address.replace(/\d+$/, '255'))],
  announcePort: 4545,
  group,
};

/** Sends and listens at this own address only. */
export const onlyAt = (address: string, announcePort = wholeNetwork.announcePort): Network => ({
  localAddress: () => [address],
  listenOn: address,
  announceTo: () => [address],
  announcePort,
});

const isLinkLocal = (address: string) => address.startsWith('169.254.');

/** Networks in which no public site can be. */
const privateNetworks = [
  '127.0.0.0/8',
  '10.0.0.0/8',
  '100.64.0.0/10',
  '169.254.0.0/16',
  '172.16.0.0/12',
  '192.168.0.0/16',
  '::1/128',
  'fc00::/7',
  'fe80::/10',
];

/** Whether a host, as a web address names it, is this machine or in a network of its own. */
export function isNear(host: string): boolean {
  const address = host.replace(/^\[|\]$/g, '');
  // Anybody can give out any address under a name of theirs, but not under these.
  if (!isIP(address)) return /^[^.]+$|\.(local|localhost)$/.test(host);
  const near = new BlockList();
  for (const network of [...privateNetworks, ...ownInterfaces().flatMap(({ cidr }) => cidr ?? [])]) {
    const [start, bits] = network.split('/');
    near.addSubnet(start, Number(bits), familyOf(start));
  }
  return near.check(address, familyOf(address));
}

const familyOf = (address: string) => (isIPv6(address) ? 'ipv6' : 'ipv4');
