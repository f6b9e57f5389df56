import { get, Redirect } from '../core/endpoint';
import { sharedLists, sharedPages } from '../test_settings';
import { addressMap } from '../web_pages/address_map';
import { announcement } from '../web_pages/announcements';
import { customerService } from '../web_pages/customer_service';
import { quotationForm } from '../web_pages/quotation_form';
import { sharedBoard } from '../web_pages/shared_board';

/** The mobile web site, as far as the client opens its pages. */
export const webSiteEndpoints = [
  // Shared links lead into the app.
  ...Object.entries(sharedPages).map(([name, page_type]) =>
    get(
      `${name}/:id`,
      ({ parameters: { id } }) =>
        new Redirect(`/?${new URLSearchParams({ page_type: `${page_type}`, page_id: id })}`),
    ),
  ),
  ...Object.entries(sharedLists).map(([name, page_type]) =>
    get(name, () => new Redirect(`/?page_type=${page_type}`)),
  ),
  get('album/:id/:key', sharedBoard),
  get('decorationfrom', quotationForm),
  get('decorationfrom/quotation', quotationForm),
  get('notice/:id', ({ parameters }) => announcement(parameters.id)),
  get('ai-service.html', customerService),
  get('google-map', ({ fields }) => addressMap(fields.text('latlng'), fields.text('name'))),
];
