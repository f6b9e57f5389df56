/*
 * Collects sample carousels under one title, each as a function that puts a Swiper, CustomSwiper
 * or MarqueeSwiper into a sized box. The picture carousels share one builder, which looks up a
 * room by its index. Where a demo has an indicator, Swiper hands its active page, item count and
 * direction to the pagination callback, which passes them on to one of three builders.
 */
import { r, u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage } from '../media';
import { CustomSwiper } from './custom_swiper';
import { MarqueeSwiper } from './marquee_swiper';
import { Swiper } from './swiper';
import {
  FractionRectPaginationBuilder,
  RRectSwiperPaginationBuilder,
  WrapperRectSwiperPaginationBuilder,
} from './swiper_pagination';

/**
 * The place in the list is part of the file name: 'kitchen', the third, gives 2-1.svg in its
 * folder, so another order asks for other files.
 */
const rooms = ['living', 'dining', 'kitchen', 'bedroom'].map(
  (space, i) => `/pictures/room/nordic/${space}/wood/4x3/${i}-1.svg`,
);
/**
 * Swiper calls this for 0 up to itemCount - 1. With four rooms, an itemCount of 5 would pass on an
 * undefined url, which the type check doesn't notice.
 */
const picture = (index: number) => <WrapperCachedNetworkImage url={rooms[index]!} isEager />;

export const gallery = {
  title: 'Swipers',
  demos: {
    'counter, 4:3': () => (
      <div style={{ aspectRatio: '4 / 3' }}>
        <Swiper
          itemCount={4}
          itemBuilder={picture}
          pagination={(config) => <FractionRectPaginationBuilder {...config} />}
        />
      </div>
    ),
    // Just one dot has the active size, so the row adds up to the same length on any page: 28 + 8
    // + 8 and six margins of 4 make 68.
    dots: () => (
      <div style={{ height: u(300), margin: u(32), borderRadius: u(16), overflow: 'hidden' }}>
        <Swiper
          itemCount={3}
          itemBuilder={picture}
          pagination={(config) => (
            <RRectSwiperPaginationBuilder
              {...config}
              activeSize={[r(28), r(8)]}
              size={[r(8), r(8)]}
              space={r(4)}
            />
          )}
        />
      </div>
    ),
    'neighbours look in, line': () => (
      <div style={{ height: u(340) }}>
        <Swiper
          itemCount={4}
          itemBuilder={picture}
          viewportFraction={0.85}
          scale={0.9}
          pagination={(config) => <WrapperRectSwiperPaginationBuilder {...config} />}
        />
      </div>
    ),
    'two pictures: the first one in the middle': () => (
      <div style={{ height: u(340) }}>
        <Swiper itemCount={2} itemBuilder={picture} viewportFraction={0.85} scale={0.9} />
      </div>
    ),
    'up and down': () => (
      <div style={{ height: u(300) }}>
        <Swiper
          itemCount={4}
          scrollDirection="vertical"
          itemBuilder={picture}
          pagination={(config) => <FractionRectPaginationBuilder {...config} />}
        />
      </div>
    ),
    'one picture stands still': () => (
      <div style={{ height: u(200) }}>
        <Swiper itemCount={1} itemBuilder={picture} />
      </div>
    ),
    'each pushes the last one up': () => (
      <div style={{ height: u(200) }}>
        <CustomSwiper itemCount={4} itemBuilder={picture} />
      </div>
    ),
    'ticker: short and long texts': () => (
      <div style={{ width: u(258), height: u(60), margin: u(32), background: '#f6f6f6' }}>
        <MarqueeSwiper texts={['北歐風', '三十坪老屋翻新小資預算全攻略', '收納']} />
      </div>
    ),
  },
};
