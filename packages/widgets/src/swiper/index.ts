export { CustomSwiper } from './custom_swiper';
export { MarqueeSwiper } from './marquee_swiper';
export { Swiper } from './swiper';
export { SwiperController } from './swiper_controller';
export {
  FractionRectPaginationBuilder,
  RRectSwiperPaginationBuilder,
  WrapperRectSwiperPaginationBuilder,
} from './swiper_pagination';
