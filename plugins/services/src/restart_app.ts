/** This cache is there while the next start is to ask the server first; it has what the server's release starts with. */
export const unsettledStart = 'app-start-unsettled';

/** Starts the app anew, with the newest release, also where an older one is kept on the phone. */
export async function restartApp(): Promise<void> {
  await globalThis.caches?.open(unsettledStart).catch(() => undefined);
  location.reload();
}
