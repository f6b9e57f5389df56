/*
 * Renders `TextFieldDialog` with its text held in state, types with real keys, and checks what
 * `onSend` gets and when the button can be pressed.
 */
import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { TextFieldDialog } from './text_field_dialog';

test('sends the text as typed, once there is one', async () => {
  const send = vi.fn();
  function Dialog() {
    const [text, setText] = useState('');
    return <TextFieldDialog hintText="評論" text={text} onChanged={setText} onSend={send} />;
  }
  createRoot(document.body.appendChild(document.createElement('div'))).render(<Dialog />);
  const button = page.getByRole('button', { name: '發送' });
  await expect.element(button).toBeDisabled();
  await expect.element(page.getByRole('textbox')).toHaveFocus();
  // The space in front must survive, and Enter must add a line break instead of sending.
  await userEvent.keyboard(' 好美的家{Enter}第二行');
  await button.click();
  expect(send).toHaveBeenCalledExactlyOnceWith(' 好美的家\n第二行');
  await userEvent.clear(page.getByRole('textbox'));
  await expect.element(button).toBeDisabled();
});
