import { logStackE } from '@atrio/log_wrapper';
import { fillPath } from './addressing';
import {
  type ApiRequest,
  type Layer,
  type Method,
  RequestFailure,
  type Send,
  throughLayers,
} from './api_request';
import { isJsonMap, type JsonMap } from './json';
import { asking } from './shared_values';
import { browserTransport } from './transport';

/** Read at every call, so that getters may follow a changed setting. */
export interface HttpRequestSetting {
  readonly baseUrl: string;
  /** In seconds. */
  readonly receiveTimeout: number;
  readonly layers: readonly Layer[];
}

export interface RequestOptions {
  headers?: Record<string, string>;
  /** Twice is the same as once. So it is taken to be, but for a POST. */
  isRepeatable?: boolean;
}

export interface Call {
  /** Fill the ":name" parts of the path; the others are sent. */
  params?: JsonMap;
  options?: RequestOptions;
  /** Ends the call with whoever waits for it. */
  bind?: AbortSignal;
}

/**
 * What both clients share; they differ in how parameters travel. Every call answers the reply as a map, or fails with a
 * RequestFailure.
 */
export abstract class HttpRequest {
  /** Carries a finished request to the platform; tests put their own here. */
  transport: Send = browserTransport;

  constructor(private readonly setting: HttpRequestSetting) {}

  protected abstract place(method: Method, params: JsonMap): Pick<ApiRequest, 'query' | 'body' | 'bodyType'>;

  get = (path: string, call?: Call) => this.request('GET', path, call);
  post = (path: string, call?: Call) => this.request('POST', path, call);
  put = (path: string, call?: Call) => this.request('PUT', path, call);
  patch = (path: string, call?: Call) => this.request('PATCH', path, call);
  delete = (path: string, call?: Call) => this.request('DELETE', path, call);

  /** For a method that varies. */
  async request(method: Method, path: string, call: Call = {}, more?: Partial<ApiRequest>): Promise<JsonMap> {
    const { baseUrl, receiveTimeout, layers } = this.setting;
    const filled = fillPath(path, call.params ?? {});
    const request: ApiRequest = {
      method,
      baseUrl,
      path: filled.path ?? path,
      ...this.place(method, filled.rest),
      headers: new Headers(call.options?.headers),
      receiveTimeout: receiveTimeout * 1000,
      signal: call.bind,
      isRepeatable: call.options?.isRepeatable,
      ...more,
    };
    if (!filled.path) throw new RequestFailure('invalid', request);
    try {
      const reply = await asking(() => throughLayers(layers, this.transport)(request));
      return toResultMap(reply.data);
    } catch (error) {
      if (error instanceof RequestFailure) throw error;
      logStackE(`${method} ${path}`, error);
      throw new RequestFailure('invalid', request, { cause: error });
    }
  }
}

/** Callers get a map whatever the platform answers: a bare list, text or number stands under "result". */
function toResultMap(data: unknown): JsonMap {
  if (isJsonMap(data)) return data;
  return data === undefined || data === null ? {} : { result: data };
}
