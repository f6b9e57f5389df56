import { logE } from '@atrio/log_wrapper';
import { imageDefaults, youtubeSettings } from '@atrio/widgets';
import { EnvConfig } from '../../settings/env_config';
import css from './init_media.module.css';

declare global {
  interface ImportMetaEnv {
    /** The video site, such as https://www.youtube.com; without it the stand-in platform plays a film of its own. */
    readonly VITE_YOUTUBE_HOST?: string;
  }
}

/** Gives pictures and videos what is the same all over the app. Called once, at start. */
export function initMedia() {
  // The same grey box while a picture loads and when it can't.
  imageDefaults.placeholder = css.placeholder;
  imageDefaults.inline = __FIRST_PICTURES__;
  imageDefaults.didFail = (url) => {
    if (EnvConfig.imageLog) logE(`error-img: ${url}`);
  };
  imageDefaults.fetchAhead = (url) => {
    new Image().src = url;
  };
  youtubeSettings.origin = import.meta.env.VITE_YOUTUBE_HOST || '/_stand_in/video_site';
}
