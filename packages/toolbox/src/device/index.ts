/*
 * Describes the two device tools for the toolbox; each panel's module is imported only when
 * `panel` is called, so registering a tool doesn't load it.
 */
import { IconCpu, IconDeviceMobile } from '@tabler/icons-react';
import type { Pluggable } from '../core/pluggable';

export const cpuInfoPanel: Pluggable = {
  name: 'CPUInfo',
  displayName: 'CPU信息',
  icon: IconCpu,
  keepState: true,
  panel: async () => (await import('./cpu_info_panel')).CpuInfoPanel,
};

export const deviceInfoPanel: Pluggable = {
  name: 'DeviceInfo',
  displayName: '设备信息',
  icon: IconDeviceMobile,
  keepState: true,
  panel: async () => (await import('./device_info_panel')).DeviceInfoPanel,
};
