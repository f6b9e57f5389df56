export { CustomSwiper } from './custom_swiper';
export { MarqueeSwiper, MarqueeText } from './marquee_swiper';
export { Swiper } from './swiper';
export { SwiperController } from './swiper_controller';
export {
  FractionRectPaginationBuilder,
  RRectSwiperPaginationBuilder,
  type SwiperPaginationConfig,
  WrapperRectSwiperPaginationBuilder,
} from './swiper_pagination';
