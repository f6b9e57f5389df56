const missed = new Set<string>();

/**
 * Each release gives the app's files new names: who has left it open since an older one can't fetch the code of pages
 * that weren't opened yet. Whoever asks for such a page again has the app load anew.
 */
export async function followRelease(page: string): Promise<void> {
  if (missed.has(page) && (await isOutdated())) location.reload();
  missed.add(page);
}

/** Whether the app now begins with another file than it did here. */
async function isOutdated(): Promise<boolean> {
  const start = document.querySelector('script[type=module]')?.getAttribute('src');
  const reply = await fetch(import.meta.env.BASE_URL, { cache: 'no-store' }).catch(() => undefined);
  return !!start && !!reply?.ok && !(await reply.text()).includes(start);
}
