import { setMaxListeners } from 'node:events';
import { clock } from '@atrio/basics';
import { driveClock } from '@atrio/basics/test/driven_clock';
import { SpManager } from '@atrio/cache';
import { type ApiRequest, browserTransport, RequestFailure } from '@atrio/network';
import { createPlatform, type Order } from '@atrio/platform';
import { testAccounts } from '@atrio/platform/test_settings';
import {
  type BaseController,
  layers,
  type PageArguments,
  type PageName,
  PageScope,
  routeManager,
} from '@atrio/toolkit';
import { configure } from 'mobx';
import { afterAll } from 'vitest';
import { layGround } from '../src/ground';
import { formClient, jsonClient } from '../src/network';
import { signIn, UserInfo, VersionCacheManager } from '../src/user';

/**
 * The ground that controllers stand on, wired as in the app, above a platform of its own. For the head of a test
 * file: `const ground = await startGround();`. A clock that starts at `startTime` is moved on by the test.
 */
export async function startGround({ startTime }: { startTime?: Date } = {}) {
  configure({ enforceActions: 'never' });
  globalThis.WebSocket ??= SilentSocket as never;
  globalThis.document ??= Object.assign(new EventTarget(), { hidden: false }) as never;
  setMaxListeners(0, document); // many pages are open at a time
  const time = driveClockFrom(startTime);
  const platform = createPlatform({ say: () => undefined, now: () => clock.now() });
  const server = await platform.listen();
  afterAll(() => server.close());

  await SpManager.init();
  layGround();
  routeManager.init({ loadPage: async () => () => null, options: [], rootPageName: 'TabPage' });
  void routeManager.pushPage('TabPage');

  const ground = {
    platform,
    /** Where it is reached, without a "/" at the end. */
    address: server.address,
    time,
    /** The calls so far. */
    sent: [] as ApiRequest[],
    isOffline: false,

    /** The platform's controls, such as `reset` or `records`. */
    async standIn(path: string, body?: object, method = body ? 'POST' : 'GET') {
      const reply = await fetch(`${server.address}/_stand_in/${path}`, {
        method,
        headers: { 'content-type': 'application/json' },
        body: body && JSON.stringify(body),
      });
      return reply.headers.get('content-type')?.includes('json') ? reply.json() : reply.text();
    },
    /** How the platform answers the next call of a path. */
    order: (order: Order) => ground.standIn('orders', order),

    async signIn(account: keyof typeof testAccounts): Promise<void> {
      const { mobile, password } = testAccounts[account];
      const params = { login_type: 'password', username: mobile, password };
      const { access_token } = await formClient.post('v1/authorizations', { params });
      VersionCacheManager.setAccessToken(String(access_token));
      signIn(new UserInfo(await formClient.get('v1/user')));
    },

    /** Opens a page as its component does, and answers its controller; `layers.top?.close()` closes it. */
    open<Name extends PageName, C extends BaseController>(
      name: Name,
      args: PageArguments[Name],
      make: () => C,
    ): C {
      void routeManager.pushPage(name, args);
      const layer = layers.top!;
      const scope = new PageScope(layer.arguments, layer);
      const controller = scope.make(make);
      controller.onInit();
      controller.waitsFor?.begin();
      void layer.closed.then(() => {
        controller.onClose();
        scope.dispose();
      });
      controller.onReady();
      return controller;
    },
    /** The open pages, from the bottom up. */
    get pages(): string[] {
      return routeManager.routes.map(({ name }) => name ?? '');
    },
  };

  for (const client of [formClient, jsonClient]) {
    client.transport = (request) => {
      ground.sent.push(request);
      if (ground.isOffline) throw new RequestFailure('connection', request);
      return browserTransport({ ...request, baseUrl: `${server.address}/` });
    };
  }
  return ground;
}

const driveClockFrom = (startTime?: Date) =>
  startTime ? driveClock(startTime) : { advance: async (_milliseconds: number) => {} };

/** Tests of the chat bring a socket of their own. */
class SilentSocket {
  close() {}
}
