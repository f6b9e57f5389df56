/*
 * Scrolls a small page in a browser and compares a CSS variable on the bar, and the index of the
 * current section, with what the layout must give. The header's progress reaches the bar through
 * an observable, past React, so the page component must draw a single time.
 */
import { configure, observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { useCssVariables, usePassing } from './follow_scroll';
import { Sections, useSections } from './sections';

configure({ enforceActions: 'never' });

const nextFrame = () => new Promise(requestAnimationFrame);

test('bars and tabs follow a list that scrolls, and lead to its sections, without drawing it anew', async () => {
  const progress = observable.box(0);
  const sections = new Sections();
  const didDraw = vi.fn();
  const Page = observer(() => {
    didDraw();
    const bar = useCssVariables(() => ({ '--progress': progress.get() }));
    const header = usePassing((passed) => progress.set(passed));
    const list = useSections(sections);
    return (
      <div style={{ position: 'relative' }}>
        <div ref={bar} id="bar" />
        <div id="scroller" style={{ height: 400, overflowY: 'auto' }}>
          <div ref={header} style={{ height: 200 }} />
          <div ref={list}>
            {[300, 300, 900].map((height, index) => (
              <section key={index} style={{ height, scrollMarginTop: 50 }} />
            ))}
          </div>
        </div>
      </div>
    );
  });
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  root.render(<Page />);
  await expect.poll(() => document.getElementById('scroller')).toBeTruthy();
  const scroller = document.getElementById('scroller')!;
  // Scroll events are dispatched with a frame, so both values are read two frames later.
  const stateAt = async (top: number) => {
    scroller.scrollTop = top;
    await nextFrame();
    await nextFrame();
    const shown = document.getElementById('bar')!.style.getPropertyValue('--progress');
    return [Number(shown), sections.index];
  };
  // The header is 200 high, so 50 gives 0.25. The second section begins at 500 less its margin of
  // 50, and counts already at 449.
  expect(await stateAt(50)).toEqual([0.25, 0]);
  expect(await stateAt(449)).toEqual([1, 1]);
  expect(await stateAt(0)).toEqual([0, 0]);

  const passed: number[] = [];
  const watch = () => passed.push(sections.index);
  scroller.addEventListener('scroll', watch);
  sections.glideTo(2);
  await expect.poll(() => scroller.scrollTop).toBe(750);
  // The index holds the target during the whole glide, so tabs don't run through the sections
  // between.
  expect(new Set(passed)).toEqual(new Set([2]));
  expect(didDraw).toHaveBeenCalledOnce();
  root.unmount();
});
