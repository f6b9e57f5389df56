import { clock } from '@atrio/basics';
import {
  type ApiRequest,
  JsonClient,
  type JsonMap,
  type Layer,
  loose,
  type Method,
  RequestFailure,
} from '@atrio/network';
import type { IMClient } from './im_client';
import { logLayer } from './im_log';

/** Why a call didn't work: the service's own code and words, or what was wrong with the connection. */
export class ImFailure extends Error {
  override readonly name = 'ImFailure';

  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

const headerLayer: Layer = (request, next) => {
  const headers = new Headers(request.headers);
  headers.set('Accept', 'application/vnd.atriodesign.v2+json; image/webp');
  return next({ ...request, headers });
};

const patience = 15_000;

/** A question that found no network is asked again when it is back. What changes something isn't. */
const networkLayer: Layer = async (request, next) => {
  try {
    return await next(request);
  } catch (failure) {
    const isLost = failure instanceof RequestFailure && failure.kind === 'connection';
    if (!isLost || request.method !== 'GET') throw failure;
    await networkReturn(request.signal);
    return next(request);
  }
};

/** Settles when there is a network, at the latest after a while. */
async function networkReturn(signal?: AbortSignal): Promise<void> {
  const isOffline = globalThis.navigator?.onLine === false;
  const back = new AbortController();
  const end = () => back.abort();
  if (isOffline) globalThis.addEventListener?.('online', end, { once: true });
  signal?.addEventListener('abort', end, { once: true });
  await clock.wait(isOffline ? patience : 1000, back.signal);
  globalThis.removeEventListener?.('online', end);
}

/** The chat service's HTTP calls; each carries the token of the client's options. */
export class ImHttp {
  readonly client: JsonClient;
  /** Whether there is another token for one that was turned away. */
  replaceToken = async (_refused: string): Promise<boolean> => false;

  constructor(private readonly im: IMClient) {
    this.client = new JsonClient({
      layers: [networkLayer, logLayer, headerLayer],
      receiveTimeout: 20,
      get baseUrl() {
        return im.options?.baseUrl ?? '';
      },
    });
  }

  get token(): string {
    return this.im.options?.token ?? '';
  }

  /** For every call that carries the token: where that was turned away it goes once more, with another one. */
  async withToken<Answer>(call: (token: string) => Promise<Answer>): Promise<Answer> {
    const { token } = this;
    try {
      return await call(token);
    } catch (failure) {
      const { code, status = code } = Object(failure);
      if (status !== 403 || !(await this.replaceToken(token))) throw failure;
      return call(this.token);
    }
  }

  /** The whole reply, or an `ImFailure`. Parameters that are signed with the token are made for each one. */
  ask(
    method: Method,
    path: string,
    params: JsonMap | ((token: string) => Promise<JsonMap>),
    more?: Partial<ApiRequest>,
  ): Promise<JsonMap> {
    return this.withToken(async (token) => {
      if (more?.body instanceof FormData) more.body.set('token', token);
      const call = { params: { token, ...(typeof params === 'function' ? await params(token) : params) } };
      const body = await this.client.request(method, path, call, more).catch(tellFailure);
      const code = loose.int(body.code);
      if (code < 200 || code > 299) throw new ImFailure(code, loose.text(body.message));
      return body;
    });
  }

  /** Whether it worked. */
  async tell(path: string, params: JsonMap): Promise<boolean> {
    return this.ask('POST', path, params).then(
      () => true,
      () => false,
    );
  }
}

function tellFailure({ kind, status, response }: RequestFailure): never {
  const { message } = Object(response?.data);
  const words = kind === 'timeout' ? '連線逾時，請稍後再試' : '網路連線異常，請稍後再試';
  throw new ImFailure(status, loose.text(message) || words);
}
