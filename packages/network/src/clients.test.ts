/*
 * Runs both clients through everything a call passes. The first tests replace the transport, the
 * innermost step, so that they see each single try in `sent` while the layers above it cancel and
 * repeat as usual. A driven clock replaces the waiting, so a test has to advance it before a later
 * try can happen. The last group keeps the real transport and talks to a local server without
 * layers, which shows how raw answers turn into results or kinds of failure.
 */
import { createServer, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type DrivenClock, driveClock } from '@atrio/basics/test/driven_clock';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { type ApiRequest, type FailureKind, RequestFailure, type Send } from './api_request';
import { cancelLayer } from './cancel_layer';
import { FormClient } from './form_client';
import type { HttpRequestSetting } from './http_request';
import { JsonClient } from './json_client';
import { retryLayer } from './retry_layer';

/**
 * The order matters: cancelLayer is outermost, so it checks the signal before the first try and
 * again after the last one. The timeout is in seconds and reaches the request as 15,000
 * milliseconds.
 */
const setting: HttpRequestSetting = {
  baseUrl: 'https://homes.test/',
  receiveTimeout: 15,
  layers: [cancelLayer, retryLayer],
};

let time: DrivenClock;
let sent: ApiRequest[];

beforeEach(() => {
  time = driveClock();
  sent = [];
});
afterEach(() => time.release());

/**
 * Hands the request back inside the response, as a real transport does.
 */
const answer =
  (data?: unknown): Send =>
  async (request) => ({ request, status: 200, headers: new Headers(), data });

const fail =
  (kind: FailureKind, status?: number, data?: unknown): Send =>
  async (request) => {
    // Without a status there is no response, and the failure's own status reads 0.
    const response = status ? { request, status, headers: new Headers(), data } : undefined;
    throw new RequestFailure(kind, request, { response });
  };

/** Answers one call after the other; the last answer holds for all further calls. */
function talkingTo<Client extends FormClient | JsonClient>(client: Client, ...answers: Send[]): Client {
  // Layers call this once per try, so `sent` counts tries and not calls.
  client.transport = (request) => {
    sent.push(request);
    // The last answer is never shifted out. With two answers, the first try gets the first and
    // every later one the second.
    return (answers.length > 1 ? answers.shift()! : answers[0]!)(request);
  };
  return client;
}

/** What a call leads to: the reply, or why there is none. */
const outcomeOf = (call: Promise<unknown>) =>
  call.catch(({ kind, status }: RequestFailure) => (kind === 'status' ? status : kind));

describe('results', () => {
  // Only undefined and null count as no result. False is an answer and must stand under "result",
  // which a plain test for truth would lose.
  it.each([
    [{ a: 1 }, { a: 1 }],
    [undefined, {}],
    [null, {}],
    [[1, 2], { result: [1, 2] }],
    ['text', { result: 'text' }],
    [false, { result: false }],
  ])('the body %j reaches callers as %j', async (body, map) => {
    expect(await talkingTo(new FormClient(setting), answer(body)).get('a')).toEqual(map);
    expect(await talkingTo(new JsonClient(setting), answer(body)).get('a')).toEqual(map);
  });

  it('fails with what the platform said', async () => {
    const call = talkingTo(new FormClient(setting), fail('status', 422, { message: '驗證碼錯誤' })).post('a');
    await expect(call).rejects.toMatchObject({ status: 422, response: { data: { message: '驗證碼錯誤' } } });
  });

  it('refuses a call without its id before sending it', async () => {
    const client = talkingTo(new FormClient(setting), answer());
    // An empty id leaves fillPath without a path, and request() throws before it enters the
    // layers, so nothing reaches the transport.
    expect(await outcomeOf(client.get('v1/works/:id', { params: { id: '' } }))).toBe('invalid');
    expect(sent).toEqual([]);
  });
});

