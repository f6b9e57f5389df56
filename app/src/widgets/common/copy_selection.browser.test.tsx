/*
 * Runs CopySelection in a real browser, inside a button that stands for a card leading elsewhere.
 * A plain click, a finger that moves and a finger held still follow one another on the same page,
 * so the count of openings carries on from step to step.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import { analytics } from '@atrio/plugins';
import { LayersView, layers } from '@atrio/toolkit';
import { drawFinger } from '@atrio/widgets/test/finger';
import { configure } from 'mobx';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { CopySelection } from './copy_selection';

configure({ enforceActions: 'never' });

test('holding a name down offers to copy it, and does not open what lies under it', async () => {
  const logEvent = vi.spyOn(analytics, 'logEvent');
  // Replaced, so that the test neither needs leave to use the clipboard nor changes it.
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue();
  const openCompany = vi.fn();
  const host = document.body.appendChild(document.createElement('div'));
  // CopySelection looks up this id to place its bubble relative to the frame; without it the
  // measuring would throw.
  host.id = 'app';
  host.style.cssText = 'position: relative; height: 500px';
  layers.show(() => (
    <button type="button" style={{ marginTop: 100 }} onClick={openCompany}>
      <CopySelection text="木日空間設計">木日</CopySelection>
    </button>
  ));
  createRoot(host).render(<LayersView layers={layers} broken={() => null} />);
  const name = page.getByText('木日');
  const bubble = page.getByText('拷貝');

  await name.click();
  expect(openCompany).toHaveBeenCalledTimes(1);
  const time = driveClock();
  // The finger travels 35 pixels down, so even a full second doesn't count as a hold.
  await drawFinger(name.element(), [5, 5], [5, 40], () => time.advance(1000));
  await expect.element(bubble).not.toBeInTheDocument();

  await drawFinger(name.element(), [5, 5], () => time.advance(500));
  await time.advance(500); // until what has come up takes taps
  time.release();
  await bubble.click();
  await expect.element(bubble).not.toBeInTheDocument();
  expect(copied).toHaveBeenCalledWith('木日空間設計');
  expect(logEvent).toHaveBeenCalledWith('复制公司名', { copy_text: '木日空間設計' });
  // Still the one opening from the plain click: neither the hold nor the tap on the bubble added
  // another.
  expect(openCompany).toHaveBeenCalledTimes(1);
});
