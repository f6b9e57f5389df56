import { send } from '../network';
import { serverConfigManager } from '../platform_settings/server_config';
import { publicPage } from './notice_page';
import { addQuery, WebViewEntrance } from './web_view_entrance';

/** Opens the page of the customer service, which isn't for sharing. */
export async function openCustomerService(): Promise<void> {
  const findPage = async () =>
    (await serverConfigManager.loadData())?.ai_service || publicPage('ai-service.html');
  const page = await send(findPage, { mayStop: true });
  if (page) WebViewEntrance.jump(addQuery(page, 'nav_share=1'));
}
