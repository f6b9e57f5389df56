import { WrapperImage } from '@atrio/widgets';
import css from './share_button.module.css';

/** In the bar of both topic pages. */
export const ShareButton = ({ onTap }: { onTap: () => void }) => (
  <button type="button" className={css.share} aria-label="分享" title="分享" onClick={onTap}>
    <WrapperImage name="icon/icon_share" size={20} />
  </button>
);
