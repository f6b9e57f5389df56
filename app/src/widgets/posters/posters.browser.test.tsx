import '../../ui/app.css';
// Named here as well, since the test server starts anew when it meets a library only later.
import 'modern-screenshot';
import './share_card_company_dialog';
import './share_card_gallery_dialog';
import { media } from '@atrio/plugins';
import { LayersView, layers, routeManager } from '@atrio/toolkit';
import { configure } from 'mobx';
import decodeQR from 'qr/decode.js';
import { createRoot } from 'react-dom/client';
import { beforeAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { showShareCardCompanyDialog, showShareCardGalleryDialog } from '.';

configure({ enforceActions: 'never' });

const link = 'https://m.atrio.test/company/1024?from=海報';
const red = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="400" height="300"><rect width="400" height="300" fill="red"/></svg>')}`;

let saved: Blob;

beforeAll(() => {
  vi.spyOn(media, 'save').mockImplementation(async (picture) => {
    saved = picture as Blob;
    return true;
  });
  const app = document.body.appendChild(document.createElement('div'));
  app.id = 'app';
  layers.show(() => null, { name: 'Page' });
  createRoot(app).render(<LayersView layers={layers} broken={() => null} />);
});

async function look(picture: Blob): Promise<ImageData> {
  const bitmap = await createImageBitmap(picture);
  const pen = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!;
  pen.drawImage(bitmap, 0, 0);
  return pen.getImageData(0, 0, bitmap.width, bitmap.height);
}

const countRed = ({ data }: ImageData) => {
  let count = 0;
  for (let i = 0; i < data.length; i += 4)
    if (data[i]! > 240 && data[i + 1]! < 15 && data[i + 2]! < 15) count++;
  return count;
};

const company = {
  companyId: 1024,
  logo: red,
  companyName: '木白室內設計',
  shareLabel: '',
  posterImages: Array(7).fill(red),
  shareUrl: link,
};

const picture = { serviceLogo: '', serviceName: '木白', workName: '小宅', label: '客廳', imgSrc: red, link };

test.each([
  ['a company', () => showShareCardCompanyDialog(company), '下載海報', 945],
  ['a picture', () => showShareCardGalleryDialog(picture), '保存', 945],
])(
  'the poster of %s is saved with its pictures and a code that can be read',
  async (_, show, button, width) => {
    const closed = show();
    await page.getByText(button, { exact: true }).click();
    await closed;
    expect(routeManager.currentRoute?.name).toBe('Page');
    const poster = await look(saved);
    expect(poster.width).toBe(width);
    expect(decodeQR(poster)).toBe(link);
    expect(countRed(poster)).toBeGreaterThan(200_000);
  },
  60_000,
);
