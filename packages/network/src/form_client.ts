import type { Method, RequestFailure } from './api_request';
import { type Call, HttpRequest, toResultMap } from './http_request';
import type { JsonMap } from './json';

interface FormCall extends Call {
  callBack?: (reply: JsonMap) => void;
  /** The status is 0 without an answer. */
  errorCallBack?: (error: RequestFailure, statusCode: number) => void;
  /** Runs before either of the others. */
  commonCallBack?: () => void;
}

/**
 * The client of most pages; it sends parameters as form fields. Every call settles with the reply as a map,
 * also after a failure. A cancelled one, and one that led to the login page, runs no callback.
 */
export class FormClient extends HttpRequest {
  get = (path: string, call?: FormCall) => this.call('GET', path, call);
  post = (path: string, call?: FormCall) => this.call('POST', path, call);
  put = (path: string, call?: FormCall) => this.call('PUT', path, call);
  patch = (path: string, call?: FormCall) => this.call('PATCH', path, call);
  delete = (path: string, call?: FormCall) => this.call('DELETE', path, call);

  /** Uploads a picture with its fields. */
  postUpload(
    formData: FormData,
    {
      progressCallBack,
      ...call
    }: FormCall & { progressCallBack?: (sent: number, total: number) => void } = {},
  ): Promise<JsonMap> {
    return this.call('POST', 'api/images', call, { body: formData, onProgress: progressCallBack });
  }

  protected place(method: Method, params: JsonMap) {
    const isBody = method === 'POST' && Object.keys(params).length > 0;
    return { bodyType: 'form', ...(isBody ? { query: {}, body: params } : { query: params }) } as const;
  }

  private call(
    method: Method,
    path: string,
    call: FormCall = {},
    more?: Parameters<HttpRequest['request']>[3],
  ) {
    return this.request(method, path, call, more).then(
      (reply) => {
        call.commonCallBack?.();
        call.callBack?.(reply);
        return reply;
      },
      (failure: RequestFailure) => {
        if (failure.kind !== 'cancelled') {
          call.commonCallBack?.();
          call.errorCallBack?.(failure, failure.status);
        }
        return toResultMap(failure.response?.data);
      },
    );
  }
}
