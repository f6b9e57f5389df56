import { observable } from 'mobx';

/** Whether the on-screen keyboard is open. */
class Keyboard {
  @observable accessor isOpen = false;
}

export const keyboard = new Keyboard();

/** Pixels; bars of the browser that come and go are lower. */
const lowestKeyboard = 100;

/** The most height there has been at this width. */
let full = { width: 0, height: 0 };

/** The keyboard takes its height from the page, or from what of the page is in view. */
function look() {
  const { height, scale } = visualViewport!;
  if (full.width !== innerWidth) full = { width: innerWidth, height: 0 };
  full.height = Math.max(full.height, innerHeight, height * scale);
  keyboard.isOpen = full.height - height * scale > lowestKeyboard;
}

globalThis.visualViewport?.addEventListener('resize', look);
if (globalThis.visualViewport) look();
