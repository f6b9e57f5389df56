import { expect, test } from 'vitest';
import { youtubeId } from './youtube_id';

test.each([
  ['M7lc1UVf-VE', 'M7lc1UVf-VE'],
  ['https://www.youtube.com/watch?v=M7lc1UVf-VE&t=3', 'M7lc1UVf-VE'],
  ['https://m.youtube.com/embed/M7lc1UVf-VE?rel=0', 'M7lc1UVf-VE'],
  ['https://www.youtube-nocookie.com/embed/M7lc1UVf-VE', 'M7lc1UVf-VE'],
  ['https://youtu.be/M7lc1UVf-VE', 'M7lc1UVf-VE'],
  ['https://evil.test/?https://www.youtube.com/embed/M7lc1UVf-VE', ''],
  ['https://youtube.com.evil.test/embed/M7lc1UVf-VE', ''],
  ['javascript:alert(1)//www.youtube.com/embed/M7lc1UVf-VE', ''],
  ['https://youtu.be/short', ''],
  ['', ''],
])('youtubeId(%j)', (address, id) => expect(youtubeId(address)).toBe(id));
