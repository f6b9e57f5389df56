import type { IncomingMessage } from 'node:http';
import { createPlatform, type Platform, type PlatformOptions } from './platform';

/** The two platforms of testers. Each has a world of its own, in which other things happen. */
const forTesters = [
  { base: 'debug/', seed: 2, mark: '·DEBUG' },
  { base: 'development/', seed: 3, mark: '·開發' },
];

/** The platform, and those of testers beside it; these begin when somebody first asks for them. */
export function createPlatforms(options: PlatformOptions = {}): Pick<Platform, 'handle' | 'upgrade'> {
  const main = createPlatform(options);
  const others = new Map<string, Platform>();

  const addressed = ({ url = '' }: IncomingMessage): Platform => {
    const path = url.replace(/^\/+/, '');
    const other = forTesters.find(({ base }) => path.startsWith(base));
    if (!other) return main;
    const platform = others.get(other.base) ?? createPlatform({ ...options, ...other, outside: main });
    others.set(other.base, platform);
    return platform;
  };

  return {
    handle: (request, response, next) => addressed(request).handle(request, response, next),
    upgrade: (request, socket, head, next) => addressed(request).upgrade(request, socket, head, next),
  };
}
