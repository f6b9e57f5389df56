import { restartApp } from '@atrio/plugins';

const missed = new Set<string>();

/**
 * Fetches code that isn't needed before somebody asks for it. Each release gives the app's files new names: who has
 * left it open since an older one, and has none on the phone, can't get them any more. Whoever asks for the same again
 * has the app load anew.
 */
export async function fetchCode<Code>(name: string, load: () => Promise<Code>): Promise<Code> {
  try {
    return await load();
  } catch (error) {
    void followRelease(name);
    throw error;
  }
}

async function followRelease(name: string): Promise<void> {
  if (missed.has(name) && (await isOutdated())) await restartApp();
  missed.add(name);
}

/** Whether the app now begins with another file than it did here. */
async function isOutdated(): Promise<boolean> {
  const start = document.querySelector('script[type=module]')?.getAttribute('src');
  const reply = await fetch(import.meta.env.BASE_URL, { cache: 'no-store' }).catch(() => undefined);
  return !!start && !!reply?.ok && !(await reply.text()).includes(start);
}
