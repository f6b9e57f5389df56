import { logConsole } from './console';
import { startToolbox as start } from './core/start_toolbox';
import { cpuInfoPanel, deviceInfoPanel } from './device';
import { dioInspector } from './http';
import { colorPicker, htmlPanel, settingPanel } from './tools';
import { transferPanel } from './transfer';

export { consoleManager } from './console';
export { httpContainer } from './http';

/** In the order of the menu, until a tester changes it. */
const plugins = [
  dioInspector,
  logConsole,
  cpuInfoPanel,
  deviceInfoPanel,
  colorPicker,
  transferPanel,
  settingPanel,
  htmlPanel,
];

/** Lays the toolbox over the app. */
export const startToolbox = () => start(plugins);
