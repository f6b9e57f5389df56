/*
 * Drives a ChatNotifier without a page or a network. Before each test a fake room is built and
 * handed over through the constructor's `open` parameter; the tests then call the notifier's
 * methods as the screen would, play the other side through `tell`, and compare the list of
 * messages and the toasts.
 */
import { configure } from 'mobx';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ChatNotifier } from './chat_notifier';
import { FileMessage, TextMessage } from './messages';
import { showToast } from './toast_util';
import type { OnMessage, TransferRoom } from './transfer_room';

// Vitest lifts this above the imports, so the notifier gets the mocked toast, too.
vi.mock('./toast_util');
vi.stubGlobal('document', new EventTarget());
// The notifier changes its observables outside of actions, which MobX could otherwise warn about.
configure({ enforceActions: 'never' });

let opened: { isHost: boolean; peers: object[]; isOpen: boolean };
let tell: OnMessage;
let screen: ChatNotifier;

beforeEach(async () => {
  // The declared type has just the fields that tests read or change; the methods are added
  // untyped, hence the cast below.
  opened = Object.assign(
    { isHost: true, peers: [], isOpen: true },
    {
      sendText: (content: string) => new TextMessage({ content }),
      async offerFile({ name, size }: File) {
        // Makes one file of a batch fail: `file('b.txt', '')` has size 0.
        if (!size) throw new Error('空文件');
        return new FileMessage({ fileName: name });
      },
      close: () => {
        opened.isOpen = false;
      },
    },
  );
  screen = new ChatNotifier(async (onMessage) => {
    // Kept so that a test can deliver a message as if another device had sent it.
    tell = onMessage;
    return opened as unknown as TransferRoom;
  });
  screen.initNotifier();
  // `initNotifier` doesn't wait for the room, and anything sent before it is there would be
  // refused.
  await vi.waitFor(() => expect(screen.room).toBe(opened));
});
afterEach(() => void vi.mocked(showToast).mockClear());

const shown = () =>
  screen.messageItems.map(({ message, sendByMe }) => {
    const text = 'content' in message ? message.content : message.fileName;
    return sendByMe ? `me: ${text}` : text;
  });
const file = (name: string, content = 'x') => new File([content], name);

// The text is listed at once, files only after their offer settles. All files share one queue,
// even from separate calls, so c.txt waits until b.txt has failed.
it('shows texts and files in their order, and goes on after a file that can’t be sent', async () => {
  screen.onEditTextChanged('hello');
  screen.sendTextMsg();
  tell(new TextMessage({ content: 'hi' }));
  screen.onDragEntered();
  screen.onDragDone([file('a.txt'), file('b.txt', '')]);
  screen.sendFiles([file('c.txt')]);
  await vi.waitFor(() => expect(shown()).toEqual(['me: hello', 'hi', 'me: a.txt', 'me: c.txt']));
  expect([screen.text, screen.dragging]).toEqual(['', false]);
  expect(showToast).toHaveBeenCalledExactlyOnceWith('b.txt：空文件');
});

// A visitor without peers counts as unconnected. The text and the file are each refused with a
// toast, which makes two.
it('keeps what is written while nobody would get it', () => {
  opened.isHost = false;
  screen.onEditTextChanged('hello');
  screen.sendTextMsg();
  screen.sendFiles([file('a.txt')]);
  expect([screen.text, screen.connectState, shown()]).toEqual(['hello', false, []]);
  expect(showToast).toHaveBeenCalledTimes(2);
});

// Each of these characters takes three bytes in UTF-8, so 350,000 of them make 1,050,000 bytes.
it('keeps a text that is too long for others', () => {
  screen.onEditTextChanged('家'.repeat(350_000));
  screen.sendTextMsg();
  expect([screen.text.length, shown()]).toEqual([350_000, []]);
  expect(showToast).toHaveBeenCalledExactlyOnceWith('文字太长，请作为文件发送');
});

// `dispose` runs before the promise of the room settles, so there is no room to close yet;
// `createChatRoom` has to do it when the room arrives.
it('leaves no room open behind a screen that was closed while it opened', async () => {
  const early = new ChatNotifier(async () => opened as unknown as TransferRoom);
  early.initNotifier();
  early.dispose();
  await vi.waitFor(() => expect(opened.isOpen).toBe(false));
});
