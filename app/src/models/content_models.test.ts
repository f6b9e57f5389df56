/*
 * Builds models from small pieces of server JSON and compares the values that screens show:
 * styles, ratios, labels, picture addresses and distances. Two things are shared by the whole
 * module, the source of random numbers and the user's position. Both are put back after each test,
 * so that no case depends on the one before.
 */
import { random } from '@atrio/basics';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { CompanyListItemModel } from './company_list_item_model';
import { CompanyModel } from './company_model';
import { ItemBannerModel } from './item_banner_model';
import { ItemCompanyModel } from './item_company_model';
import { ItemWorkModel } from './item_work_model';
import { calculateDistance, userPosition } from './user_position';
import { VideoModel } from './video_model';
import { WorkModel } from './work_model';

beforeEach(() => {
  // Fixes the draw near the top of its range, where the last candidate is expected: with all three
  // labels present that is 'designer', which `extraLabels` pushes last.
  random.source = () => 0.99;
});
afterEach(() => {
  random.source = Math.random;
  // Changes the shared object in place. Without this, the second distance case would start with a
  // known position and fail its first expectation.
  Object.assign(userPosition, { latitude: 0, longitude: 0 });
});

describe('a feed item', () => {
  it('has the style of a work or the styles of a company', () => {
    const work = new ItemWorkModel({ style_cn: '北歐風' });
    const company = new ItemWorkModel({ style_cn: ['北歐風', '日式'] });
    expect([work.styleCn, work.styles]).toEqual(['北歐風', []]);
    expect([company.styleCn, company.styles]).toEqual(['', ['北歐風', '日式']]);
  });

  it.each([
    [undefined, 1 / 1.12],
    [1, 1],
    [2, 1 / 1.31],
    [0.5, 1 / 1.56],
  ])('shows a picture of ratio %s in a friendly one', (aspect_ratio, shown) => {
    expect(new ItemWorkModel({ cover_img: { aspect_ratio } }).coverImg.aspectRatio).toBe(shown);
  });
});

// A progress count of 0 gives no label, because `extraLabels` asks for more than 0; 'comment' is
// then the only one to draw from.
it.each([
  ['nothing', {}, undefined],
  ['only designers', { designers_count: '3位設計師' }, 'designer'],
  ['no progress', { article_comment: '細心', construction_progress_count: 0 }, 'comment'],
  ['all', { article_comment: '細心', construction_progress_count: 3, designers_count: '3位' }, 'designer'],
])('draws the extra label of a company with %s from those it has', (_, content_labels, label) => {
  expect(new ItemCompanyModel({ content_labels }).extraLabel).toBe(label);
});

it('finds pictures where each kind of banner, video and company has them', () => {
  const places = { cover_img: '/cover', image: { url: '/image' } };
  expect(new ItemBannerModel({ ...places, type: 'ad_banner' }).coverImg).toBe('/image');
  expect(new ItemBannerModel({ ...places, type: 'ad' }).coverImg).toBe('/cover');
  expect(new VideoModel({ cover_img: { url: '/cover' } }).image.url).toBe('/cover');
  // An empty `logo` counts as missing, so `logo_url` is read instead.
  expect(new CompanyModel({ logo: '', logo_url: '/logo' }).logo).toBe('/logo');

  const wrapped = { content: { title: '光', cover_img: { url: '/inner' } }, image: { url: '/outer' } };
  // The picture outside `content` wins over the cover inside it.
  expect(VideoModel.fromContent(wrapped)).toMatchObject({ title: '光', image: { url: '/outer' } });
});

it('puts the facts of a work in one line, without gaps', () => {
  const work = new WorkModel({ style_cn: '北歐風', region_cn: '台北市', budget_cn: '120萬' });
  expect([work.labelStr, work.labelWrapper]).toEqual(['#北歐風、台北市', '「北歐風 120萬」']);
  expect([new WorkModel().labelStr, new WorkModel().labelWrapper]).toEqual(['', '']);
});

describe('the distance of a company', () => {
  const near = { full_address: '台北市', latlng: '25.04,121.5' };
  const far = { latlng: '24.15,120.67' };
  // Listed first among several addresses, it must count neither as 0 nor as NaN, since either
  // would make `distanceText` empty.
  const unknown = { latlng: '' };
  it.each([
    ['its only address', { main_address: far }, '130km'],
    ['the nearest that the platform names', { main_address: far, near_address: near }, '1km'],
    ['the nearest of several', { address: [unknown, far, near], addresses: [far] }, '1km'],
    ['nowhere', { main_address: unknown }, ''],
  ])('is that to %s', (_, json, distance) => {
    // `near` is about 0.1 km from the position set below, which rounds to 0 and is raised to
    // "1km". In the third case `address` is read and `addresses` ignored, otherwise the answer
    // would be "130km".
    const company = new CompanyListItemModel(json);
    expect(company.distanceText).toBe('');
    Object.assign(userPosition, { latitude: 25.041, longitude: 121.5 });
    // The getter measures anew on each read, so the same company follows the changed position.
    expect(company.distanceText).toBe(distance);
  });
});

it('measures along the surface of the earth', () => {
  expect(calculateDistance(121.5, 25, 121.5, 25)).toBe(0);
  // Longitude comes before latitude in each pair; one degree of latitude is about 111.19 km.
  expect(calculateDistance(121.5, 24, 121.5, 25)).toBeCloseTo(111.19, 2);
});
