/*
 * Drives the panel in a real browser through the shared container: requests go in, the list is
 * scrolled, one card is opened and searched, and at last all are folded and cleared. Each step
 * builds on the state the one before has left, so their order matters.
 */
import { configure } from 'mobx';
import { createRoot } from 'react-dom/client';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { httpContainer } from './http_container';
import { HttpPanel } from './http_panel';

// The container and the entries are changed outside MobX actions, about which MobX would otherwise
// warn.
configure({ enforceActions: 'never' });

const add = (path: string) => {
  const request = {
    method: 'POST',
    baseUrl: 'http://platform/',
    path,
    query: {},
    body: { id: 7, kinds: ['new'] },
    bodyType: 'form',
    headers: new Headers({ 'x-id': 'an id' }),
    receiveTimeout: 0,
  } as const;
  const response = { request, status: 404, headers: new Headers(), data: { id: 'paid', gone: true } };
  httpContainer.addRequest({ request, response, startTime: 0, endTime: 501 });
};

const cards = () => page.getByRole('article').elements().length;
/**
 * Each mark is told by the text of the line or row around it, so a line with two hits is listed
 * twice.
 */
const marks = () =>
  [...document.querySelectorAll('mark')].map((mark) => mark.closest('p, tr, div')?.textContent);

test('requests are added as the list is scrolled; one opens, is searched and closes', async () => {
  const box = document.body.appendChild(document.createElement('div'));
  box.style.cssText = 'position: fixed; inset: 0; --status-bar: 0px; --bottom-bar: 0px';
  const root = createRoot(box);
  root.render(<HttpPanel />);
  await expect.element(page.getByText('当前暂无网络请求')).toBeVisible();

  for (let i = 0; i < 35; i++) add(`api/id/${i}`);
  // Ten cards end too near the lower edge, so the panel adds a second page without any scrolling.
  await expect.poll(cards).toBe(20);
  page.getByText('id/17').element().scrollIntoView();
  await expect.poll(cards).toBe(30);

  const first = page.getByRole('article').first();
  await first.getByRole('button', { name: '详情' }).click();
  await expect.element(first.getByText('{id: 7, kinds: [new]}')).toBeVisible();
  const search = first.getByPlaceholder('请输入搜索文本');
  await search.fill('id');
  // Typing alone marks nothing; the text has to be submitted with Enter.
  expect(marks()).toEqual([]);
  (search.element() as HTMLElement).dispatchEvent(
    new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }),
  );
  // The header row has a hit in its name and one in its value, and the JSON line one in its key
  // and one in "paid".
  const found = [
    '请求参数: \n{id: 7, kinds: [new]}',
    'x-idan id',
    'x-idan id',
    '"id": "paid",',
    '"id": "paid",',
  ];
  await expect.poll(marks).toEqual(found);
  await first.getByRole('button', { name: '清除' }).click();
  // The clear button empties the field only, so the marks of the last search stay.
  expect(marks()).toEqual(found);

  await page.getByRole('button', { name: '收起' }).click();
  await expect.poll(marks).toEqual([]);
  await page.getByRole('button', { name: '清空' }).click();
  await expect.poll(cards).toBe(0);
  root.unmount();
});
