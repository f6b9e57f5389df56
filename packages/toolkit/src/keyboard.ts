import { action, observable } from 'mobx';

/** Whether the on-screen keyboard is open. */
class Keyboard {
  @observable accessor isOpen = false;
}

export const keyboard = new Keyboard();

/** Pixels; bars of the browser that come and go are lower. */
const lowestKeyboard = 100;

/** The most height there has been at this width. */
let full = { width: 0, height: 0 };

/** There is no keyboard without a field for it: the height may have gone to another app or to a smaller window. */
const isTyping = () => document.activeElement?.matches('input, textarea, [contenteditable]') ?? false;

/** The keyboard takes its height from the page, or from what of the page is in view. */
const look = action(() => {
  const { height, scale } = visualViewport!;
  if (full.width !== innerWidth) full = { width: innerWidth, height: 0 };
  full.height = Math.max(full.height, innerHeight, height * scale);
  keyboard.isOpen = isTyping() && full.height - height * scale > lowestKeyboard;
});

if (globalThis.visualViewport) {
  visualViewport!.addEventListener('resize', look);
  // Between two fields there is none for a moment.
  for (const change of ['focusin', 'focusout']) addEventListener(change, () => setTimeout(look));
  look();
}
