/*
 * Drives drafts through an observable object that plays a form's fields, and checks both these and
 * the raw stored setting. Opening a form twice under one name plays a restart, as the two share
 * nothing but that setting. `forget_person` is imported for its effect alone: it registers what a
 * sign-out removes.
 */
import { SpManager } from '@atrio/cache';
import { configure, observable } from 'mobx';
import { beforeEach, expect, it } from 'vitest';
import { signIn, signOut, UserInfo, VersionCacheManager } from '../user';
import './forget_person';
import { FormDraft, fieldsOf } from './form_draft';

configure({ enforceActions: 'never' });

beforeEach(async () => {
  await SpManager.init();
  await signOut();
  SpManager.remove('ChatDrafts');
});

const stored = () => SpManager.getString('ChatDrafts');

function open(name = 'form', isChange = false) {
  const answers = observable({ name: '', size: '', text: '' });
  return { answers, draft: new FormDraft(name, { isChange, ...fieldsOf(answers, 'name', 'size', 'text') }) };
}

function enter(user_id: string) {
  VersionCacheManager.setAccessToken('t');
  signIn(new UserInfo({ user_id }));
}

it('keeps apart what is typed and what is known, which fills the gaps', () => {
  const first = open();
  first.answers.size = '40';
  first.draft.fill({ name: '王小姐', size: '30', text: '要安靜' });
  // Emptying counts as typing: '' is kept as an answer, so the later fill with '要安靜' doesn't bring
  // the text back.
  first.answers.text = '';
  first.draft.dispose();

  const { answers, draft } = open();
  draft.fill({ name: '林先生', size: '30', text: '要安靜' });
  expect(answers).toEqual({ name: '林先生', size: '40', text: '' });
  expect(open('other').draft.isBegun).toBe(false);

  draft.end();
  expect(stored()).toBe('');
  answers.size = '41';
  draft.clear();
  expect([answers.name, stored()]).toEqual(['', '']);
});

it('gives a change up with its form; of one that the app was closed beneath, only what is still saved as then', () => {
  const saved = { name: '王小姐', size: '30', text: '要安靜' };
  const change = () => {
    const form = open('home', true);
    form.draft.fill(saved);
    return form;
  };
  // Not disposed, as when the app is closed beneath it: disposing would drop the stored change.
  const first = change();
  Object.assign(first.answers, { size: '45', text: '要很安靜' });
  const { answers, draft } = change();
  expect(answers).toEqual({ name: '王小姐', size: '45', text: '要很安靜' });
  answers.text = '要明亮';
  // Size was saved as '30' when '45' was typed, so '60' replaces it. Text has been typed again in
  // this run, which frees it from that comparison.
  draft.fill({ size: '60', text: '要通風' }); // the newest, from another device
  expect(answers).toEqual({ name: '王小姐', size: '60', text: '要明亮' });

  draft.dispose();
  const emptied = change();
  expect(emptied.answers).toEqual(saved);
  // Clearing a change counts as typing '' in each field, so the empty name and text outlast the
  // reopening.
  emptied.draft.clear();
  emptied.answers.size = '50';
  expect(change().answers).toEqual({ name: '', size: '50', text: '' });
});

it('leaves out what another version kept in another form; chats had mere texts', () => {
  SpManager.setString('ChatDrafts', JSON.stringify({ form: { size: 40, name: '王小姐' }, chat: '請問' }));
  expect(open().answers).toEqual({ name: '王小姐', size: '', text: '' });
  expect(open('chat').answers.text).toBe('請問');
});

it('belongs to who has typed it, also on a page that stays open', async () => {
  const { answers, draft } = open();
  answers.name = '王小姐';
  enter('1');
  expect(answers.name).toBe('王小姐');
  expect(stored()).toContain('王小姐');

  await signOut();
  // It lands in the state set aside for member 1: the visitor's form stays blank, and '30' appears
  // when 1 returns.
  draft.fill({ size: '30' }); // it was still on its way
  expect([{ ...answers }, stored()]).toEqual([{ name: '', size: '', text: '' }, '']);
  answers.text = '訪客';
  enter('1');
  expect(answers).toEqual({ name: '王小姐', size: '30', text: '訪客' });

  await signOut();
  // Member 2's sign-in discards what was set aside for 1, so even 1 finds nothing afterwards.
  enter('2');
  expect([answers.name, stored()]).toEqual(['', '']);
  await signOut();
  enter('1');
  expect(answers.name).toBe('');
});
