/*
 * Lays out the page of a video: the player on top, the details and comments in a scroller below
 * it, and a bar at the bottom. The player stands outside the part that waits for the record, so it
 * can play while that part still shows a skeleton or an error. Once the record is there, the
 * details are mounted, the sections are tied to the controller and, if asked for, the page glides
 * to the comments.
 */
import { BasePage, PageStateRequestError, u, useLayer, watchPresence } from '@atrio/toolkit';
import { showSheet, useSections, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { OperationBottomBar } from '../../widgets/operation_bar/operation_bottom_bar';
import { ShareDialog } from '../../widgets/share';
import { tellConversion } from './video_comment_controller';
import { VideoCommentWidget, VideoCommentYoutubeWidget } from './video_comment_widget';
import type { VideoBean } from './video_detail_bean';
import { VideoDetailController } from './video_detail_controller';
import css from './video_detail_page.module.css';
import { VideoDetailSkeleton } from './video_detail_skeleton';
import { VideoPlayer } from './video_player';
import { VideoCompany, VideoInfo, VideoIntro, VideoRecommend } from './video_sections';

type VideoProps = { video: VideoDetailController };

/** A video, which stays in view, above all that belongs to it and what people say. */
export const VideoDetailPage = BasePage({
  name: 'VideoDetailPage',
  binding: () => new VideoDetailController(),
  body: (video) => (
    <div className={css.page}>
      <Screen video={video} />
      <Below video={video} />
    </div>
  ),
  // There is no bar until the record is there, and the `!` in the handlers rely on that.
  bottomBar: (video) =>
    video.videoBean && (
      <OperationBottomBar
        record={video.videoBean}
        onCommentBoxTap={video.onCommentBoxTap}
        onCommentIconTap={video.onCommentIconTap}
        onFavorIconTap={() => video.onFavorIconTap(video.videoBean!)}
        onCollectIconTap={() => video.onCollectIconTap(video.videoBean!)}
        onShareIconTap={() => shareVideo(video)}
      />
    ),
});

const Screen = observer(({ video }: VideoProps) => (
  <div className={css.screen}>
    <VideoPlayer video={video} />
    <button type="button" className={css.back} aria-label="返回" onClick={video.onBackTap}>
      <WrapperImage name="icon/icon_back_round" size={u(52)} />
    </button>
  </div>
));

const Below = observer(({ video }: VideoProps) => {
  const layer = useLayer();
  // The effect hands back what `watchPresence` returns, so the watching ends with this part of the
  // page.
  useEffect(() => watchPresence(layer, (isThere) => isThere && video.resume()), [layer, video]);
  // The order of the checks matters. A record is shown whatever else happened; without one, a
  // failure offers a retry, and anything else counts as still loading.
  const { record, hasFailed, failure } = video.detail;
  if (record) return <Details video={video} bean={record} />;
  if (!hasFailed) return <VideoDetailSkeleton />;
  return <PageStateRequestError retry={() => video.detail.retry()} failure={failure} />;
});

function Details({ video, bean }: VideoProps & { bean: VideoBean }) {
  // The order of the elements under this ref matters, as the controller finds the comments by
  // their place, 1. The inner `div` makes one section, 0, of the four parts above them.
  const sections = useSections(video.sections);
  // This part is mounted only with a record, so the sections exist when the glide begins. It
  // depends on `video` alone, so later redraws don't pull the reader back to the comments.
  useEffect(() => {
    if (video.jumpToComment) video.showComments();
  }, [video]);
  return (
    <div className={css.scroller}>
      <div ref={sections}>
        <div>
          <VideoInfo bean={bean} />
          <VideoCompany video={video} bean={bean} />
          <VideoIntro text={bean.intro} />
          <VideoRecommend video={video} />
        </div>
        <VideoCommentWidget comments={video.comments} onShareTap={() => shareVideo(video)} />
        <VideoCommentYoutubeWidget comments={video.comments} />
      </div>
    </div>
  );
}

/**
 * Taking `shareModel` out of the controller here reads it at the tap, with the link known by then.
 */
function shareVideo({ shareModel }: VideoDetailController) {
  tellConversion('SHARE');
  FirebaseEvent.add('YX_FXTBDJ');
  showSheet(
    <ShareDialog
      model={shareModel}
      onCopyLink={() => FirebaseEvent.add('YX_FZLJDJ')}
      onLine={() => FirebaseEvent.add('YX_LINEFXDJ')}
      onFacebook={() => FirebaseEvent.add('YX_FBFXDJ')}
      onCancel={() => FirebaseEvent.add('YX_QXFXDJ')}
    />,
  );
}
