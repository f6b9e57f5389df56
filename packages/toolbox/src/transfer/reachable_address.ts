import { logI } from '@atrio/log_wrapper';

/** What answers at a room's file port; nothing when that takes longer than a second, or nobody is there. */
async function checkToken(url: string): Promise<string | undefined> {
  logI(`访问 ${url}/check_token 以检测网络是否互通`);
  try {
    const reply = await fetch(`${url}/check_token`, { signal: AbortSignal.timeout(1000) });
    const body = await reply.text();
    if (!reply.ok) return;
    logI(`${url}/check_token 响应 ${body}`);
    return body;
  } catch {
    return;
  }
}

/** Others name their addresses: nothing else may get into ours. */
const isIPv4 = (address: string) => /^\d{1,3}(\.\d{1,3}){3}$/.test(address);

/** "http://" and the first of these addresses that answers, or nothing. */
export async function getUrlByAddressAndPort(addresses: readonly string[], port: number): Promise<string> {
  for (const address of addresses.filter(isIPv4))
    if ((await checkToken(`http://${address}:${port}`)) !== undefined) return `http://${address}`;
  return '';
}
