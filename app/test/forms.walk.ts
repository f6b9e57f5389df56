/*
 * Types into the forms of a visitor, a member and a designer, leaves them, and checks what is
 * still there after a restart. The lists hold the way to each field and its text; one test body
 * runs for all three users. It fills all forms of a user before it checks the first, so drafts
 * that got into each other's way would show.
 */
import { expect, it } from 'vitest';
import { reachField, type TypedField } from './typed_fields';
import { beginWalks, button, linkOpener } from './walk';

const app = await beginWalks();

/**
 * `link` and `way` lead to the field, and `text` is what gets typed. With `close`, a button of
 * that name leaves the form instead of the back key.
 */
type Form = TypedField & {
  text: string;
  close?: string;
  /** Of something that is saved: who goes back gives it up. */
  isChange?: boolean;
};

const chat = { link: '?page_type=301&page_id=2', field: '補充訊息', close: '關閉' };

const visitor: Form[] = [
  { way: ['意見反饋'], field: '意見', text: '想看更多老屋' },
  { way: ['編輯'], field: '房屋面積', text: '41' },
  { link: '?page_type=301&page_id=1', way: ['請設計師聯絡我'], field: '正式稱呼', text: '吳小姐' },
  { ...chat, way: ['在線諮詢'], text: '想要一張大餐桌' },
  { link: '?page_type=405&page_id=4', way: ['算報價'], field: '房屋坪數', text: '32' },
];
/**
 * Two forms have a field named 房屋面積, one for a home that exists and one for a new home. Their
 * texts differ, 42 and 43, so a mixed-up draft would be noticed.
 */
const member: Form[] = [
  { way: ['編輯', '編輯'], field: '房屋面積', text: '42', isChange: true },
  { way: ['編輯', '新增房屋'], field: '房屋面積', text: '43' },
  { way: ['編輯個資', /個性簽名/], field: '個性簽名', text: '慢慢住', isChange: true },
  {
    link: '?page_type=405&page_id=4',
    way: [/評論內容/],
    field: '評論內容請勿留下個人資料',
    text: '這盞燈哪裡買？',
  },
  { ...chat, way: ['在線諮詢', '修改訊息'], text: '要安靜', isChange: true },
];
const designer: Form[] = [
  { way: ['發佈動態', /施工案場/, '新增案場'], field: '案場名稱', text: '安和路張宅' },
];

it.each([
  ['a visitor', undefined, visitor],
  ['a member', 'homeOwner', member],
  ['a designer', 'designer', designer],
] as const)(
  'what %s has typed is there after going back, elsewhere, and through a restart',
  async (_, user, forms) => {
    const page = await app.open({ user });
    // Set before the first form is opened. Like the drafts it has to outlast the restarts, which
    // `localStorage` does.
    await page.evaluate(() => localStorage.setItem('CapacitorStorage.ShowImGuide', 'false'));
    const follow = await linkOpener(page);
    for (const form of forms) {
      if (form.link) await follow(app.url + form.link);
      const field = await reachField(page, form);
      await field.fill(form.text);
      if (form.close) await button(page, form.close).last().tap();
      else await page.goBack();
      await field.waitFor({ state: 'detached' });
    }
    for (const form of forms) {
      const restart = async () => {
        // A full load, so nothing held in memory can supply the text.
        await page.goto(app.url + (form.link ?? ''));
        return reachField(page, form);
      };
      let field = await restart();
      // Going back gave the change up, so the old value must stand there. It is then typed again
      // and the app restarted without going back, and this time the text must survive.
      if (form.isChange) {
        expect(await field.inputValue()).not.toBe(form.text);
        await field.fill(form.text);
        field = await restart();
      }
      await expect.poll(() => field.inputValue()).toBe(form.text);
    }
  },
);
