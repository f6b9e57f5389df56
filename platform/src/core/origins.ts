import type { IncomingMessage, ServerResponse } from 'node:http';
import { ApiError } from './api_error';

/** Lets pages of other origins, such as the packed phone app, call with all their headers. */
export function answerPreflight(request: IncomingMessage, response: ServerResponse): void {
  response
    .writeHead(204, {
      'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
      'access-control-allow-headers': `${request.headers['access-control-request-headers'] ?? ''}`,
      'access-control-max-age': '7200',
    })
    .end();
}

/** The stand-in's own controls show one-time codes and reset the world: no other site's page may use them. */
export function refuseForeignPages(request: IncomingMessage): void {
  const site = request.headers['sec-fetch-site'] ?? 'none';
  if (site !== 'same-origin' && site !== 'none') throw new ApiError(403, '只接受同一網站的請求');
}

/** The platform's own address as the client sees it, also behind a proxy that speaks https for us. */
export function publicOrigin({ headers }: IncomingMessage): string {
  const { referer = '', host = '' } = headers;
  if (headers['sec-fetch-site'] === 'same-origin' && URL.canParse(referer)) return new URL(referer).origin;
  const scheme = headers['x-forwarded-proto'] === 'https' ? 'https' : 'http';
  return /^[\w.:[\]-]+$/.test(host) ? `${scheme}://${host}` : '';
}

/**
 * The developer whose own server a tester asks for, by its address. Here one platform stands for all of them, and only
 * says so. Browsers keep `cookie` to themselves; it then comes under another name.
 */
export function chosenDeveloper({ headers }: IncomingMessage): string | undefined {
  return /(?:^|;) *dev=([\w.:-]+)/.exec(`${headers['x-client-cookie'] ?? headers.cookie ?? ''}`)?.[1];
}
