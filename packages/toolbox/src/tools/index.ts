/*
 * Describes the colour picker, the settings and the web page panel to the toolbox. Each component
 * sits behind a dynamic import, so this module can be loaded without their code.
 */
import { IconColorPicker, IconSettings, IconWorldWww } from '@tabler/icons-react';
import type { Pluggable } from '../core/pluggable';

export const colorPicker: Pluggable = {
  name: 'ColorPicker',
  displayName: '颜色提取',
  icon: IconColorPicker,
  keepState: false,
  // The module is evaluated once, so later calls get the same component.
  panel: async () => (await import('./color_picker')).ColorPicker,
};

export const settingPanel: Pluggable = {
  name: 'settings',
  displayName: '设置',
  icon: IconSettings,
  keepState: true,
  panel: async () => (await import('./setting_panel')).SettingPanel,
};

export const htmlPanel: Pluggable = {
  name: 'html',
  displayName: 'H5任意门',
  icon: IconWorldWww,
  keepState: false,
  panel: async () => (await import('./html_panel')).HtmlPanel,
};
