/*
 * Refuses a work in a real browser while the list around it changes, and checks that this work and
 * no other goes. The cards draw from an observable list, so both the removal and the insertion
 * redraw them.
 */
import '../../ui/app.css';
import { configure, observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { createRoot } from 'react-dom/client';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ItemWorkModel } from '../../models/item_work_model';
import { jsonClient } from '../../network';
import { ItemWork } from './item_work';

configure({ enforceActions: 'never' });

it('lets go of the very work that was refused, whatever the list does meanwhile', async () => {
  // Answers at once without a network and records what was sent.
  const post = vi.spyOn(jsonClient, 'post').mockResolvedValue({});
  const work = (id: number) => new ItemWorkModel({ id, type: 'work', name: `家 ${id}` });
  // Shallow, so the list holds the very models that the cards get, and `remove` finds the refused
  // one by identity.
  const works = observable.array([work(1), work(2), work(3)], { deep: false });
  const open = vi.fn();
  const Feed = observer(() =>
    works.map((model) => (
      <ItemWork
        key={model.id}
        model={model}
        sourcePage="home"
        onTap={open}
        onNotInterest={(refused) => works.remove(refused)}
      />
    )),
  );
  const host = document.body.appendChild(document.createElement('div'));
  host.id = 'app';
  createRoot(host).render(<Feed />);

  const refuse = page.getByRole('button', { name: '不感興趣' });
  await refuse.nth(0).click();
  // Opens the second card's layer, which closes the first one's.
  await refuse.nth(2).click();
  const reason = page.getByRole('button', { name: '風格看夠了' });
  // Waits until the first card's layer is gone; before that the reason could be found twice and
  // the click would be ambiguous.
  await expect.poll(() => reason.elements().length).toBe(1);
  await reason.click();
  // Moves every work down one place, so a removal by the old position would take work 1 instead of
  // work 2.
  works.unshift(work(4));

  await expect.poll(() => works.map(({ id }) => id)).toEqual([4, 1, 3]);
  // Exactly one request, and it names work 2: opening the first card's layer sent nothing.
  expect(post.mock.calls).toMatchObject([
    ['v1/user_feedbacks', { params: { type: 'del', id: 2, source_type: 'work', choice: '風格看夠了' } }],
  ]);
  // Taps on the refusal must not count as taps on the card beneath.
  expect(open).not.toHaveBeenCalled();
});
