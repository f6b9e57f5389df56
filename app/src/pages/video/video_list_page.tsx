import { BasePage, NavBar } from '@atrio/ostra_mvc';
import { u } from '@atrio/toolkit';
import {
  Bone,
  OwnEasyRefresh,
  RRectSwiperPaginationBuilder,
  Skeleton,
  Swiper,
  Waterfall,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { VideoListItemWidget } from '../../widgets/cards/video_list_item_widget';
import { VideoListController } from './video_list_controller';
import css from './video_list_page.module.css';

/** All videos, newest first, below those that the editors recommend. */
export const VideoListPage = BasePage({
  name: 'VideoListPage',
  binding: () => new VideoListController(),
  appBar: (list) => <NavBar title="影音" onBackTap={list.onBackTap} />,
  load: () => <VideoListSkeleton />,
  body: (list) => (
    <OwnEasyRefresh controller={list} className={css.list}>
      {list.bannerList.length > 0 && <Banners list={list} />}
      <Waterfall columns={1} rowGap={u(32)} items={list.items}>
        {(video, index) => (
          <VideoListItemWidget
            model={video}
            onTap={() => list.onVideoItemTap(video, index)}
            onCompanyTap={list.onCompanyTap}
          />
        )}
      </Waterfall>
    </OwnEasyRefresh>
  ),
});

const dot = ['7px', '7px'] as const;

const Banners = observer(({ list }: { list: VideoListController }) => {
  const { bannerList } = list;
  return (
    <Swiper
      label="推薦影音"
      className={css.banners}
      itemCount={bannerList.length}
      itemBuilder={(index) => (
        <VideoListItemWidget
          model={bannerList[index]}
          onTap={(video) => list.onBannerVideoItemTap(video, index)}
          onCompanyTap={list.onCompanyTap}
        />
      )}
      autoplayDelay={5000}
      onIndexChanged={list.onBannerVideoItemIndexChange}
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
