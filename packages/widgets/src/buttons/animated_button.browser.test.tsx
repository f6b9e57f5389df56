/*
 * Runs the animated button in a real browser, with promises that the test settles by hand. Each
 * click stores a resolver in `answers`, so the test can look at the icon before and after the
 * owner's state catches up. Pops are ended by force, because a tap during one is ignored.
 */
import { useRef, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test } from 'vitest';
import { AnimatedButton, type ButtonController } from './animated_button';

/** A like button whose server answers when the test says so. */
function mount() {
  const answers: ((isAccepted: boolean) => void)[] = [];
  function Like() {
    const [isLiked, setLiked] = useState(false);
    const icon = useRef<ButtonController>(null);
    const like = async () => {
      // Only an accepted like changes the owner's state; a refused one just settles.
      if (await new Promise<boolean>((resolve) => answers.push(resolve))) setLiked(!isLiked);
    };
    return (
      <button type="button" onClick={() => icon.current!.onTap(like())}>
        <AnimatedButton controller={icon} isChecked={isLiked} builder={(isOn) => (isOn ? '紅' : '灰')} />
      </button>
    );
  }
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  root.render(<Like />);
  return { answers, leave: () => root.unmount() };
}

test('a like shows at once, and is taken back when it fails', async () => {
  const { answers, leave } = mount();
  await expect.poll(() => document.querySelector('button')).not.toBeNull();
  const button = document.querySelector('button')!;
  const icon = button.querySelector('span')!;
  const endPop = () => {
    for (const animation of icon.getAnimations()) animation.finish();
  };

  button.click();
  await expect.poll(() => icon.textContent).toBe('紅');
  button.click(); // still popping
  // The second click has stored `answers[1]`, since `like()` runs before `onTap` turns the tap
  // away. The next accepted tap is therefore number 2.
  answers[0]!(false);
  await expect.poll(() => icon.textContent).toBe('灰');

  endPop();
  button.click();
  answers[2]!(true);
  endPop();
  await expect.poll(() => icon.textContent).toBe('紅');
  button.click();
  await expect.poll(() => icon.textContent).toBe('灰');
  // Switching off doesn't pop.
  expect(icon.getAnimations()).toEqual([]);
  leave();
});
