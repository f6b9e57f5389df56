import type { PageTransitionType } from '@atrio/toolkit';
import { showDialog } from '@atrio/widgets';
import { type ComponentType, createElement } from 'react';
import { fetchCode, send } from '../../network';

/** Few people make posters: what draws them is loaded for the first one. */
function posterDialog<Card extends object>(
  load: () => Promise<ComponentType<Card>>,
  transition?: PageTransitionType,
) {
  let Poster: ComponentType<Card> | undefined;
  /** Settles when the card closes. */
  return async (card: Card): Promise<void> => {
    Poster ??= await send(() => fetchCode('poster', load), { failed: '生成卡片失敗', mayStop: true });
    if (Poster) await showDialog(createElement(Poster, card), { transition }).closed;
  };
}

/** Shows a company's poster, to share or to save. */
export const showShareCardCompanyDialog = posterDialog(
  async () => (await import('./share_card_company_dialog')).ShareCardCompanyDialog,
  'bottom',
);

/** Shows a picture's poster, to share or to save. */
export const showShareCardGalleryDialog = posterDialog(
  async () => (await import('./share_card_gallery_dialog')).ShareCardGalleryDialog,
);
