import '../../ui/app.css';
import { clipboard } from '@atrio/plugins';
import { LayersView, layers, ToastView } from '@atrio/toolkit';
import { showSheet } from '@atrio/widgets';
import { configure } from 'mobx';
import { createRoot } from 'react-dom/client';
import { beforeAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { reportManager } from '../../actions/report_manager';
import { ShareDialog } from './share_dialog';

configure({ enforceActions: 'never' });

beforeAll(() => {
  const app = document.body.appendChild(document.createElement('div'));
  app.id = 'app';
  layers.show(() => null);
  createRoot(app).render([
    <LayersView key="layers" layers={layers} broken={() => null} />,
    <ToastView key="toast" />,
  ]);
});

const tap = (text: string) => page.getByText(text, { exact: true }).click();

test.each([
  ['other', undefined, ['Facebook', 'Line', '複製鏈接', '取消']],
  ['other', () => {}, ['Facebook', 'Line', '複製鏈接', '生成海報', '取消']],
  ['company', () => {}, ['Facebook', 'Line', '複製鏈接', '生成海報', '舉報', '取消']],
] as const)('what can be done with a %s, poster %s', async (type, onPoster, labels) => {
  const sheet = showSheet(<ShareDialog model={{ type }} onPoster={onPoster} />);
  await expect
    .poll(() => Array.from(document.querySelectorAll('button'), ({ textContent }) => textContent))
    .toEqual(labels);
  await tap('取消');
  expect(sheet.isOpen).toBe(false);
  await expect.poll(() => layers.mounted.length).toBe(1);
});

test('copies once the sheet has closed, then tells the caller', async () => {
  const steps: unknown[] = [];
  vi.spyOn(clipboard, 'write').mockImplementation(async (text) => {
    steps.push(text, sheet.isOpen);
    return true;
  });
  const model = { link: 'https://m.atrio.test/1', copyText: '好家在這裡' };
  const sheet = showSheet(<ShareDialog model={model} onCopyLink={() => steps.push('told')} />);
  await tap('複製鏈接');
  await expect.poll(() => steps).toEqual(['好家在這裡', false, 'told']);
});

test('a report that fails says why', async () => {
  const report = vi.spyOn(reportManager, 'reportResource');
  report.mockResolvedValueOnce({ isSuccess: false, message: '請稍後再試' });
  showSheet(<ShareDialog model={{ type: 'works', sourceId: '12' }} />);
  await tap('舉報');
  await tap('確定');
  await expect.element(page.getByRole('status')).toHaveTextContent('請稍後再試');
  expect(report).toHaveBeenCalledExactlyOnceWith('works', '12');
});
