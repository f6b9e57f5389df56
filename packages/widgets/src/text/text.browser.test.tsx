/*
 * Checks the text widgets and the tag list in a real browser, as line heights, carets and
 * composition depend on layout and native input. Tests draw through `show` into a root made anew
 * for each of them, in a box whose lines are 20px high, so a height divided by 20 is a number of
 * lines. Drawing again within a test updates the same tree and keeps its state. React and the
 * browser settle a little later, so checks after an action often poll.
 */
import { digitsOnly, wholeNumber } from '@atrio/basics';
import { type ReactNode, useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cdp, page, userEvent } from 'vitest/browser';
import { Tags } from '../tags';
import { ExpandableTextOneLine, ExpandableTextWithIcon } from './expandable_text';
import { FittingText } from './fitting_text';
import { WrapperTextField } from './wrapper_text_field';

let root: Root;
const units = { '--u': '0.5px', '--r': '0.5px', width: 343, font: '15px/20px sans-serif' };
const show = (content: ReactNode) => root.render(<div style={units}>{content}</div>);

beforeEach(() => {
  root = createRoot(document.body.appendChild(document.createElement('div')));
});
afterEach(() => {
  root.unmount();
  // One test replaces `CSS.supports`; left in place, the mock would decide how fields grow in the
  // tests after it.
  vi.restoreAllMocks();
});

/**
 * 180 letters of 15px, at most 22 to a line of 343px, make about nine lines: well over the cuts to
 * two and three.
 */
const long = '溫潤木質與大面採光'.repeat(20);
const height = () => document.querySelector('p')!.clientHeight;

test('a long text opens and closes; one that fits has nothing to open', async () => {
  const told: boolean[] = [];
  const text = (content: string) => (
    <ExpandableTextWithIcon
      text={content}
      maxLines={3}
      upIcon="上"
      downIcon="下"
      onExpand={(isExpanded) => told.push(isExpanded)}
    />
  );
  show(text(long));
  await page.getByText('下').click();
  await expect.poll(height).toBeGreaterThan(60);
  await page.getByText('上').click();
  await expect.poll(height).toBe(60);
  expect(told).toEqual([true, false]);
  // The closed component is still mounted, so this checks that a changed text is measured anew,
  // not only the first one.
  show(text('溫潤木質'));
  await expect.element(page.getByRole('button')).not.toBeInTheDocument();
});

test('"more" in the corner opens a text for good', async () => {
  show(<ExpandableTextOneLine text={long} maxLines={2} isExpand={false} more="更多" />);
  await page.getByText('更多').click();
  await expect.poll(height).toBeGreaterThan(40);
  await expect.element(page.getByRole('button')).not.toBeInTheDocument();
});

test('as many tags are shown as fit into the lines that are drawn', async () => {
  const tags = [
    '北歐風',
    '小坪數收納',
    '老屋翻新',
    '輕工業',
    'LOFT',
    '無印風客廳',
    '開放式廚房',
    '中島',
    '侘寂',
  ];
  show(<Tags tags={tags} maxLines={2} onTap={() => {}} />);
  const lines = () =>
    new Set(
      page
        .getByRole('button')
        .elements()
        .map((tag) => tag.getBoundingClientRect().top),
    );
  await expect.poll(() => lines().size).toBe(2);
  const count = page.getByRole('button').elements().length;
  // One tag more, without a limit, has to start a third line; had the count stopped too early, it
  // would still fit into the second.
  show(<Tags tags={tags.slice(0, count + 1)} onTap={() => {}} />);
  await expect.poll(() => lines().size).toBe(3);
});

