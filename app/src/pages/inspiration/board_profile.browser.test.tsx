/*
 * Renders the dialog in a real browser with the app's styles, because the check is about measured
 * positions: the chosen card must lie inside the visible part of the list.
 */
import '../../ui/app.css';
import { createRoot } from 'react-dom/client';
import { expect, test } from 'vitest';
import { DecorationItem } from '../../models/decoration_data';
import { InspirationLinkDecorationDialog } from './board_profile';

test('the home that the board is for is in view, however many there are', async () => {
  const host = document.body.appendChild(document.createElement('div'));
  host.id = 'app';
  // The ids run from 0 to 11, so `profiles[10]` is the eleventh card, far enough down to need
  // scrolling.
  const profiles = Array.from({ length: 12 }, (_, id) => new DecorationItem({ id, region_cn: `${id}號` }));
  const nothing = () => undefined;
  createRoot(host).render(
    <InspirationLinkDecorationDialog
      picked={profiles[10]}
      profiles={profiles}
      onEdit={nothing}
      onLink={nothing}
    />,
  );
  // React renders after `render` has returned, so the test polls until the pressed card is there
  // before it measures.
  await expect.poll(() => document.querySelector('[aria-pressed=true]')?.textContent).toContain('10號');
  const card = document.querySelector('[aria-pressed=true]')!.getBoundingClientRect();
  const list = document.querySelector('[class*=list]')!.getBoundingClientRect();
  expect([card.top >= list.top, card.bottom <= list.bottom]).toEqual([true, true]);
});