it('places parameters where each client has them', async () => {
  const form = talkingTo(new FormClient(setting), answer());
  const json = talkingTo(new JsonClient(setting), answer());
  const params = { a: 1 };
  // Each call is awaited, so `sent` holds the five methods of the form client first and then those
  // of the JSON client. The two differ at PUT and DELETE.
  for (const client of [form, json])
    for (const method of ['get', 'post', 'put', 'patch', 'delete'] as const)
      await client[method]('x', { params });
  const places = sent.map(({ method, query, body }) => [method, query, body]);
  expect(places).toEqual([
    ['GET', params, undefined],
    ['POST', {}, params],
    ['PUT', params, undefined],
    ['PATCH', params, undefined],
    ['DELETE', params, undefined],
    ['GET', params, undefined],
    ['POST', {}, params],
    ['PUT', {}, params],
    ['PATCH', params, undefined],
    ['DELETE', {}, params],
  ]);
});

describe('retry', () => {
  it('waits 1, 2 and 4 seconds before it gives up', async () => {
    const outcome = outcomeOf(talkingTo(new FormClient(setting), fail('status', 502)).get('a'));
    const counts: number[] = [];
    // Each pair stops one millisecond before a try is due and then reaches it: tries come at 0,
    // 1000, 3000 and 7000 milliseconds. The last minute shows that no fifth one follows.
    for (const wait of [0, 999, 1, 1999, 1, 3999, 1, 60_000]) {
      await time.advance(wait);
      counts.push(sent.length);
    }
    expect(counts).toEqual([1, 1, 2, 2, 3, 3, 4, 4]);
    expect(await outcome).toBe(502);
  });

  // The number is how many requests go out. The second answer would succeed, so 2 means that the
  // call was repeated and 1 that the failure was final. Status 503 comes from the platform itself
  // and isn't repeated, while 599 counts as a gateway's.
  it.each<[string, Send, 'get' | 'post', number]>([
    ['a gateway', fail('status', 599), 'get', 2],
    ['a server error', fail('status', 503), 'get', 1],
    ['a late answer', fail('timeout'), 'get', 2],
    ['a lost connection', fail('connection'), 'get', 2],
    ['a POST that a gateway may have handed on', fail('status', 502), 'post', 1],
    ['a POST that may have arrived before the connection was lost', fail('connection'), 'post', 1],
  ])('%s', async (_, failure, method, count) => {
    const outcome = outcomeOf(talkingTo(new JsonClient(setting), failure, answer('ok'))[method]('a'));
    await time.advance(1000);
    await outcome;
    expect(sent).toHaveLength(count);
  });

  it('has deleted what it no longer finds, when the first answer was lost', async () => {
    // The first delete loses its answer and finds a 404 on its second try, which then means that
    // the first one worked. The second delete meets 404 on its very first try, so there it stays a
    // failure.
    const client = talkingTo(new FormClient(setting), fail('unreadable'), fail('status', 404));
    const call = client.delete('a');
    await time.advance(1000);
    expect(await call).toEqual({});
    expect(await outcomeOf(client.delete('a'))).toBe(404);
  });

  it('tells at once that the phone is offline', async () => {
    // The clock is never advanced here, so a wait before another try would leave the call hanging.
    vi.stubGlobal('navigator', { onLine: false });
    onTestFinished(() => void vi.unstubAllGlobals());
    await outcomeOf(talkingTo(new FormClient(setting), fail('connection')).get('a'));
    expect(sent).toHaveLength(1);
  });

  it('goes by what a call says of itself', async () => {
    const client = talkingTo(new FormClient(setting), fail('connection'));
    // A PATCH is otherwise taken to be repeatable and a POST isn't; the option turns both round.
    // The 7000 milliseconds cover the waits of 1, 2 and 4 seconds, so the POST adds four tries to
    // the one PATCH.
    await outcomeOf(client.patch('a', { options: { isRepeatable: false } }));
    expect(sent).toHaveLength(1);
    const outcome = outcomeOf(client.post('a', { options: { isRepeatable: true } }));
    await time.advance(7000);
    await outcome;
    expect(sent).toHaveLength(5);
  });
});

