/*
 * Checks the request store, the hiding of secrets and the JSON tree without a network or a page.
 * Records are made by hand and put into a fresh HttpContainer, then read back through its pages
 * and details. The clock is driven by the test, so the limit on redraws can be checked without
 * waiting.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import type { ApiRequest, HttpRecord } from '@atrio/network';
import { autorun } from 'mobx';
import { describe, expect, it } from 'vitest';
import { HttpContainer } from './http_container';
import { type JsonNode, linesOf, parseJson } from './json_tree';
import { textForm } from './text_form';

const time = driveClock(new Date(2024, 2, 7, 9, 5, 7));

/**
 * `request` overrides the defaults, and `response` comes after `data: undefined`, so a test names
 * just what it cares about. The end lies 20 ms after the start, which is the duration expected
 * further down.
 */
const record = (request: Partial<ApiRequest>, response?: { status: number; data?: unknown }): HttpRecord => {
  const sent = {
    method: 'GET',
    baseUrl: 'http://platform/',
    path: 'api/works',
    query: {},
    bodyType: 'form',
    receiveTimeout: 15_000,
    headers: new Headers(),
    ...request,
  } satisfies ApiRequest;
  return {
    request: sent,
    response: response && { request: sent, headers: new Headers(), data: undefined, ...response },
    startTime: Date.now(),
    endTime: Date.now() + 20,
  };
};

/**
 * The number in the path tells the records apart: after 25 of them the newest is api/24.
 */
const fill = (store: HttpContainer, count: number) => {
  for (let i = 0; i < count; i++) store.addRequest(record({ path: `api/${i}` }, { status: 200 }));
};

describe('the store', () => {
  it('shows ten more at a time, newest first, until there are no more', () => {
    const store = new HttpContainer();
    fill(store, 25);
    const counts = [0, 1, 2, 3].map(() => {
      // Read before the next page is loaded, so the first count is that of a fresh store. The
      // fourth shows that loading past the end changes nothing.
      const { length } = store.pagedRequests;
      store.loadNextPage();
      return length;
    });
    expect(counts).toEqual([10, 20, 25, 25]);
    expect(store.pagedRequests[0].uri).toBe('http://platform/api/24');
    store.resetPaging();
    expect(store.pagedRequests).toHaveLength(10);
    store.clearRequests();
    expect(store.pagedRequests).toEqual([]);
  });

  it('keeps the newest 500, each by itself, and tells of them a few times a second', async () => {
    const store = new HttpContainer();
    let draws = 0;
    const end = autorun(() => {
      draws++;
      store.pagedRequests;
    });
    // 600 records within one second of driven time, 100 more than are kept. The autorun's first
    // run counts as a draw too.
    for (let i = 0; i < 60; i++) {
      fill(store, 10);
      await time.advance(1000 / 60);
    }
    end();
    expect(draws).toBeLessThan(8);
    // Room for 10 + 60 * 10 = 610 records, so paging can't be what limits the result to 500. The
    // set would be smaller if two shared an id.
    for (let i = 0; i < 60; i++) store.loadNextPage();
    expect(new Set(store.pagedRequests.map(({ id }) => id)).size).toBe(500);
  });
});

it('tells what a refused call was answered, and hides secrets wherever they stand', () => {
  const store = new HttpContainer();
  const upload = new FormData();
  upload.append('type', 'avatar');
  upload.append('file', new File(['...'], 'me.png'));
  store.addRequest(record({ body: upload }, { status: 200 }));
  store.addRequest(
    record(
      {
        method: 'POST',
        query: { im_token: 'our secret', data: '{"password":"our secret"}', q: '客廳' },
        headers: new Headers({ authorization: 'Bearer our secret', 'x-client-cookie': 'a=1; b=our secret' }),
        body: { password: 'our secret', code: '482913', username: 'lin' },
      },
      { status: 422, data: { message: '密碼錯誤', access_token: 'our secret' } },
    ),
  );
  // Newest first, so the call added last comes out first.
  const [refused, uploaded] = store.pagedRequests;
  expect(refused).toMatchObject({ status: 422, method: 'POST', duration: 20 });
  const details = refused.readDetails();
  expect(details.responseData).toEqual({ message: '密碼錯誤', access_token: '***' });
  expect(textForm(details.requestData)).toBe('{password: ***, code: ***, username: lin}');
  // The address is kept readable: the characters aren't percent-encoded.
  expect(refused.uri).toContain('q=客廳');
  // The dot also matches a plus, which may stand for the space in an encoded query.
  expect(refused.uri + JSON.stringify(details)).not.toMatch(/our.secret/);
  expect(uploaded.readDetails().requestData).toEqual({ type: 'avatar', file: 'me.png' });
});

it('a JSON tree has a line for every value, and its maps and lists fold', () => {
  const tree = parseJson({ id: 7, tags: ['a', 'b'], isNew: true, isOld: false, owner: null, more: {} });
  // A function, so that the lines are read afresh after folding. The root has level 1, hence the
  // `level - 1`.
  const lines = () =>
    linesOf(tree).map(
      ({ level, key, value, comma }) => `${' '.repeat(level - 1)}${key ? `${key}: ` : ''}${value}${comma}`,
    );
  expect(lines()).toEqual([
    '{',
    ' id: 7,',
    ' tags: [',
    '  "a",',
    '  "b"',
    ' ],',
    ' isNew: true,',
    ' isOld: false,',
    ' owner: null,',
    ' more: {',
    ' }',
    '}',
  ]);
  // A folded map keeps its opening and closing lines; just what lies between them goes.
  (tree as JsonNode).isOpen = false;
  expect(lines()).toEqual(['{', '}']);
});
