import type { JsonMap } from './json';

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** One call on its way out. Layers pass on changed copies, never change it. */
export interface ApiRequest {
  readonly method: Method;
  /** Ends with "/". */
  readonly baseUrl: string;
  /** As the caller wrote it, its ":name" parts filled in. */
  readonly path: string;
  readonly query: JsonMap;
  readonly body?: JsonMap | FormData;
  readonly bodyType: 'form' | 'json';
  readonly headers: Headers;
  /** So many milliseconds may pass between the end of the request and its answer. */
  readonly receiveTimeout: number;
  readonly signal?: AbortSignal;
  readonly isRepeatable?: boolean;
  readonly onProgress?: (sent: number, total: number) => void;
}

export interface ApiResponse {
  /** As it was sent, with all headers. */
  readonly request: ApiRequest;
  readonly status: number;
  readonly headers: Headers;
  /** The decoded body; a text when it is no JSON, nothing when it is empty. */
  readonly data: unknown;
}

/** One exchange as it is logged; without a response nothing came back. Times are milliseconds since the epoch. */
export interface HttpRecord {
  readonly request: ApiRequest;
  readonly response?: ApiResponse;
  readonly startTime: number;
  readonly endTime: number;
}

/**
 * - `status`: the platform refused, and says why in the response
 * - `timeout`: the answer is late; the platform may have done what it was asked
 * - `unreadable`: the answer is cut off or no answer of the platform at all
 * - `connection`: the platform can't be reached
 * - `cancelled`: nobody waits for the answer any more
 * - `invalid`: not sent, since the call itself makes no sense
 */
export type FailureKind = 'status' | 'timeout' | 'unreadable' | 'connection' | 'cancelled' | 'invalid';

export class RequestFailure extends Error {
  override readonly name = 'RequestFailure';

  constructor(
    readonly kind: FailureKind,
    readonly request: ApiRequest,
    {
      response,
      received = response,
      cause,
    }: { response?: ApiResponse; received?: ApiResponse; cause?: unknown } = {},
  ) {
    super(`${request.method} ${request.path}: ${response?.status ?? kind}`, { cause });
    this.response = response;
    this.received = received;
  }

  readonly response?: ApiResponse;
  /** What came, also when it was unreadable: for the log, not for callers. */
  readonly received?: ApiResponse;

  /** 0 without an answer. */
  get status(): number {
    return this.response?.status ?? 0;
  }
}

/** The other side has understood and doesn't want it; what stands in between may let the next try pass. */
export const isRefusal = (status: number): boolean =>
  status >= 400 && status < 500 && status !== 408 && status !== 429;

export type Send = (request: ApiRequest) => Promise<ApiResponse>;

/** A step that every call passes: it may change the request, repeat it, or look at what comes back. */
export type Layer = (request: ApiRequest, next: Send) => Promise<ApiResponse>;

/** The first layer is the outermost: it sees the request first and the answer last. */
export const throughLayers = (layers: readonly Layer[], transport: Send): Send =>
  layers.reduceRight<Send>((next, layer) => (request) => layer(request, next), transport);
