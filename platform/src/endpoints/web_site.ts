import { get } from '../core/endpoint';
import { addressMap } from '../web_pages/address_map';
import { announcement } from '../web_pages/announcements';
import { customerService } from '../web_pages/customer_service';
import { quotationForm } from '../web_pages/quotation_form';

/** The mobile web site, as far as the client opens its pages. */
export const webSiteEndpoints = [
  get('decorationfrom', quotationForm),
  get('decorationfrom/quotation', quotationForm),
  get('notice/:id', ({ parameters }) => announcement(parameters.id)),
  get('ai-service.html', customerService),
  get('google-map', ({ fields }) => addressMap(fields.text('latlng'), fields.text('name'))),
];
