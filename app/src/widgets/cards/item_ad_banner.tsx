import { r, u } from '@atrio/toolkit';
import {
  ItemAppear,
  RRectSwiperPaginationBuilder,
  Swiper,
  WrapperCachedNetworkImage,
  WrapperImage,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { appJump } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import type { ItemBannerModel } from '../../models/item_banner_model';
import type { AdBannerSlot } from './ad_banner_slot';
import css from './item_ad_banner.module.css';

type ItemAdBannerProps = {
  slot: AdBannerSlot;
  /** Width by height; without it the slot is as high as its picture. */
  aspectRatio?: number;
  /** The flat picture in place of the usual one. */
  bannerImageType?: 'common' | 'horizontal';
  /** All banners in turn; else the first alone. */
  useSwiper?: boolean;
  isNeedClose?: boolean;
  /** In place of following the banner. */
  onBannerTap?: (banner: ItemBannerModel, index: number) => void;
  borderRadius?: string;
  /** Sets the space and the colour around the content. */
  className?: string;
};

/** Advertisements between the content of a page. Without any it takes no space. */
export const ItemAdBanner = observer(
  ({
    slot,
    aspectRatio,
    bannerImageType = 'common',
    useSwiper = true,
    isNeedClose = false,
    onBannerTap = ({ appJumpModel }) => appJump(appJumpModel),
    borderRadius,
    className,
  }: ItemAdBannerProps) => {
    useEffect(() => void slot.load(), [slot]);

    const { banners } = slot;
    if (!banners.length || (isNeedClose && slot.isClosed)) return null;

    const isTall = aspectRatio !== undefined && aspectRatio < 1;
    const banner = (index: number) => {
      const item = banners[index];
      const fitting = isTall ? item.verticalImgUrl : bannerImageType === 'horizontal' && item.smallImgUrl;
      return (
        <ItemAppear
          item={item}
          className={css.appear}
          onAppear={() => shellServices.saveBehavior(item.appJumpModel.exposure)}
        >
          <button
            type="button"
            className={css.banner}
            aria-label={item.title || '廣告'}
            onClick={() => onBannerTap(item, index)}
          >
            {/* Nothing shows while it comes, and what stands for all pictures when it can't. */}
            <WrapperCachedNetworkImage
              url={fitting || item.coverImg}
              background="none"
              errorWidget={<WrapperCachedNetworkImage url="" />}
              isEager
              className={css.picture}
            />
          </button>
        </ItemAppear>
      );
    };
    return (
      <div className={className}>
        <div
          className={css.content}
          style={{ aspectRatio, borderRadius }}
          data-fixed={aspectRatio !== undefined}
        >
          {useSwiper ? (
            <Swiper
              itemCount={banners.length}
              itemBuilder={banner}
              autoplayDelay={5000}
              label="廣告"
              pagination={(config) =>
                config.itemCount > 1 && (
                  <RRectSwiperPaginationBuilder
                    {...config}
                    className={css.dots}
                    size={[r(8), r(8)]}
                    activeSize={[r(28), r(8)]}
                    space={r(4)}
                  />
                )
              }
            />
          ) : (
            banner(0)
          )}
          {isNeedClose && (
            <button type="button" className={css.close} aria-label="關閉廣告" onClick={() => slot.close()}>
              <WrapperImage name="icon/icon_close" size={u(32)} color="rgb(0 0 0 / 30%)" />
            </button>
          )}
        </div>
      </div>
    );
  },
);
