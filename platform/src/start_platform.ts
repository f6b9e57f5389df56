import { afterAll } from 'vitest';
import { createPlatform, type PlatformOptions } from './platform';
import { SignedClient } from './signed_client';

/** A platform that tests can call. For the head of their file: `const platform = await startPlatform();`. */
export async function startPlatform(options: PlatformOptions = {}) {
  const platform = createPlatform({ say: () => undefined, ...options });
  const { address, close } = await platform.listen();
  afterAll(close);
  return Object.assign(platform, {
    address,
    client: (device?: string) => new SignedClient(address, device),
  });
}
