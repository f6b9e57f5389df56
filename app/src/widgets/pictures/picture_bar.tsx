import { PageTitle, u } from '@atrio/toolkit';
import { WrapperAppBar, WrapperImage } from '@atrio/widgets';
import css from './picture_bar.module.css';

type PictureBarProps = {
  /** Read out anew as the pictures are turned. */
  title?: string;
  onClose: () => void;
  /** Without these there is no picture yet that could be saved or shared. */
  onDownload?: () => void;
  onShare?: () => void;
};

/** The bar over pictures that fill the screen. */
export const PictureBar = ({ title, onClose, onDownload, onShare }: PictureBarProps) => (
  <WrapperAppBar
    className={css.bar}
    title={title && <PageTitle aria-live="polite">{title}</PageTitle>}
    leading={<BarButton icon="icon/icon_close" label="關閉" onTap={onClose} />}
    actions={
      <>
        {onDownload && <BarButton icon="icon/icon_download" label="下載" onTap={onDownload} />}
        {onShare && <BarButton icon="icon/icon_share" label="分享" onTap={onShare} />}
      </>
    }
  />
);

type BarButtonProps = { icon: string; label: string; onTap: () => void };

const BarButton = ({ icon, label, onTap }: BarButtonProps) => (
  <button type="button" className={css.button} aria-label={label} onClick={onTap}>
    <WrapperImage name={icon} size={u(40)} color="#fff" />
  </button>
);
