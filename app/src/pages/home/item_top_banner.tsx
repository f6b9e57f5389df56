import { WrapperCachedNetworkImage, watchAppearance } from '@atrio/widgets';
import { lazy, Suspense, useEffect, useRef } from 'react';
import type { ItemBannerModel } from '../../models/item_banner_model';
import css from './item_top_banner.module.css';

/** Few banners have a film; its player is fetched for these. Where it can't be had, the picture does. */
const TopBannerVideo = lazy(() =>
  import('./top_banner_video').then(
    ({ TopBannerVideo }) => ({ default: TopBannerVideo }),
    () => ({ default: () => <></> }),
  ),
);

type ItemTopBannerProps = { model: ItemBannerModel; onTap: () => void; onAppear: () => void };

/** A banner across the screen, with its film over the left part of the picture. */
export function ItemTopBanner({ model, onTap, onAppear }: ItemTopBannerProps) {
  const root = useRef<HTMLDivElement>(null);
  useEffect(() => watchAppearance(root.current!, onAppear), [onAppear]);
  return (
    <div ref={root} className={css.banner}>
      <button type="button" className={css.picture} aria-label={model.title || '廣告'} onClick={onTap}>
        <WrapperCachedNetworkImage url={model.coverImg} />
      </button>
      {model.video?.url && (
        <Suspense>
          <TopBannerVideo video={model.video} onTap={onTap} />
        </Suspense>
      )}
    </div>
  );
}
