import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import type { Call } from './call';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** Its answer becomes JSON; without one the reply is empty. */
type Answer = (call: Call) => unknown;

/** Where the fields of a call travel; what stands elsewhere isn't read. */
type Place = 'query' | 'body';

type Endpoint = { method: Method; path: string; place: Place; answer: Answer };

// An area's endpoints read as a table: get('api/videos/:id', (call) => …).
const on =
  (method: Method, place: Place = 'query') =>
  (path: string, answer: Answer): Endpoint => ({ method, path, place, answer });
export const get = on('GET');
export const post = on('POST', 'body');
export const put = on('PUT');
export const putBody = on('PUT', 'body');
export const patch = on('PATCH');
export const remove = on('DELETE');

/** A connection that asks to speak something else than HTTP, as `WebSocketServer.handleUpgrade` takes it. */
type Upgrade = { request: IncomingMessage; socket: Duplex; head: Buffer };

/** A service that takes over the connections made to its path. */
export type SocketService = { path: string; connect: (call: Call, upgrade: Upgrade) => void };

/** An answer that isn't JSON. */
export class FileReply {
  constructor(
    readonly type: string,
    readonly body: string | Uint8Array,
    readonly headers: Record<string, string> = {},
  ) {}
}

export class Redirect {
  constructor(readonly address: string) {}
}

type Parameters = Record<string, string>;

/** Matches a path with a pattern: ":name" stands for one segment, "*" at the end for all the rest. */
export function pathMatcher(pattern: string): (path: string) => Parameters | undefined {
  const source = pattern
    .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
    .replace(/:(\w+)/g, '(?<$1>[^/]+)')
    .replace(/\*$/, '(?<rest>.*)');
  const expression = new RegExp(`^${source}$`);
  return (path) => {
    const match = expression.exec(path);
    if (!match) return undefined;
    try {
      const found = Object.entries(match.groups ?? {});
      return Object.fromEntries(found.map(([name, text]) => [name, decodeURIComponent(text)]));
    } catch {
      return undefined; // a "%" that encodes nothing
    }
  };
}

type Found = { endpoint: Endpoint; parameters: Parameters };

/** Finds the endpoint of a call. Plain paths go before patterns: "works/new" is never read as a work's id. */
export function endpointFinder(endpoints: Endpoint[]): (method: string, path: string) => Found | undefined {
  const plain = new Map<string, Endpoint>();
  const patterns: { endpoint: Endpoint; match: ReturnType<typeof pathMatcher> }[] = [];
  for (const endpoint of endpoints) {
    const name = `${endpoint.method} ${endpoint.path}`;
    if (/[:*]/.test(endpoint.path)) patterns.push({ endpoint, match: pathMatcher(endpoint.path) });
    else if (plain.has(name)) throw new Error(`Two endpoints answer ${name}`);
    else plain.set(name, endpoint);
  }
  return (method, path) => {
    const endpoint = plain.get(`${method} ${path}`);
    if (endpoint) return { endpoint, parameters: {} };
    for (const { endpoint, match } of patterns) {
      const parameters = endpoint.method === method ? match(path) : undefined;
      if (parameters) return { endpoint, parameters };
    }
    return undefined;
  };
}
