import type { ApiRequest, Method } from './api_request';
import { HttpRequest } from './http_request';
import type { JsonMap } from './json';

/** The client of most pages; it sends parameters as form fields. */
export class FormClient extends HttpRequest {
  /** Uploads a picture with its fields. One that comes twice does no harm. */
  postUpload(body: FormData, more?: Pick<Partial<ApiRequest>, 'onProgress' | 'receiveTimeout'>) {
    return this.request('POST', 'api/images', {}, { body, isRepeatable: true, ...more });
  }

  protected place(method: Method, params: JsonMap) {
    const isBody = method === 'POST' && Object.keys(params).length > 0;
    return { bodyType: 'form', ...(isBody ? { query: {}, body: params } : { query: params }) } as const;
  }
}
