/*
 * Shows the videos in a scrolling list, with a swiper of recommended ones as its header. The
 * controller holds both and is told of taps together with the index, from which it works out the
 * place to report. Banners and rows use the same card, and a tap on the company goes the same way
 * from either.
 */
import { BasePage, u } from '@atrio/toolkit';
import { Bone, NavBar, RRectSwiperPaginationBuilder, ScrollingList, Skeleton, Swiper } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { VideoListItemWidget } from '../../widgets/cards/video_list_item_widget';
import { VideoListController } from './video_list_controller';
import css from './video_list_page.module.css';

/** All videos, newest first, below those that the editors recommend. */
export const VideoListPage = BasePage({
  name: 'VideoListPage',
  binding: () => new VideoListController(),
  appBar: (page) => <NavBar title="影音" onBackTap={page.onBackTap} />,
  // With banners above, `empty: null` takes away the notice for an empty list, which would
  // contradict them. Without banners the property is left out altogether, so the list keeps its
  // own notice.
  body: (page) => (
    <ScrollingList
      list={page.list}
      rowGap={u(32)}
      className={css.list}
      skeleton={<VideoListSkeleton />}
      header={page.bannerList.length > 0 && <Banners page={page} />}
      {...(page.bannerList.length > 0 && { empty: null })}
    >
      {(video, index) => (
        <VideoListItemWidget
          model={video}
          onTap={() => page.onVideoItemTap(video, index)}
          onCompanyTap={page.onCompanyTap}
        />
      )}
    </ScrollingList>
  ),
});

/**
 * The dot of the current banner has the same size as the others, so colour alone tells them apart.
 */
const dot = ['7px', '7px'] as const;

/**
 * An observer of its own, so that a new `bannerList` redraws the swiper. A single banner gets no
 * dots.
 */
const Banners = observer(({ page }: { page: VideoListController }) => {
  const { bannerList } = page;
  return (
    <Swiper
      label="推薦影音"
      className={css.banners}
      itemCount={bannerList.length}
      itemBuilder={(index) => (
        <VideoListItemWidget
          model={bannerList[index]}
          onTap={(video) => page.onBannerVideoItemTap(video, index)}
          onCompanyTap={page.onCompanyTap}
        />
      )}
      autoplayDelay={5000}
      onIndexChanged={page.onBannerVideoItemIndexChange}
      pagination={(config) =>
        config.itemCount > 1 && (
          <RRectSwiperPaginationBuilder
            {...config}
            size={dot}
            activeSize={dot}
            space="0 1.5px"
            activeColor="#000"
            color="rgb(255 255 255 / 50%)"
            className={css.dots}
          />
        )
      }
    />
  );
});

/**
 * Three outlines of a card while the list loads. The picture is given as a 16:9 ratio, so its
 * height follows the width, while the bones for the text have fixed heights.
 */
const VideoListSkeleton = () => (
  <Skeleton count={3}>
    <div className={css.skeleton}>
      <Bone aspectRatio={16 / 9} radius={5} />
      <Bone height={24} top={32} />
      <Bone width={200} height={24} top={12} />
      <div>
        <Bone width={300} height={24} top={32} />
        <Bone width={200} height={24} top={32} />
      </div>
      <Bone height={32} top={64} />
    </div>
  </Skeleton>
);