test('Enter sends what was typed, and only digits where only digits may be', async () => {
  const sent: string[] = [];
  function Field() {
    const [value, setValue] = useState('');
    return (
      <WrapperTextField
        value={value}
        onChanged={setValue}
        onSubmitted={() => sent.push(value)}
        inputFormatter={(text) => text.replace(/\D/g, '')}
      />
    );
  }
  show(<Field />);
  await userEvent.type(page.getByRole('textbox'), '3a0坪{enter}');
  expect(sent).toEqual(['30']);
  expect(page.getByRole('textbox').element()).toHaveProperty('value', '30');
  // An Enter that belongs to the composition of a character carries either of these marks and must
  // not submit, so the count stays at one.
  for (const composing of [{ isComposing: true }, { keyCode: 229 }]) {
    const enter = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, ...composing });
    page.getByRole('textbox').element().dispatchEvent(enter);
  }
  expect(sent).toHaveLength(1);
});

// Rows hold the text before, the selection, what is inserted, the text after and the caret. The
// caret keeps its distance from the end: a '9' inserted at 4 makes 11 characters with 6 behind the
// caret, and 10 - 6 puts it back at 4. In the first row 12 characters become 10 digits, which fit
// because the limit counts after the formatter.
test.each([
  ['is pasted with its spaces', '', [0, 0], '0912 345 678', '0912345678', 10],
  ['finds no room', '0912345678', [4, 4], '9', '0912345678', 4],
  ['may not stand there', '0912', [2, 2], '-', '0912', 2],
  ['takes the place of the old text', '0912345678', [0, 10], '0987654321 # 12', '0987654321', 10],
])(
  'what %s leaves the rest as it is, and the caret where one types',
  async (_, before, selection, text, after, caret) => {
    function Field() {
      const [value, setValue] = useState(before);
      return (
        <WrapperTextField
          autoFocus
          value={value}
          onChanged={setValue}
          inputFormatter={digitsOnly}
          maxLength={10}
        />
      );
    }
    show(<Field />);
    await expect.element(page.getByRole('textbox')).toHaveFocus();
    const field = page.getByRole('textbox').element() as HTMLInputElement;
    field.setSelectionRange(selection[0], selection[1]);
    // Goes through the browser's own editing, so the selection is replaced and an input event
    // reaches React; setting `value` would fire none.
    document.execCommand('insertText', false, text);
    await expect.element(field).toHaveValue(after);
    expect(field.selectionStart).toBe(caret);
  },
);

test('no digits join over a point, dash or blank: it is refused in sight, with what is typed behind it', async () => {
  function Field() {
    const [value, setValue] = useState('');
    return <WrapperTextField value={value} onChanged={setValue} inputFormatter={wholeNumber} maxLength={4} />;
  }
  show(<Field />);
  const field = page.getByRole('textbox');
  await userEvent.type(field, '28.5');
  await expect.element(field).toHaveValue('28.');
  await userEvent.keyboard('{Backspace}5');
  await expect.element(field).toHaveValue('285');
  await userEvent.keyboard('{Backspace}');
  // An input method shows its text before it commits it: '28.5' may stand in the field until the
  // commit cuts it back to '28.'.
  for (const text of ['.', '.5']) {
    await cdp().send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  }
  await cdp().send('Input.insertText', { text: '.5' });
  await userEvent.keyboard('6');
  await expect.element(field).toHaveValue('28.');
  await userEvent.tab();
  await expect.element(field).toHaveValue('28');
  await userEvent.fill(field, '約28.5坪');
  await expect.element(field).toHaveValue('28');
  await userEvent.type(field, '-30');
  await expect.element(field).toHaveValue('28-');
  // Up to two digits stay in sight behind a comma, because a third can make a thousand: '1,200'
  // becomes 1200, while '28,5' falls back to 28 when Tab leaves the field.
  for (const [typed, amount] of [
    ['28 30', '28'],
    ['28,5', '28'],
    ['1,200', '1200'],
  ]) {
    await userEvent.clear(field);
    await userEvent.type(field, typed);
    await userEvent.tab();
    await expect.element(field).toHaveValue(amount);
  }
});

