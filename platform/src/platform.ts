import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { setTimeout as sleep } from 'node:timers/promises';
import { openReadyAccounts } from './accounts/accounts';
import { ApiError } from './core/api_error';
import { Call } from './core/call';
import { Fields, groupPairs } from './core/call_fields';
import { endpointFinder } from './core/endpoint';
import { answerPreflight, chosenDeveloper, publicOrigin, refuseForeignPages } from './core/origins';
import { readBody } from './core/read_body';
import type { Run } from './core/run';
import { sendReply } from './core/send_reply';
import { answerSigned } from './core/signature';
import { endpoints, socketServices } from './endpoints';
import { standInEndpoints } from './stand_in';
import { isWholeAnswer, orderedReply, takeOrder } from './stand_in/orders';
import { sharedPages, testSigningKey } from './test_settings';
import { createWorld, type World } from './world';

export type PlatformOptions = {
  signingKey?: string;
  /** The same seed gives the same world. */
  seed?: number;
  now?: () => number;
  say?: (line: string) => void;
  /** The path under which it is reached, such as "debug/". */
  base?: string;
  /** Stands behind the people's names and on the first tab of the home page. */
  mark?: string;
  /** A platform whose outside services, such as sign-in and push, serve this one, too. */
  outside?: Platform;
};

export interface Platform {
  /** Answers what is addressed to the platform and leaves the rest to `next`; fits node:http and connect. */
  handle(request: IncomingMessage, response: ServerResponse, next?: () => void): void;
  /** The same for connections that become a WebSocket; fits the "upgrade" event of a server. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer, next?: () => void): void;
  /** Serves the platform alone. Port 0 takes a free one. */
  listen(port?: number): Promise<{ address: string; close(): Promise<void> }>;
  /** The current run, for whoever shares the process. */
  readonly run: Run;
}

/** A changed post travels in the address with all of its text. */
const maxHeaderSize = 256 * 1024;

const signedAreas = /^(?:api|v1|hyperf)\//;
const openAreas = new RegExp(
  `^(?:album|im|pictures|uploads|notice|panorama|decorationfrom|google-map|ai-service\\.html|${Object.keys(sharedPages).join('|')})(?:/|$)`,
);
const standInArea = /^_stand_in\//;
/** Ways in and out, and what follows the way out: they also take the token of a session that has ended. */
const endedTokensToo = /^v1\/(?:socials\/\w+\/)?authorizations\b|^api\/app\/v1\/user\/permissionRecord$/;

const findEndpoint = endpointFinder([...endpoints, ...standInEndpoints]);

