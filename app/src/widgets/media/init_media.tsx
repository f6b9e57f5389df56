import { logE } from '@atrio/log_wrapper';
import { imageDefaults, youtubeSettings } from '@atrio/widgets';
import { EnvConfig } from '../../global/env_config';
import css from './init_media.module.css';

declare global {
  interface ImportMetaEnv {
    /** The video site, such as https://www.youtube.com; without it the stand-in platform plays a film of its own. */
    readonly VITE_YOUTUBE_HOST?: string;
  }
}

/** The small pictures of the first screen. */
const inline = Object.fromEntries(
  Object.entries(
    import.meta.glob<string>(
      [
        '/public/assets/images/tab/*_{default,selected}.svg',
        '/public/assets/images/home/home_diamond_*.svg',
        '/public/assets/images/home/home_icon_{service,msg}.svg',
        '/public/assets/images/home/item_location_white.svg',
        '/public/assets/images/icon/icon_collect_grey.svg',
        '/public/assets/images/search/search_icon.svg',
      ],
      { query: '?raw', import: 'default', eager: true },
    ),
  ).map(([path, svg]) => [path.slice('/public/assets/images/'.length, -'.svg'.length), svg]),
);

/** Gives pictures and videos what is the same all over the app. Called once, at start. */
export function initMedia() {
  // The same grey box while a picture loads and when it can't.
  imageDefaults.placeholder = imageDefaults.error = () => <i className={css.placeholder} />;
  imageDefaults.inline = inline;
  imageDefaults.didFail = (url) => {
    if (EnvConfig.imageLog) logE(`error-img: ${url}`);
  };
  youtubeSettings.origin = import.meta.env.VITE_YOUTUBE_HOST || '/_stand_in/video_site';
}
