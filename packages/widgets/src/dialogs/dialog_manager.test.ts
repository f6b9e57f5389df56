/*
 * Mixes layers opened by a `DialogManager` with others put straight on `layers`, and checks that
 * `hideDialog` closes only the manager's own.
 */
import { layers } from '@atrio/toolkit';
import { configure } from 'mobx';
import { expect, test } from 'vitest';
import { DialogManager } from './dialog_manager';

configure({ enforceActions: 'never' });

test('hides its own newest dialog, never what others opened', async () => {
  const page = layers.show(() => null);
  const manager = new DialogManager();
  manager.hideDialog();
  expect(page.isOpen).toBe(true);

  const first = manager.showNewDialog('first');
  const second = manager.showNewDialog('second', { bottomSheet: true });
  const other = layers.show(() => null, { kind: 'dialog' });
  manager.hideDialog();
  expect([first.isOpen, second.isOpen, other.isOpen]).toEqual([true, false, true]);
  expect(await second.closed).toBe('');

  // `second` is closed already, so the next call closes `first`, and the last one finds nothing of
  // its own left to close.
  second.close();
  manager.hideDialog();
  manager.hideDialog();
  expect(layers.open).toEqual([page, other]);
});
