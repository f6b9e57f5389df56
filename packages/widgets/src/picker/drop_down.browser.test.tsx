/*
 * Drives the drop-down header and its panels inside real layers, as a user would: by button names,
 * a tap beside the menu and the way back. Every test starts from a fresh controller and fresh
 * choices, with the menu page lying on a second page. The three panels differ on purpose: a list
 * with a confirm button, plain text, and a grid whose one choice leaves nothing to confirm.
 */
import { LayersView, layers } from '@atrio/toolkit';
import { configure } from 'mobx';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { chosenStatus, DropDownChoices } from './drop_down_choices';
import { DropDownController } from './drop_down_controller';
import { DropDownHeader } from './drop_down_header';
import { DropDownGrid, DropDownList } from './drop_down_panels';
import { DropDownView } from './drop_down_view';

configure({ enforceActions: 'never' });

let root: Root;

beforeEach(() => {
  // Titles and panels go together by their order: 屋況 opens the list, 格局 the text and 空間 the grid.
  const controller = new DropDownController(['屋況', '格局', '空間']);
  const kinds = new DropDownChoices({ max: 9 });
  kinds.setItems([{ text: '新成屋' }, { text: '中古屋' }]);
  const spaces = new DropDownChoices({ max: 9 });
  spaces.setItems([{ text: '全部', standsAlone: 'menu' }]);
  // Lies beneath the menu page, so that going back has a layer to return to.
  layers.show(() => <p>page below</p>);
  layers.show(() => (
    <>
      <DropDownHeader controller={controller} />
      <DropDownView
        controller={controller}
        top="40px"
        panels={[
          <DropDownList
            key="kinds"
            choices={kinds}
            onConfirm={(items) => controller.hide(chosenStatus(items))}
          />,
          <p key="rooms">three rooms</p>,
          <DropDownGrid key="spaces" choices={spaces} onConfirm={() => {}} />,
        ]}
      />
    </>
  ));
  document.body.style.setProperty('--u', '0.5px');
  const host = document.body.appendChild(document.createElement('div'));
  host.style.cssText = 'position: absolute; inset: 0';
  root = createRoot(host);
  root.render(<LayersView layers={layers} broken={() => 'broken'} />);
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
  // `layers` is shared by all tests here; what one has shown must go before the next shows its own
  // two.
  layers.mounted = [];
});

const button = (name: string) => page.getByRole('button', { name });

it('opens one menu at a time, and keeps what was confirmed', async () => {
  await button('屋況').click();
  await button('中古屋').click();
  await button('確認').click();
  // Confirming hides the menu with a status made from the chosen items, so the header's button now
  // goes by the name 中古屋.
  await expect.element(button('中古屋')).toHaveAttribute('aria-expanded', 'false');
  await button('中古屋').click();
  await button('新成屋').click();
  await button('格局').click();
  await expect.element(page.getByText('three rooms')).toBeVisible();
  // The text panel has no confirm button, so its absence shows that the list has gone and the two
  // aren't open together.
  await expect.element(button('確認')).not.toBeInTheDocument();
});

it('has nothing to confirm where there is nothing but 全部', async () => {
  await button('空間').click();
  await expect.element(button('全部')).toBeVisible();
  await expect.element(button('確認')).not.toBeInTheDocument();
});

it('has the focus while it is open, and gives it back', async () => {
  await button('屋況').click();
  // While open, the focus is on something labelled 屋況; after going back it is on the button with
  // that text, which the tag name confirms.
  await expect.poll(() => document.activeElement?.ariaLabel).toBe('屋況');
  await layers.back();
  await expect.poll(() => document.activeElement?.textContent).toBe('屋況');
  expect(document.activeElement?.localName).toBe('button');
});

it('is closed by a tap beside it and by the back key, which drop what was not confirmed', async () => {
  await button('屋況').click();
  await button('中古屋').click();
  // Clicks whatever lies 5 pixels above the window's lower edge, below the short menu.
  (document.elementFromPoint(100, innerHeight - 5) as HTMLElement).click();
  await expect.element(button('確認')).not.toBeInTheDocument();

  await button('屋況').click();
  // Chosen before but never confirmed, so it is no longer pressed when the menu opens again.
  await expect.element(button('中古屋')).toHaveAttribute('aria-pressed', 'false');
  await layers.back();
  await expect.element(button('確認')).not.toBeInTheDocument();
  // The first step back closed just the menu and left both pages; the next one takes the upper
  // page away.
  expect(layers.open).toHaveLength(2);
  await layers.back();
  expect(layers.open).toHaveLength(1);
});
