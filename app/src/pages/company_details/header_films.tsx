/*
 * Plays a company's own video files in the swiping header of its page. The controllers are made
 * together when the items arrive and kept in state; the current index, the sight of the header and
 * the full-screen flag then decide which of them runs. A tap lends the film's controller to the
 * full-screen layer, and the header goes on with the same one afterwards.
 */
import { isOnWifi, VideoController, VideoView } from '@atrio/widgets';
import { when } from 'mobx';
import { useEffect, useRef, useState } from 'react';
import type { CompanyBackgroundModel } from '../../models/company_details_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { HeaderCover, HeaderSwiper } from './company_header';
import css from './company_header.module.css';
import { showFullScreenVideo } from './full_screen_video';
import { useSight } from './use_sight';

/** The company's own films, without sound. Once turned, none starts by itself on a metered connection. */
export function HeaderFilms({ items }: { items: readonly CompanyBackgroundModel[] }) {
  const root = useRef<HTMLDivElement>(null);
  const [players, setPlayers] = useState<readonly VideoController[]>([]);
  const [index, setIndex] = useState(0);
  /** Over the whole screen. */
  const [isOpen, setIsOpen] = useState(false);
  // A ref, as nothing drawn depends on it: it is read only when an effect or a handler runs.
  const hasTurned = useRef(false);

  useEffect(() => {
    const made = items.map(({ url }) => {
      const player = new VideoController(url);
      player.setVolume(0);
      void player.initialize();
      return player;
    });
    setPlayers(made);
    // Disposes the players of this very run, taken from the closure and not from state, so a
    // change of items releases exactly those made for the old list.
    return () => {
      for (const player of made) player.dispose();
    };
  }, [items]);

  // On a metered connection the first film may start, but after a turn from 0 to 1 neither film 1
  // nor, on coming back, film 0 starts by itself.
  const mayStart = () => !hasTurned.current || isOnWifi();
  useEffect(() => {
    if (mayStart()) players[index]?.play();
    // The cleanup still holds the old index, so the film being left is paused before the next one
    // starts.
    return () => players[index]?.pause();
  }, [players, index]);
  useSight(root, (isInSight) => {
    // The full-screen layer uses the same player, so a change of sight down here must not stop it.
    if (isOpen) return;
    if (!isInSight) players[index]?.pause();
    else if (mayStart()) players[index]?.play();
  });

  const open = async (place: number) => {
    const player = players[place];
    // A tap before the film has loaded does nothing.
    if (!player?.isInitialized) return;
    setIsOpen(true);
    // A tap is a clear wish, so it starts the film even where mayStart would refuse.
    player.play();
    await showFullScreenVideo(items[place], player);
    setIsOpen(false);
    if (mayStart()) player.play();
    FirebaseEventV2.companyDetailElement('視頻點擊');
  };
  const turnTo = (place: number) => {
    hasTurned.current = true;
    setIndex(place);
  };
  return (
    <div ref={root} className={css.slide}>
      <HeaderSwiper itemCount={items.length} delay={15_000} isResting={isOpen} onIndexChanged={turnTo}>
        {(place) => (
          <button type="button" className={css.slide} aria-label="播放影片" onClick={() => open(place)}>
            {players[place] && <VideoView player={players[place]} className={css.film} />}
            <FilmCover item={items[place]} player={players[place]} isCurrent={place === index} />
          </button>
        )}
      </HeaderSwiper>
    </div>
  );
}

type FilmCoverProps = { item: CompanyBackgroundModel; player?: VideoController; isCurrent: boolean };

function FilmCover({ item, player, isCurrent }: FilmCoverProps) {
  const [hasStarted, setHasStarted] = useState(false);
  // The disposer returned by when serves as the cleanup, so a cover that goes away earlier stops
  // waiting. Without a player there is nothing to wait for. A later pause doesn't bring the cover
  // back.
  useEffect(
    () =>
      player &&
      when(
        () => player.state === 'playing',
        () => setHasStarted(true),
      ),
    [player],
  );
  return (
    <span className={css.cover} data-gone={hasStarted || undefined}>
      <HeaderCover url={item.coverImg.url} isCurrent={isCurrent && !hasStarted} />
    </span>
  );
}
