/** This empty cache is there while the next start is to ask the server first. */
export const unsettledStart = 'app-start-unsettled';

/** Has the next start ask the server first. A browser that keeps nothing does so anyway. */
export const unsettleStart = () => globalThis.caches?.open(unsettledStart).catch(() => undefined);

/** Starts the app anew, with the newest release, also where an older one is kept on the phone. */
export async function restartApp(): Promise<void> {
  await unsettleStart();
  location.reload();
}
