import { swallowTaps } from '@atrio/toolkit';
import { observableRef } from 'mobx';
import type { Pluggable } from './pluggable';
import { pluginManager } from './plugin_manager';

/** What the toolbox shows over the app, and how the floating button and the back key change it. */
export class ContentController {
  /** The tool that is open; its panel may be hidden. */
  @observableRef accessor selectedPlugin: Pluggable | undefined;
  @observableRef accessor currentPanel: Pluggable | 'menu' | undefined;

  /** What the button last asked for. The panels' own buttons leave it as it is. */
  private menuVisible = false;
  /** Parts of the panel that the back key closes before the panel, oldest first. */
  private readonly openParts: (() => void)[] = [];

  /** A tap on the floating button. */
  onTap = (): void => {
    const { selectedPlugin } = this;
    if (selectedPlugin && !selectedPlugin.keepState) {
      this.selectedPlugin = undefined;
      this.show(undefined);
      return;
    }
    this.menuVisible = !this.menuVisible;
    this.show(this.menuVisible ? (selectedPlugin ?? 'menu') : undefined);
  };

  onMenuTap = (plugin: Pluggable): void => {
    this.selectedPlugin = plugin;
    this.menuVisible = false;
    this.show(plugin);
    plugin.onTrigger?.();
  };

  closeMenu = (): void => {
    this.menuVisible = false;
    this.show(undefined);
  };

  /** Goes back to the menu. */
  closeCurrentPlugin = (): void => {
    if (!this.selectedPlugin) return;
    pluginManager.resetCounter(this.selectedPlugin); // what came meanwhile has been seen
    this.selectedPlugin = undefined;
    this.show('menu');
  };

  /** The back key closes this first, until the answer is called. */
  closeOnBack(close: () => void): () => void {
    this.openParts.push(close);
    return () => void this.openParts.splice(this.openParts.indexOf(close), 1);
  }

  /** What the back key does; false when nothing of the toolbox is there to close. */
  back = (): boolean => {
    const closePart = this.openParts.at(-1);
    if (closePart) closePart();
    else if (this.currentPanel === 'menu') this.closeMenu();
    else if (this.currentPanel) this.closeCurrentPlugin();
    else return false;
    return true;
  };

  /** The second tap of a double tap isn't meant for what comes to light. */
  private show(panel: typeof this.currentPanel) {
    swallowTaps();
    this.currentPanel = panel;
  }
}

export const contentController = new ContentController();
