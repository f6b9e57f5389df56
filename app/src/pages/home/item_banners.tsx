import { u } from '@atrio/toolkit';
import {
  RRectSwiperPaginationBuilder,
  Swiper,
  type SwiperController,
  WrapperCachedNetworkImage,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ItemBannerModel } from '../../models/item_banner_model';
import css from './item_banners.module.css';

type ItemBannersProps = {
  banners: readonly ItemBannerModel[];
  controller: SwiperController;
  onTap: (banner: ItemBannerModel) => void;
  /** The taller one, with the banners' upright pictures. */
  isLeft?: boolean;
};

/** A carousel of banners in the place of a card. */
export const ItemBanners = observer(({ banners, controller, onTap, isLeft }: ItemBannersProps) => (
  <div className={css.carousel} style={{ aspectRatio: isLeft ? 5 / 6 : 1.4 }}>
    <Swiper
      label="推薦"
      itemCount={banners.length}
      autoplayDelay={5000}
      controller={controller}
      itemBuilder={(index) => {
        const banner = banners[index];
        return (
          <button type="button" className={css.page} aria-label={banner.title} onClick={() => onTap(banner)}>
            {/* The first pictures of the feed don't wait until the page is laid out. */}
            <WrapperCachedNetworkImage
              url={isLeft ? banner.verticalImgUrl : banner.coverImg}
              isEager={index === 0}
            />
          </button>
        );
      }}
      pagination={(page) => (
        <RRectSwiperPaginationBuilder
          {...page}
          className={css.dots}
          activeSize={[u(32), u(8)]}
          size={[u(8), u(8)]}
          space="3px"
          activeColor="#ddd"
          color="#ddd"
        />
      )}
    />
  </div>
));
