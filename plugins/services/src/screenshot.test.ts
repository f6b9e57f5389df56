/*
 * Fires the same manager twice, once with both page listeners in place and once after the later
 * one has closed, and compares the order.
 */
import { expect, it } from 'vitest';
import { screenshot } from './screenshot';

it('tells the app, then the page that was opened last', () => {
  const heard: string[] = [];
  screenshot.appScreenshotCallback = () => heard.push('app');
  screenshot.listen(() => heard.push('list'));
  const close = screenshot.listen(() => heard.push('picture'));
  screenshot.fire();
  close();
  screenshot.fire();
  expect(heard).toEqual(['app', 'picture', 'app', 'list']);
});