it('ends a call with whoever waits for it, also between two tries', async () => {
  const page = new AbortController();
  const { signal: bind } = page;
  const pending: Send = () =>
    new Promise((resolve) => setTimeout(() => resolve(answer('late')(sent[0]!)), 20));
  const late = outcomeOf(talkingTo(new FormClient(setting), pending).get('a', { bind }));
  const repeated = outcomeOf(talkingTo(new JsonClient(setting), fail('connection')).get('a', { bind }));
  // After 10 milliseconds the first call still waits for its answer, due at 20, and the second has
  // failed once and waits for its next try. The third starts with an aborted signal and is never
  // sent, hence two requests for three calls.
  await time.advance(10);
  page.abort();
  const next = outcomeOf(talkingTo(new JsonClient(setting), answer()).get('a', { bind }));
  expect(await Promise.all([late, repeated, next])).toEqual(['cancelled', 'cancelled', 'cancelled']);
  expect(sent).toHaveLength(2);
});

describe('over the wire', () => {
  let server: Server;
  let listener: RequestListener;
  let client: FormClient;

  beforeEach(async () => {
    // The wrapper looks `listener` up at every request, so a test can set or change it while the
    // server runs.
    server = createServer((request, response) => listener(request, response));
    // Port 0 lets the system choose a free one, which is known only once the server listens.
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    const baseUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
    client = new FormClient({ ...setting, baseUrl, layers: [] });
  });
  afterEach(() => {
    // Closing the server alone would wait for connections that are still open.
    server.closeAllConnections();
    server.close();
  });

  const outcome = () => client.get('a').catch((failure: RequestFailure) => failure.kind);

  // A web page with status 200 didn't come from the platform and is unreadable, whereas with
  // status 500 the status decides and the body doesn't matter.
  it.each([
    [200, 'application/json', '{"a":1}', { a: 1 }],
    [200, 'application/json', '{"a":', 'unreadable'],
    [200, 'text/html', '<h1>Sign in to this hotspot</h1>', 'unreadable'],
    [200, 'text/plain', 'OK', { result: 'OK' }],
    [204, 'text/plain', '', {}],
    [500, 'text/html', '<h1>Oops</h1>', 'status'],
  ])('%i %s %s', async (status, type, body, expected) => {
    listener = (_, response) => response.writeHead(status, { 'content-type': type }).end(body);
    expect(await outcome()).toEqual(expected);
  });

  it('gives up on an answer that is cut off or does not come', async () => {
    listener = (_, response) => {
      // Promises 100 bytes, sends one and then drops the connection.
      response.writeHead(200, { 'content-length': 100 }).write('{');
      setTimeout(() => response.destroy(), 10);
    };
    expect(await outcome()).toBe('unreadable');

    const arrived = new Promise<void>((resolve) => {
      listener = () => resolve();
    });
    const late = outcome();
    // The request must have arrived before the clock jumps, or the 15 seconds might pass before
    // the wait for an answer has begun.
    await arrived;
    await time.advance(15_000);
    expect(await late).toBe('timeout');

    // With the server gone nothing listens on its port, so the same call can't connect.
    server.closeAllConnections();
    await new Promise((resolve) => server.close(resolve));
    expect(await outcome()).toBe('connection');
  });

  it('sends forms as forms', async () => {
    // The executor runs at once, so the listener is in place before the post below.
    const body = new Promise<string>((resolve) => {
      listener = async (request, response) => {
        let text = `${request.headers['content-type']} `;
        for await (const chunk of request) text += chunk;
        response.end();
        resolve(text);
      };
    });
    await client.post('a', { params: { name: '林', tags: [1, 2] } });
    expect(await body).toBe('application/x-www-form-urlencoded name=%E6%9E%97&tags%5B%5D=1&tags%5B%5D=2');
  });
});
