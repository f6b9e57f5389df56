import { ToastManager, useLayer } from '@atrio/toolkit';
import { DesignImageNetwork, showSheet, WrapperImage } from '@atrio/widgets';
import { IconX } from '@tabler/icons-react';
import { type ReactNode, useRef } from 'react';
import type { EventType } from '../../statistics/event_type';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { ShareDialog } from '../share/share_dialog';
import { PosterFoot } from './poster_foot';
import { drawPoster, savePoster } from './poster_picture';
import css from './share_card_gallery_dialog.module.css';

type GalleryCard = {
  /** The company that made the work. */
  serviceLogo: string;
  serviceName: string;
  workName: string;
  label: string;
  imgSrc: string;
  /** Where the poster's code leads. */
  link: string;
  onClose?: () => void;
  onShare?: () => void;
  onShareFacebook?: () => void;
  onShareLine?: () => void;
  onShareCopyLink?: () => void;
  onShareCancel?: () => void;
  onSave?: () => void;
  onSaveSuccess?: () => void;
};

/** A picture's card with buttons; behind it lies the poster that is shared or saved, with a code in their place. */
export function ShareCardGalleryDialog(card: GalleryCard) {
  const layer = useLayer();
  const poster = useRef<HTMLDivElement>(null);
  /** Tells the caller and the statistics. */
  const tell = (event: EventType, callback?: () => void) => {
    callback?.();
    FirebaseEvent.add(event);
  };

  const close = () => {
    tell('TX_JPYS_GBDJ', card.onClose);
    layer?.close();
  };
  const share = async () => {
    tell('TX_JPYS_FXDJ', card.onShare);
    const picture = await drawPoster(poster.current!);
    if (!picture) return;
    showSheet(
      <ShareDialog
        model={{ type: 'other', link: card.link, poster: picture }}
        onCopyLink={() => tell('TX_JPYS_FX_FZLJDJ', card.onShareCopyLink)}
        onLine={() => tell('TX_JPYS_FX_LINEDJ', card.onShareLine)}
        onFacebook={() => tell('TX_JPYS_FX_FBDJ', card.onShareFacebook)}
        onCancel={() => tell('TX_JPYS_FX_QXDJ', card.onShareCancel)}
      />,
    );
  };
  const save = async () => {
    tell('TX_JPYS_BCDJ', card.onSave);
    if (!(await savePoster(poster.current!))) return;
    tell('TX_JPYS_BCCG', card.onSaveSuccess);
    layer?.close();
    ToastManager.show('保存成功');
  };

  return (
    <div className={css.dialog}>
      <div ref={poster} className={css.card} aria-hidden>
        <Header />
        <Company {...card} />
        <Texts {...card} />
        <Picture {...card} />
        <PosterFoot link={card.link} />
      </div>
      <div className={css.card}>
        <Header>
          <button type="button" className={css.close} aria-label="關閉" onClick={close}>
            <IconX size={24} />
          </button>
        </Header>
        <Company {...card} />
        <Picture {...card} />
        <Texts {...card} />
        <div className={css.buttons}>
          <button type="button" className={css.share} onClick={share}>
            <WrapperImage name="icon/icon_share" size={18} color="#fff" />
            分享
          </button>
          <button type="button" className={css.save} onClick={save}>
            <WrapperImage name="icon/icon_download" size={18} color="#fff" />
            保存
          </button>
        </div>
      </div>
    </div>
  );
}

const Header = ({ children }: { children?: ReactNode }) => (
  <header className={css.header}>
    <WrapperImage name="logo/logo_white" width={140} height={50} />
    <WrapperImage name="logo/logo_slogan" width={110} height={50} />
    {children}
  </header>
);

const Company = ({ serviceLogo, serviceName }: GalleryCard) => (
  <div className={css.company}>
    <DesignImageNetwork
      src={serviceLogo}
      className={css.logo}
      placeholder={<WrapperImage name="placeholder/bg_company_logo" size="100%" />}
      isEager
    />
    <h3 className="line1">{serviceName}</h3>
  </div>
);

const Texts = ({ workName, label }: GalleryCard) => (
  <div className={css.texts}>
    <h3 className="line1">{workName}</h3>
    <p className="line1">{label}</p>
  </div>
);

const Picture = ({ imgSrc }: GalleryCard) => (
  <div className={css.picture}>
    <img src={imgSrc} alt="" draggable={false} />
  </div>
);
