/*
 * Shows YouTube films in the swiping header, with a player only for the film in front. The parent
 * keeps the index, the sight of the header and the full-screen flag; each film builds its player
 * on becoming current and disposes of it when turned away. A tap hands that player to the
 * full-screen layer, and the header mutes it again once the layer has closed.
 */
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

/** Films of the video site, without sound. The one in view plays; on a metered connection, once it is tapped. */
export function HeaderYoutube({ items }: { items: readonly CompanyBackgroundModel[] }) {
  const root = useRef<HTMLDivElement>(null);
  const [index, setIndex] = useState(0);
  // Starts as false, so nothing plays before the observer has reported the header in view.
  const [isInSight, setIsInSight] = useState(false);
  /** Over the whole screen. */
  const [isOpen, setIsOpen] = useState(false);
  // Reports are dropped while a film fills the screen: isInSight keeps its last value, and the
  // shared player isn't paused by it.
  useSight(root, (isThere) => isOpen || setIsInSight(isThere));

  return (
    <div ref={root} className={css.slide}>
      <HeaderSwiper itemCount={items.length} delay={10_000} isResting={isOpen} onIndexChanged={setIndex}>
        {(place) => (
          <YoutubeFilm
            item={items[place]}
            isCurrent={place === index}
            isInSight={isInSight}
            onOpenChanged={setIsOpen}
          />
        )}
      </HeaderSwiper>
    </div>
  );
}

type YoutubeFilmProps = {
  item: CompanyBackgroundModel;
  isCurrent: boolean;
  isInSight: boolean;
  onOpenChanged: (isOpen: boolean) => void;
};

/** Shows its cover until it plays. A player can't take its film along to another page: each has its own. */
function YoutubeFilm({ item, isCurrent, isInSight, onOpenChanged }: YoutubeFilmProps) {
  const [player, setPlayer] = useState<YoutubeController>();
  const [hasStarted, setHasStarted] = useState(false);

  useEffect(() => {
    // Turning from 0 to 1 runs the cleanup of film 0 first and then builds the player of film 1,
    // so the two never exist side by side.
    if (!isCurrent) return;
    const made = new YoutubeController(item.videoId, { isMuted: true, looping: true });
    setPlayer(made);
    const stopWaiting = when(
      () => made.state === 'playing',
      () => setHasStarted(true),
    );
    return () => {
      stopWaiting();
      made.dispose();
      setPlayer(undefined);
      // The next player begins anew, so the cover has to return, and a metered connection asks for
      // a tap again.
      setHasStarted(false);
    };
  }, [item, isCurrent]);

  // A film that has played once may go on over a metered connection, for instance after scrolling
  // away and back, until it is turned away.
  const mayPlay = () => hasStarted || isOnWifi();
  useEffect(() => {
    if (!isInSight) player?.pause();
    else if (mayPlay()) player?.play();
  }, [player, isInSight]);

  const open = async () => {
    // There is no player before the effect has run, nor for a film that isn't in front; such a tap
    // isn't counted either.
    if (!player) return;
    FirebaseEventV2.companyDetailElement('視頻點擊');
    onOpenChanged(true);
    const layer = layers.show(
      () => <YoutubeScreen item={item} player={player} onBack={() => layer.close()} />,
      { name: 'YoutubePlayerSwiper', transition: 'fade' },
    );
    await layer.closed;
    onOpenChanged(false);
    // YoutubeScreen turns the sound on, so it has to go off again before the film plays on in the
    // header.
    player.setVolume(0);
    if (mayPlay()) player.play();
  };
  return (
    <button type="button" className={css.slide} aria-label="播放影片" onClick={open}>
      {player && <VideoView player={player} className={css.film} />}
      <span className={css.cover} data-gone={hasStarted || undefined}>
        <HeaderCover url={item.youtubeCoverImg.url} isCurrent={isCurrent} />
      </span>
    </button>
  );
}
