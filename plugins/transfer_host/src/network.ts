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

export const wholeNetwork: Network = {
  localAddress: () =>
    Object.values(networkInterfaces())
      .flatMap((addresses) => addresses ?? [])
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
