/*
 * Follows a post from the JSON of a list through the model and back to JSON. The two forms name
 * the home and the photo fields differently, and the constructors bring them to one.
 */
import { expect, it } from 'vitest';
import { DynamicContentModel } from './dynamic_content_model';

it('reads news as lists send them, and as a designer sends them back', () => {
  const site = { id: 7, name: '四樓鄭宅', region: '4', region_cn: '桃園市', budget_cn: '192萬' };
  const photo = { id: 1, url: '/one.webp', aspect_ratio: 1.5 };
  const post = new DynamicContentModel({
    construction_case: site,
    case: { name: '別的' },
    images: [photo, { image_id: 2, image_url: '/two.webp', aspect_ratio: 3 }],
    publish_time: '2026-03-08 23:30:00',
    service: { id: 1, name: '沐嶼室內設計' },
  });
  expect(post.constructionCase).toMatchObject({ id: '7', region: 4, showLabs: '桃園市 | 192萬' });
  // The second photo already has an `image_url`, so its ratio of 3 is replaced by 1; the first
  // keeps its 1.5.
  expect(post.imgList.map(({ imageId, aspectRatio }) => [imageId, aspectRatio])).toEqual([
    ['1', 1.5],
    ['2', 1],
  ]);
  expect(post).toMatchObject({ showTime: '2026-03-08', company: { name: '沐嶼室內設計' } });

  const written = post.toJson();
  expect(written).toMatchObject({
    case: { name: '四樓鄭宅' },
    images: [{ image_id: '1', image_url: '/one.webp' }, {}],
  });
  expect(written).not.toHaveProperty('service');
  expect(new DynamicContentModel(written).images).toEqual(['/one.webp', '/two.webp']);
});

it('takes a home that is named but missing for none', () => {
  const post = new DynamicContentModel({
    construction_case: null,
    case: { name: '四樓鄭宅' },
    publish_time: '?',
  });
  // The key `construction_case` is present, so its null replaces the named `case`.
  expect([post.constructionCase.name, post.showTime]).toEqual(['', '']);
});
