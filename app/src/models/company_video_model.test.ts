/*
 * Reads one full video entry into the model and writes it back, expecting the server's own key
 * names again, such as `label_arr` for `labels`.
 */
import { expect, it } from 'vitest';
import { AppJumpModel } from './app_jump_model';
import { CompanyVideoModel } from './company_video_model';

it('is handed on as the JSON it was read from', () => {
  const json = {
    id: 7,
    type: 'youtube',
    label_arr: ['北歐風', '三房'],
    title: '光之居',
    watch_count: 1200,
    collect_count: 30,
    favor_count: 45,
    link: 'https://example.com/7',
    open_app_params: new AppJumpModel({ page_type: 204, page_id: '7' }).toJson(),
    youtube_channel: 'home',
    youtube_channel_type: 'company',
    cover_img: { id: '9', url: '/pictures/9.svg', aspect_ratio: 1.5 },
  };
  const written = new CompanyVideoModel(json).toJson();
  expect(written).toEqual(json);
  // `toEqual` ignores the order of keys, so the order is compared separately.
  expect(Object.keys(written)).toEqual(Object.keys(json));
});
