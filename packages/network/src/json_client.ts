/*
 * Tells HttpRequest where parameters travel: GET and PATCH have them in the query, the other
 * methods in the body.
 */
import type { Method } from './api_request';
import { HttpRequest } from './http_request';
import type { JsonMap } from './json';

/** The newer client; it sends parameters as JSON. */
export class JsonClient extends HttpRequest {
  protected place(method: Method, params: JsonMap) {
    // Holds without parameters too: the body is then {}.
    const isBody = method !== 'GET' && method !== 'PATCH';
    return { bodyType: 'json', ...(isBody ? { query: {}, body: params } : { query: params }) } as const;
  }
}
