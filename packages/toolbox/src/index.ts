import { startToolbox as start } from './core/start_toolbox';
import { cpuInfoPanel, deviceInfoPanel } from './device';
import { colorPicker, htmlPanel, settingPanel } from './tools';
import { transferPanel } from './transfer';

/** In the order of the menu, until a tester changes it. */
const plugins = [cpuInfoPanel, deviceInfoPanel, colorPicker, transferPanel, settingPanel, htmlPanel];

/** Lays the toolbox over the app. */
export const startToolbox = () => start(plugins);
