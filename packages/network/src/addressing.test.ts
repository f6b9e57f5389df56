/*
 * Checks how a path and its parameters become a URL: fillPath uses up those that the path names,
 * and urlOf writes a query after the base URL.
 */
import { describe, expect, it } from 'vitest';
import { fillPath, urlOf } from './addressing';

describe('fillPath', () => {
  it.each([
    ['v1/works/:id', { id: 7, page: 2 }, 'v1/works/7', { page: 2 }],
    ['v1/:ids/:id', { id: 1, ids: 2 }, 'v1/2/1', {}],
    ['api/users?user_id=:user_id', { user_id: '5' }, 'api/users?user_id=5', {}],
    ['v1/tags/:name/works', { name: '北歐/a?b#c' }, 'v1/tags/%E5%8C%97%E6%AD%90%2Fa%3Fb%23c/works', {}],
    ['v1/at/12:id', { id: 3 }, 'v1/at/12:id', { id: 3 }],
  ])('%s', (path, params, filled, rest) => {
    // The original stays for comparison, because fillPath deletes each name it has used, and only
    // from a copy of its own.
    const given = { ...params };
    expect(fillPath(path, given)).toEqual({ path: filled, rest });
    expect(given).toEqual(params);
  });

  // Each of these turns into a text of at most two dots. Encoding leaves dots as they are, so ".."
  // would climb to "v1/".
  it.each([{}, { id: '' }, { id: null }, { id: '..' }, { id: '.' }])('refuses %j for an id', (params) => {
    expect(fillPath('v1/works/:id', params).path).toBeUndefined();
  });
});

describe('urlOf', () => {
  const baseUrl = 'https://homes.test/';
  it.each([
    ['/v1/upgrade_info/read', {}, 'v1/upgrade_info/read'],
    ['api/a?b=1', { c: '2 3' }, 'api/a?b=1&c=2+3'],
    ['api/a', { b: [1, 2], 'c[]': ['x'], d: null, e: '', f: false }, 'api/a?b[]=1&b[]=2&c[]=x&e=&f=false'],
    [
      'api/a',
      { data: [{ type: 1, ids: [2] }, { type: 3 }] },
      'api/a?data[0][type]=1&data[0][ids][]=2&data[1][type]=3',
    ],
  ])('%s %j', (path, query, expected) => {
    // Decoding makes the brackets readable; a "+" for a space stays.
    expect(decodeURIComponent(urlOf({ baseUrl, path, query }))).toBe(baseUrl + expected);
  });
});
