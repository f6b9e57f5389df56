/*
 * Shows ItemAdBanner in four settings, each with a slot of its own. The slots are made once for
 * the module, so opening a demo again doesn't load its banners again.
 */
import { u } from '@atrio/toolkit';
import type { Gallery } from '../../gallery/gallery';
import { AdBannerSlot } from './ad_banner_slot';
import { ItemAdBanner } from './item_ad_banner';

/**
 * Passed explicitly, since the slot's default would read PageScope.current while this module
 * loads.
 */
const { signal } = new AbortController();
/**
 * Closing this one is remembered for the day, so its demo then stays empty until tomorrow, even
 * after a reload.
 */
const companyList = new AdBannerSlot('company_list_bottom', undefined, signal);
const company = new AdBannerSlot('company_detail_works_top', { type: 'company', id: '1' }, signal);
const works = new AdBannerSlot('works_list_room', undefined, signal);
const search = new AdBannerSlot('search_before', undefined, signal);

export const gallery: Gallery = {
  title: 'Advertising slots',
  demos: {
    'company list: closed for the day': () => (
      <ItemAdBanner slot={companyList} isNeedClose useSwiper={false} />
    ),
    'company details': () => (
      <div style={{ padding: u(32) }}>
        <ItemAdBanner slot={company} bannerImageType="horizontal" useSwiper={false} borderRadius={u(16)} />
      </div>
    ),
    'works list': () => (
      <div style={{ width: u(340), padding: u(24) }}>
        <ItemAdBanner slot={works} aspectRatio={0.826} borderRadius={u(16)} />
      </div>
    ),
    'before a search': () => (
      <div style={{ padding: u(32) }}>
        <ItemAdBanner slot={search} aspectRatio={50 / 11} borderRadius={u(16)} />
      </div>
    ),
  },
};
