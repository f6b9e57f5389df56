import { refuse } from '../core/api_error';
import { post } from '../core/endpoint';
import { testShortLinkHost } from '../test_settings';

// A short link names its page by type and id: https://go.atrio.example/301-88
const shortLink = new RegExp(`^https://${testShortLinkHost.replaceAll('.', '\\.')}/(\\d+)(?:-(\\w+))?$`);

export const linkEndpoints = [
  post('v1/short_url_expand', ({ fields, origin }) => {
    const [, page_type, page_id = ''] = shortLink.exec(fields.text('url')) ?? refuse('找不到這個連結');
    return { long_url: `${origin}/?${new URLSearchParams({ page_type, page_id })}` };
  }),
];
