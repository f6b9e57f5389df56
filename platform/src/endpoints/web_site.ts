import { get, Redirect } from '../core/endpoint';
import { addressMap } from '../web_pages/address_map';
import { announcement } from '../web_pages/announcements';
import { customerService } from '../web_pages/customer_service';
import { quotationForm } from '../web_pages/quotation_form';

/** Shared links name pages of the app, which open by their page type. */
const sharedPages: [path: string, pageType: number][] = [
  ['works/:id', 201],
  ['video/:id', 204],
  ['companies/:list', 300],
  ['company/:id', 301],
  ['theme/:id', 403],
  ['article/:id', 405],
  ['album/:id', 900],
];

/** The mobile web site, as far as the client opens its pages. */
export const webSiteEndpoints = [
  ...sharedPages.map(([path, pageType]) =>
    get(
      path,
      ({ parameters }) =>
        new Redirect(`/?page_type=${pageType}&page_id=${encodeURIComponent(parameters.id ?? '')}`),
    ),
  ),
  get('decorationfrom', quotationForm),
  get('decorationfrom/quotation', quotationForm),
  get('notice/:id', ({ parameters }) => announcement(parameters.id)),
  get('ai-service.html', customerService),
  get('google-map', ({ fields }) => addressMap(fields.text('latlng'), fields.text('name'))),
];