export function createPlatform(options: PlatformOptions = {}): Platform {
  const { signingKey = testSigningKey, seed, now = Date.now, say = console.info } = options;
  const { base = '', mark, outside } = options;
  const restart = () => {
    run = {
      world: createWorld(seed, now()),
      signingKey,
      now,
      say,
      restart,
      get outside() {
        return outside?.run ?? run;
      },
    };
    openReadyAccounts(run);
    if (mark) markWorld(run.world, mark);
  };
  let run: Run;
  restart();

  /** The path and the query. A base address that ends with "/" and a path that starts with one give two. */
  const addressOf = ({ url = '' }: IncomingMessage): string[] => {
    const [path, query = ''] = url.replace(/^\/+/, '').split(/\?(.*)/s);
    return [path.slice(base.length).replace(/^\/+/, ''), query];
  };
  const originOf = (request: IncomingMessage) => `${publicOrigin(request)}/${base}`.replace(/\/$/, '');

  async function respond(request: IncomingMessage, response: ServerResponse, path: string, query: string) {
    const { method = 'GET' } = request;
    const origin = originOf(request);
    if (!standInArea.test(path)) {
      response.setHeader('access-control-allow-origin', '*');
      if (method === 'OPTIONS') return answerPreflight(request, response);
      const developer = chosenDeveloper(request);
      if (developer) response.setHeader('x-served-for', developer);
    }
    const order = takeOrder(run, method, path);
    let status = order?.status ?? 200;
    let reply: unknown;
    try {
      reply =
        order && isWholeAnswer(order)
          ? orderedReply(order)
          : await answer(request, method, path, query, origin);
    } catch (error) {
      if (request.socket.destroyed) return;
      const known = error instanceof ApiError ? error : undefined;
      if (!known) console.error(`${method} /${path}`, error);
      status = known?.status ?? 500;
      reply = errorReply(path, status, known?.message ?? '伺服器發生錯誤，請稍後再試');
    }
    if (order?.delay) await sleep(order.delay, undefined, { ref: false });
    if (order?.isLost) return void response.destroy();
    await sendReply(request, response, reply, { status, origin, isCut: order?.isCut });
  }

  async function answer(
    request: IncomingMessage,
    method: string,
    path: string,
    query: string,
    origin: string,
  ) {
    if (standInArea.test(path)) refuseForeignPages(request);
    const carryOut = async () => {
      const found = findEndpoint(method === 'HEAD' ? 'GET' : method, path);
      if (!found) {
        console.error(
          `Nothing answers ${method} /${path}. Is its file named in platform/src/endpoints/index.ts?`,
        );
        throw new ApiError(404, '找不到這項服務');
      }
      const { place, answer } = found.endpoint;
      const body = await readBody(request);
      const fields = new Fields(place === 'body' ? body : groupPairs(new URLSearchParams(query)));
      const call = new Call(run, path, fields, request.headers, origin, found.parameters);
      if (call.token && !endedTokensToo.test(path)) void call.member; // refuses ended sessions; visitors have no token
      return answer(call);
    };
    return signedAreas.test(path) ? answerSigned(run, request, carryOut) : carryOut();
  }

  const handle: Platform['handle'] = (request, response, next) => {
    const [address, query] = addressOf(request);
    if (![signedAreas, openAreas, standInArea].some((area) => area.test(address))) {
      if (next) next();
      else response.writeHead(404).end();
      return;
    }
    respond(request, response, address, query).catch((error) => {
      console.error(`${request.method} /${address}`, error);
      response.destroy();
    });
  };

  const upgrade: Platform['upgrade'] = (request, socket, head, next) => {
    const [address, query] = addressOf(request);
    const service = socketServices.find(({ path }) => path === address);
    if (service) {
      const fields = new Fields(groupPairs(new URLSearchParams(query)));
      const call = new Call(run, address, fields, request.headers, originOf(request), {});
      service.connect(call, { request, socket, head });
    } else if (next) next();
    else socket.end('HTTP/1.1 404 Not Found\r\nConnection: close\r\n\r\n');
  };

  return {
    handle,
    upgrade,
    get run() {
      return run;
    },
    listen: (port = 0) => serveAlone({ handle, upgrade }, port),
  };
}

async function serveAlone({ handle, upgrade }: Pick<Platform, 'handle' | 'upgrade'>, port: number) {
  const server = createServer({ maxHeaderSize }, (request, response) => handle(request, response));
  const sockets = new Set<Duplex>();
  server.on('upgrade', (request, socket, head) => {
    sockets.add(socket);
    socket.once('close', () => sockets.delete(socket));
    upgrade(request, socket, head);
  });
  await new Promise<void>((resolve, reject) =>
    server.once('error', reject).listen(port, '127.0.0.1', resolve),
  );
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
        for (const socket of sockets) socket.destroy(); // no longer connections of the server's own
      }),
  };
}

function markWorld({ users, homeTabs }: World, mark: string): void {
  for (const user of users) user.nickname += mark;
  homeTabs[0].name += mark;
}

/** One family of paths names the status of an error otherwise. */
function errorReply(path: string, status: number, message: string) {
  return path.startsWith('hyperf/') ? { message, code: status } : { message, status_code: status };
}
