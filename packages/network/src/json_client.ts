import { logE } from '@atrio/log_wrapper';
import type { Method, RequestFailure } from './api_request';
import { type Call, HttpRequest, toResultMap } from './http_request';
import { isJsonMap, type JsonMap } from './json';
import { loose } from './readers';

interface JsonCall extends Call {
  onSuccess?: (reply: JsonMap) => void;
  /** Without it a failure is only logged. The status is absent without an answer. */
  onFailed?: (statusCode: number | undefined, error: RequestFailure) => void;
  /** Runs before either of the others. */
  onCommon?: () => void;
}

/**
 * The newer client; it sends parameters as JSON. Every call settles with the reply as a map, also after a
 * failure. A cancelled one, and one that led to the login page, runs no callback.
 */
export class JsonClient extends HttpRequest {
  get = (path: string, call?: JsonCall) => this.call('GET', path, call);
  post = (path: string, call?: JsonCall) => this.call('POST', path, call);
  put = (path: string, call?: JsonCall) => this.call('PUT', path, call);
  patch = (path: string, call?: JsonCall) => this.call('PATCH', path, call);
  delete = (path: string, call?: JsonCall) => this.call('DELETE', path, call);

  protected place(method: Method, params: JsonMap) {
    const isBody = method !== 'GET' && method !== 'PATCH';
    return { bodyType: 'json', ...(isBody ? { query: {}, body: params } : { query: params }) } as const;
  }

  private call(method: Method, path: string, call: JsonCall = {}): Promise<JsonMap> {
    return this.request(method, path, call).then(
      (reply) => {
        call.onCommon?.();
        call.onSuccess?.(reply);
        return reply;
      },
      (failure: RequestFailure) => {
        if (failure.kind !== 'cancelled') {
          call.onCommon?.();
          if (call.onFailed) call.onFailed(failure.status || undefined, failure);
          else logE(describe(failure));
        }
        return toResultMap(failure.response?.data);
      },
    );
  }
}

function describe({ kind, response }: RequestFailure): string {
  if (kind === 'timeout') return '服务器响应超时';
  if (kind === 'connection') return '网络连接错误';
  const data = response?.data;
  return loose.text(isJsonMap(data) ? data.message : data) || '未知错误';
}
