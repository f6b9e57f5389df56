import { SpManager } from '@atrio/cache';

declare module '@atrio/cache' {
  interface Preferences {
    /** Names of the tools in the order of the menu. */
    PluginStoreKey: 'texts';
    /** "x,y": left and top of the floating button. */
    FloatingDotPos: 'text';
    _FloatingWidgetState_floating_widget_dy: 'text';
    _FloatingWidgetState_floating_widget_fullscreen: 'off';
    ConsoleState_consoleHeight: 'text';
  }
}

type NumberName = '_FloatingWidgetState_floating_widget_dy' | 'ConsoleState_consoleHeight';

/** Nothing for what isn't stored, or is no number. */
export function storedNumber(name: NumberName): number | undefined {
  const text = SpManager.getString(name);
  const value = Number(text);
  return text.trim() && Number.isFinite(value) ? value : undefined;
}

export const storeNumber = (name: NumberName, value: number) => SpManager.setString(name, String(value));
