/*
 * Checks how text is cut at a keyword and how an advertising slot treats its banners. The slot
 * tests replace jsonClient.request with a fixed reply, so nothing goes over the network.
 */
import { SpManager } from '@atrio/cache';
import { afterEach, expect, it, vi } from 'vitest';
import { CacheExt } from '../../cache/popup_memory';
import { jsonClient } from '../../network';
import { AdBannerSlot, type BannerFrom } from './ad_banner_slot';
import { splitAtKeyword } from './highlight_text';

// Matches must sit at odd places, hence the empty first part when the text begins with the
// keyword. "+ (" would be an invalid pattern if it weren't escaped.
it.each([
  ['Loft 小宅', 'loft', ['', 'Loft', ' 小宅']],
  ['貓與貓的家', '貓', ['', '貓', '與', '貓', '的家']],
  ['C++ (新)', '+ (', ['C+', '+ (', '新)']],
  ['沒有關鍵字', '', ['沒有關鍵字']],
])('marks in "%s" the word "%s"', (text, keyword, parts) => {
  expect(splitAtKeyword(text, keyword)).toEqual(parts);
});

const form = { page_type: 800, jump_url: 'https://example.com/decorationfrom?type=a' };
/**
 * The null entry must be dropped: the first slot test expects one banner out of these two.
 */
const reply = { data: [null, { id: 7, open_app_params: form }] };

/**
 * Each call makes a new slot, as a new page would, so only the remembered closing carries over.
 */
async function load(from: BannerFrom, source?: ConstructorParameters<typeof AdBannerSlot>[1]) {
  vi.spyOn(jsonClient, 'request').mockResolvedValue(reply);
  const slot = new AdBannerSlot(from, source, new AbortController().signal);
  await slot.load();
  return slot;
}
afterEach(() => vi.restoreAllMocks());

it('tells the quotation form where the user came from', async () => {
  const { banners } = await load('works_detail_center', { type: 'work', id: '123' });
  expect(banners).toHaveLength(1);
  expect(banners[0].appJumpModel.jump_url).toBe(`${form.jump_url}&source_type=work&work_id=123`);
  expect((await load('works_list_room')).banners[0].appJumpModel.jump_url).toBe(form.jump_url);
});

it('hides a closed advertisement for the day where the place asks for that', async () => {
  await SpManager.init();
  (await load('search_before')).close();
  // Both places get banner 7 and so share the name "banner7"; false here proves that closing
  // search_before stored nothing.
  expect((await load('company_list_bottom')).isClosed).toBe(false);
  (await load('company_list_bottom')).close();
  expect((await load('company_list_bottom')).isClosed).toBe(true);
  // A popup of the same number is another thing.
  expect(CacheExt.hasPopupDay('7')).toBe(false);
});
