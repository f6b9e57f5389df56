import { layers } from '@atrio/toolkit';
import { isOnWifi, VideoView, YoutubeController } from '@atrio/widgets';
import { when } from 'mobx';
import { useEffect, useRef, useState } from 'react';
import type { CompanyBackgroundModel } from '../../models/company_details_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { HeaderCover, HeaderSwiper } from './company_header';
import css from './company_header.module.css';
import { useSight } from './use_sight';
import { YoutubeScreen } from './youtube_screen';

/** Films of the video site. One player shows them all; it stands on the page in view. */
export function HeaderYoutube({ items }: { items: readonly CompanyBackgroundModel[] }) {
  const [player, setPlayer] = useState<YoutubeController>();
  const [index, setIndex] = useState(0);
  /** The film that has been seen playing; the others show their covers. */
  const [playing, setPlaying] = useState<CompanyBackgroundModel>();
  /** Over the whole screen. */
  const [isOpen, setIsOpen] = useState(false);
  const root = useRef<HTMLDivElement>(null);
  const item = items[index];

  useEffect(() => {
    const ids = items.map(({ videoId }) => videoId);
    const made = new YoutubeController(ids, { isMuted: true, looping: true });
    setPlayer(made);
    return () => made.dispose();
  }, [items]);

  useEffect(
    () =>
      player &&
      when(
        () => player.state === 'playing' && player.videoId === item.videoId,
        () => setPlaying(item),
      ),
    [player, item],
  );

  useSight(root, (isInSight) => {
    if (isOpen) return;
    if (!isInSight) player?.pause();
    else if (isOnWifi()) player?.play();
  });

  const turnTo = (next: number) => {
    setIndex(next);
    setPlaying(undefined);
    if (isOnWifi()) player?.playAt(next);
  };
  const open = async () => {
    if (!player) return;
    FirebaseEventV2.companyDetailElement('視頻點擊');
    setIsOpen(true);
    const layer = layers.show(
      () => <YoutubeScreen item={item} player={player} onBack={() => layer.close()} />,
      { name: 'YoutubePlayerSwiper', transition: 'fade' },
    );
    await layer.closed;
    setIsOpen(false);
    player.setVolume(0);
  };
  return (
    <div ref={root} className={css.slide}>
      <HeaderSwiper itemCount={items.length} delay={10_000} isResting={isOpen} onIndexChanged={turnTo}>
        {(place) => (
          <button type="button" className={css.slide} aria-label="播放影片" onClick={open}>
            {player && place === index && <VideoView player={player} className={css.film} />}
            <span className={css.cover} data-gone={items[place] === playing || undefined}>
              <HeaderCover url={items[place].youtubeCoverImg.url} isCurrent={place === index} />
            </span>
          </button>
        )}
      </HeaderSwiper>
    </div>
  );
}
