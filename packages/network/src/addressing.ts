import type { ApiRequest } from './api_request';
import type { JsonMap } from './json';

/** A ":name" that is a whole segment of the path or a whole value of its query. */
const placeholder = /(?<=[/=]):(\w+)(?=[/?&]|$)/g;

/**
 * Fills the ":name" parts of a path from the parameters and answers the rest of them. Without a path when
 * a part would stay empty or climb to another folder: the call would reach another endpoint.
 */
export function fillPath(path: string, params: JsonMap): { path?: string; rest: JsonMap } {
  const rest = { ...params };
  let isComplete = true;
  const filled = path.replace(placeholder, (_, name: string) => {
    const value = String(params[name] ?? '');
    delete rest[name];
    isComplete &&= !/^\.{0,2}$/.test(value);
    return encodeURIComponent(value);
  });
  return { path: isComplete ? filled : undefined, rest };
}

/** Parameters as a form sends them: lists as `name[]`, records as `name[key]`, what is absent not at all. */
export function toFields(params: JsonMap): URLSearchParams {
  const fields = new URLSearchParams();
  const add = (name: string, value: unknown) => {
    if (value === null || value === undefined) return;
    if (typeof value !== 'object') return fields.append(name, String(value));
    for (const [key, item] of Object.entries(value)) {
      const isPlainItem = Array.isArray(value) && typeof item !== 'object';
      add(isPlainItem ? name.replace(/(\[\])?$/, '[]') : `${name}[${key}]`, item);
    }
  };
  for (const [name, value] of Object.entries(params)) add(name, value);
  return fields;
}

export function urlOf({ baseUrl, path, query }: Pick<ApiRequest, 'baseUrl' | 'path' | 'query'>): string {
  const address = baseUrl + path.replace(/^\//, '');
  const fields = String(toFields(query));
  return fields ? `${address}${address.includes('?') ? '&' : '?'}${fields}` : address;
}
