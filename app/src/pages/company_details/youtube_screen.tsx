/*
 * Takes over a player that already runs elsewhere, turns its sound on and shows it with its title,
 * its description and, where there is one, a way to the details. The player still belongs to the
 * caller, so leaving this screen neither mutes nor disposes it. While mounted, the screen also
 * ties the phone's orientation to the browser's fullscreen state.
 */
import { clock } from '@atrio/basics';
import { screenOrientation } from '@atrio/plugins';
import { u } from '@atrio/toolkit';
import { VideoView, WrapperImage, type YoutubeController } from '@atrio/widgets';
import { useEffect } from 'react';
import { appJump } from '../../actions/app_jump_manager';
import type { CompanyBackgroundModel } from '../../models/company_details_model';
import css from './youtube_screen.module.css';

type YoutubeScreenProps = { item: CompanyBackgroundModel; player: YoutubeController; onBack: () => void };

/** A film over the whole screen, with sound, and what it is about. */
export function YoutubeScreen({ item, player, onBack }: YoutubeScreenProps) {
  const { page_type, page_id } = item.appJumpModel;
  useEffect(() => {
    player.setVolume(1);
    player.play();
    // Browsers may refuse to start a film with sound.
    return clock.after(500, () => {
      // Half a second after the first try, a film that runs keeps its sound; one that doesn't is
      // tried again in silence.
      if (player.isPlaying) return;
      player.setVolume(0);
      player.play();
    });
  }, [player]);
  // Runs once per mount; the function holdPortrait returns is the cleanup.
  useEffect(holdPortrait, []);
  const openDetails = () => {
    // Nothing here closes this screen, so without the pause the film would play on behind the page
    // that opens.
    player.pause();
    appJump(item.appJumpModel);
  };

  return (
    <div className={css.screen}>
      <button type="button" className={css.back} aria-label="返回" onClick={onBack}>
        <WrapperImage name="icon/icon_arrow_left" size={u(48)} color="#fff" />
      </button>
      <VideoView player={player} />
      <div className={css.about}>
        <div>
          <h2 className="line1">{item.youtubeTitle}</h2>
          <p className="line1">{item.youtubeDescription}</p>
        </div>
        {page_type !== 0 && page_id && (
          <button type="button" onClick={openDetails}>
            詳情
          </button>
        )}
      </div>
    </div>
  );
}

/** The phone may be turned while the player itself fills the screen, and only then. */
function holdPortrait() {
  // The fullscreen element is null once fullscreen has ended, so one listener serves both ways.
  const follow = () =>
    document.fullscreenElement ? screenOrientation.allowAll() : screenOrientation.keepPortrait();
  document.addEventListener('fullscreenchange', follow);
  return () => {
    document.removeEventListener('fullscreenchange', follow);
    // Needed as well when the screen closes during fullscreen, since the listener is gone by then.
    screenOrientation.keepPortrait();
  };
}
