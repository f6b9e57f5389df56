type Connection = { type?: string };

/** Whether fetching costs nothing. Only phones tell how they are connected; other devices aren't metered. */
export function isOnWifi(): boolean {
  const { connection } = navigator as Navigator & { connection?: Connection };
  return navigator.onLine && ['wifi', 'ethernet'].includes(connection?.type ?? 'wifi');
}
