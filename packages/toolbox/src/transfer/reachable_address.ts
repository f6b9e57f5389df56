import { logI } from '@atrio/log_wrapper';
import { callRoom } from './call_room';

/** Whether a room's file port answers there within a second. */
async function checkToken(url: string): Promise<boolean> {
  logI(`访问 ${url}/check_token 以检测网络是否互通`);
  const { status, answer } = await callRoom(`${url}/check_token`, { patience: 1000 });
  if (status === 200) logI(`${url}/check_token 响应 ${answer}`);
  return status === 200;
}

/** Others name their addresses: nothing else may get into ours. */
const isIPv4 = (address: string) => /^\d{1,3}(\.\d{1,3}){3}$/.test(address);

/** A machine's address for itself: another one that names it means a service of ours. */
const isInside = (host: string) => /^(0+|127)\.|^localhost$/.test(host);

/** Of the addresses that a device names, as many are tried. */
const mostTries = 20;

/**
 * "http://" and the first of a device's addresses that answers, or nothing. One from which it was heard is surely
 * its own and can be reached; others may be those of another device near here.
 */
export async function getUrlByAddressAndPort(
  addresses: readonly string[],
  port: number,
  heardFrom: string,
): Promise<string> {
  const inOrder = addresses.includes(heardFrom) ? [heardFrom, ...addresses] : addresses;
  const own = inOrder.filter((it) => isIPv4(it) && (!isInside(it) || isInside(heardFrom)));
  for (const address of own.slice(0, mostTries))
    if (await checkToken(`http://${address}:${port}`)) return `http://${address}`;
  return '';
}
