import { showAnimationDialog } from '@atrio/widgets';
import { createElement } from 'react';
import type { CompanyCard } from './share_card_company_dialog';
import type { GalleryCard } from './share_card_gallery_dialog';

// Few people make posters: what draws them is loaded for the first one. Each call settles when the card closes.

/** Shows a company's poster, to share or to save. */
export async function showShareCardCompanyDialog(card: CompanyCard): Promise<void> {
  const { ShareCardCompanyDialog } = await import('./share_card_company_dialog');
  await showAnimationDialog(createElement(ShareCardCompanyDialog, card), { transitionType: 'bottom' }).closed;
}

/** Shows a picture's poster, to share or to save. */
export async function showShareCardGalleryDialog(card: GalleryCard): Promise<void> {
  const { ShareCardGalleryDialog } = await import('./share_card_gallery_dialog');
  await showAnimationDialog(createElement(ShareCardGalleryDialog, card)).closed;
}
