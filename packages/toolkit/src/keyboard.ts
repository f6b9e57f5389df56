import { action, observable } from 'mobx';

/** Whether the on-screen keyboard is open. */
class Keyboard {
  @observable accessor isOpen = false;
}

export const keyboard = new Keyboard();

/** Pixels; bars of the browser that come and go are lower. */
const lowestKeyboard = 100;

/** The most height there has been at each width: a phone may be turned while the keyboard is open. */
const fullHeights = new Map<number, number>();

/** There is no keyboard without a field for it: the height may have gone to another app or to a smaller window. */
const isTyping = () => document.activeElement?.matches('input, textarea, [contenteditable]') ?? false;

/** The keyboard takes its height from the page, or from what of the page is in view. */
const look = action(() => {
  const height = visualViewport!.height * visualViewport!.scale;
  const fullHeight = Math.max(fullHeights.get(innerWidth) ?? 0, innerHeight, height);
  fullHeights.set(innerWidth, fullHeight);
  keyboard.isOpen = isTyping() && fullHeight - height > lowestKeyboard;
});

if (globalThis.visualViewport) {
  visualViewport!.addEventListener('resize', look);
  // Between two fields there is none for a moment.
  for (const change of ['focusin', 'focusout']) addEventListener(change, () => setTimeout(look));
  look();
}
