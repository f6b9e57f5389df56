import { isJsonMap } from './json';
import { maskSecrets, secretNames } from './mask_secrets';

const secretName = new RegExp(`^(?:${secretNames})$`, 'i');
const isSecret = (name: string, value: unknown) =>
  secretName.test(name) || (/^(?:\w+_)?code$/i.test(name) && /^\d{4,}$/.test(String(value)));

/** Takes the secrets out of what has been decoded: a copy without them. `name` is that of the member it stands under. */
export function maskMembers(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((item) => maskMembers(item, name));
  if (isJsonMap(value))
    return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, maskMembers(member, key)]));
  if (typeof value !== 'string' && typeof value !== 'number') return value;
  if (isSecret(name, value)) return '***';
  return typeof value === 'string' ? maskSecrets(value) : value;
}
