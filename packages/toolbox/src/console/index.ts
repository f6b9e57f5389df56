/*
 * Describes the console to the toolbox. Its view is imported only when the panel is asked for,
 * while the manager loads at once and can collect records before that.
 */
import { IconTerminal2 } from '@tabler/icons-react';
import type { Pluggable } from '../core/pluggable';
import { consoleManager } from './console_manager';

export { consoleManager } from './console_manager';

export const logConsole: Pluggable = {
  name: 'Console',
  displayName: '控制台',
  icon: IconTerminal2,
  keepState: true,
  panel: async () => (await import('./console_view')).ConsoleView,
  onTrigger: consoleManager.redirectDebugPrint,
  listen: consoleManager.listen,
};