test('an emoji is never cut in half', async () => {
  function Field() {
    const [value, setValue] = useState('新家');
    return <WrapperTextField autoFocus value={value} onChanged={setValue} maxLength={3} />;
  }
  show(<Field />);
  const field = page.getByRole('textbox');
  await expect.element(field).toHaveFocus();
  // The emoji takes two UTF-16 units, which makes a length of 4; a plain cut at 3 would leave half
  // of it, so it is dropped whole.
  await userEvent.fill(field, '新家🏠');
  await expect.element(field).toHaveValue('新家');
});

test('a character is composed in peace, and heard as the formatter makes it', async () => {
  const heard: string[] = [];
  function Field() {
    const [value, setValue] = useState('');
    return (
      <WrapperTextField
        value={value}
        inputFormatter={(text) => text.replace(/[ㄅ-ㄩˇ]/g, '')}
        onChanged={(text) => {
          heard.push(text);
          setValue(text);
        }}
      />
    );
  }
  show(<Field />);
  const field = page.getByRole('textbox');
  await userEvent.type(field, '我');
  const compose = (text: string) =>
    cdp().send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  for (const text of ['ㄐ', 'ㄐㄧ', 'ㄐㄧㄚ']) {
    await compose(text);
    await expect.element(field).toHaveValue(`我${text}`);
  }
  await cdp().send('Input.insertText', { text: '家' });
  await expect.element(field).toHaveValue('我家');
  // Compared as sets, because '我' is heard again during the composition: the formatter strips the
  // phonetic letters that the field shows meanwhile.
  expect(new Set(heard)).toEqual(new Set(['我', '我家']));
});

test.each([
  ['does it', 'content'],
  ["doesn't", 'fixed'],
])('a field grows up to its last line where the browser %s, and has the focus', async (_, sizing) => {
  vi.spyOn(CSS, 'supports').mockReturnValue(sizing === 'content');
  function Field() {
    const [value, setValue] = useState('');
    return <WrapperTextField autoFocus minLines={1} maxLines={3} value={value} onChanged={setValue} />;
  }
  show(<Field />);
  await expect.element(page.getByRole('textbox')).toHaveFocus();
  const area = document.querySelector('textarea')!;
  // Makes the browser behave as the mock claims. Without padding and border, `clientHeight` is the
  // number of lines times 20.
  area.style.cssText += `font: inherit; padding: 0; border: 0; field-sizing: ${sizing}`;
  const lines = () => area.clientHeight / 20;
  await userEvent.keyboard('一{Enter}二');
  await expect.poll(lines).toBe(2);
  await userEvent.keyboard('{Enter}三{Enter}四');
  await expect.poll(lines).toBe(3);
});

test('the keyboard does not hide the field that it was opened for', async () => {
  show(
    <div style={{ position: 'fixed', inset: 0, overflow: 'auto' }}>
      <div style={{ padding: '700px 0' }}>
        <WrapperTextField autoFocus value="" onChanged={() => {}} />
      </div>
    </div>,
  );
  const field = page.getByRole('textbox');
  await expect.element(field).toHaveFocus();
  // The lower viewport plays the part of the keyboard: the field lies 700px down its scrolling
  // box, so it is out of sight at 450px until something scrolls it up.
  await page.viewport(375, 450);
  await expect.poll(() => field.element().getBoundingClientRect().bottom).toBeLessThan(450);
  await page.viewport(375, 812);
});

// The text has ten letters. 400px would allow 40px for each, so the wanted 26px stay; 220px allow
// 22px, of which a little is held back; 100px would allow 10px, but the size stops at 26 / 1.3 =
// 20.
test.each([
  ['as large as people want it', 400, 26],
  ['as large as there is room', 220, 21.78],
  ['no smaller than usual', 100, 20],
])('a line in a fixed place is %s', async (_, width, size) => {
  const style = { '--text': 1.3, width, fontSize: 26 } as object;
  show(
    <div style={style}>
      <FittingText text="風格、局部、顏色、作" />
    </div>,
  );
  await expect.element(page.getByText('風格')).toBeVisible();
  const line = page.getByText('風格').element();
  expect(Number.parseFloat(getComputedStyle(line).fontSize)).toBeCloseTo(size, 1);
});
