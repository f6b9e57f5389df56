import { logE } from '@atrio/log_wrapper';
import { imageDefaults } from '@atrio/widgets';
import { EnvConfig } from '../../global/env_config';
import css from './init_images.module.css';

/** Gives all network pictures the app's grey box, while they load and when they can't. */
export function initImages() {
  imageDefaults.placeholder = imageDefaults.error = () => <i className={css.placeholder} />;
  imageDefaults.didFail = (url) => {
    if (EnvConfig.imageLog) logE(`error-img: ${url}`);
  };
}
