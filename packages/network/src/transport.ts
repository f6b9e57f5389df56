/*
 * Carries a request to the server and gives back a response or throws a `RequestFailure` whose
 * kind tells the layers above what went wrong. Both ways of sending take address and headers from
 * the same helpers and end in `readReply`, which decides what counts as an answer. Their timers
 * measure silence, not the whole duration: a sign of progress starts the wait anew.
 */
import { clock } from '@atrio/basics';
import { toFields, urlOf } from './addressing';
import { type ApiRequest, type ApiResponse, RequestFailure, type Send } from './api_request';

/** Sends by fetch; uploads by XMLHttpRequest, which alone tells how much has been sent. */
export const browserTransport: Send = (request) =>
  request.body instanceof FormData && 'XMLHttpRequest' in globalThis ? upload(request) : sendByFetch(request);

/**
 * The timeout counts twice, once until the headers and once for the body: with 10000, headers
 * after 9000 and a body 9000 later still pass.
 */
async function sendByFetch(request: ApiRequest): Promise<ApiResponse> {
  const { signal } = request;
  // Kept apart from the caller's signal, so that the catch can tell a timeout from a cancellation.
  const late = new AbortController();
  const startTimer = () => clock.after(request.receiveTimeout, () => late.abort());
  let stopTimer = startTimer();
  let hasAnswered = false;
  try {
    const reply = await fetch(urlOf(request), {
      method: request.method,
      headers: headersOf(request),
      body: bodyOf(request),
      cache: 'no-store',
      credentials: 'omit',
      signal: signal ? AbortSignal.any([signal, late.signal]) : late.signal,
    });
    hasAnswered = true;
    stopTimer();
    stopTimer = startTimer();
    return readReply(request, reply.status, reply.headers, await reply.text());
  } catch (cause) {
    // The order matters: failures from `readReply` pass unchanged, and a cancellation wins over a
    // timeout, which the retry layer would repeat.
    if (cause instanceof RequestFailure) throw cause;
    if (signal?.aborted) throw new RequestFailure('cancelled', request);
    if (late.signal.aborted) throw new RequestFailure('timeout', request);
    throw new RequestFailure(hasAnswered ? 'unreadable' : 'connection', request, { cause });
  } finally {
    stopTimer();
  }
}

async function upload(request: ApiRequest): Promise<ApiResponse> {
  const { signal, onProgress } = request;
  // A signal that has already aborted fires no event any more, so the listener below would miss
  // it.
  if (signal?.aborted) throw new RequestFailure('cancelled', request);
  const call = new XMLHttpRequest();
  const cancel = () => call.abort();
  let stopTimer = () => {};

  const reply = new Promise<ApiResponse>((resolve, reject) => {
    const fail = (kind: 'timeout' | 'connection' | 'cancelled') => reject(new RequestFailure(kind, request));
    // However long it takes: as long as something moves, it goes on.
    const startTimer = () => {
      stopTimer();
      stopTimer = clock.after(request.receiveTimeout, () => {
        // Rejects before aborting: `abort` fires `onabort`, and its 'cancelled' then comes too
        // late to replace the timeout.
        fail('timeout');
        call.abort();
      });
    };
    startTimer();
    call.upload.onprogress = ({ loaded, total }) => {
      startTimer();
      onProgress?.(loaded, total);
    };
    // All is sent; from here the wait is for the server's answer.
    call.upload.onload = startTimer;
    call.onerror = () => fail('connection');
    call.onabort = () => fail('cancelled');
    call.onload = () => {
      // What is thrown inside an event handler doesn't reach the promise, so a bad status has to
      // be passed on by hand.
      try {
        resolve(readReply(request, call.status, readHeaders(call), call.responseText));
      } catch (failure) {
        reject(failure);
      }
    };
  });

  // The handlers are in place by now, as a promise runs its function at once. Headers can be set
  // only between `open` and `send`.
  call.open(request.method, urlOf(request));
  for (const [name, value] of headersOf(request)) call.setRequestHeader(name, value);
  signal?.addEventListener('abort', cancel);
  call.send(request.body as FormData);
  return reply.finally(() => {
    stopTimer();
    signal?.removeEventListener('abort', cancel);
  });
}

function readReply(request: ApiRequest, status: number, headers: Headers, text: string): ApiResponse {
  const type = headers.get('content-type') ?? '';
  let data: unknown = text || undefined;
  let isReadable = true;
  try {
    if (text) data = JSON.parse(text);
  } catch {
    // A web page instead of an answer comes from a hotspot's sign-in page or a wrong address.
    isReadable = !/json|html/i.test(type);
  }
  const response = { request, status, headers, data };
  // Comes before the check for readability, so a 502 with an HTML page keeps its status and can be
  // repeated.
  if (status < 200 || status > 299) throw new RequestFailure('status', request, { response });
  if (!isReadable) throw new RequestFailure('unreadable', request, { received: response });
  return response;
}

const contentTypes = { form: 'application/x-www-form-urlencoded', json: 'application/json' };

function headersOf({ headers, body, bodyType }: ApiRequest): Headers {
  const all = new Headers(headers);
  // For multipart the browser writes the type itself, with the boundary it chose.
  if (body && !(body instanceof FormData)) all.set('content-type', contentTypes[bodyType]);
  return all;
}

function bodyOf({ body, bodyType }: ApiRequest): BodyInit | undefined {
  if (!body || body instanceof FormData) return body;
  return bodyType === 'json' ? JSON.stringify(body) : toFields(body);
}

/**
 * Cuts at the first colon, so a value such as '10:30' stays whole; `Headers` trims the space
 * before it.
 */
function readHeaders(call: XMLHttpRequest): Headers {
  const lines = call.getAllResponseHeaders().split('\r\n').filter(Boolean);
  return new Headers(
    lines.map((line) => [line.slice(0, line.indexOf(':')), line.slice(line.indexOf(':') + 1)]),
  );
}
