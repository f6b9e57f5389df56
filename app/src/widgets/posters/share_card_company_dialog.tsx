import { ToastManager, useLayer } from '@atrio/toolkit';
import { DesignImageNetwork, WrapperImage } from '@atrio/widgets';
import { useRef } from 'react';
import { ShareManager } from '../../actions/share_ext';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { PosterFoot } from './poster_foot';
import { drawPoster, savePoster } from './poster_picture';
import css from './share_card_company_dialog.module.css';

type CompanyCard = {
  companyId: number;
  logo: string;
  companyName: string;
  /** A line under the name. */
  shareLabel: string;
  /** The first four are shown. */
  posterImages: string[];
  /** Where the poster's code leads. */
  shareUrl: string;
  /** Told of a tap on the target, before anything is drawn. */
  onFacebook?: () => void;
  onDownload?: () => void;
};

/** A company's poster, and where it can go. */
export function ShareCardCompanyDialog({ onFacebook, onDownload, ...card }: CompanyCard) {
  const layer = useLayer();
  const poster = useRef<HTMLDivElement>(null);

  const share = async () => {
    onFacebook?.();
    const picture = await drawPoster(poster.current!);
    if (!picture) return;
    const { companyId, shareUrl: link } = card;
    const model = { type: 'company', link, poster: picture, sourceId: String(companyId) } as const;
    if (await ShareManager.shareToFacebook(model)) layer?.close(); // else it can still be saved
  };
  const save = async () => {
    onDownload?.();
    if (!(await savePoster(poster.current!))) return;
    FirebaseEvent.add('SXFX_FXBC_N');
    layer?.close();
    ToastManager.show('保存成功');
  };

  return (
    <>
      <div className={css.place}>
        <div ref={poster} className={css.poster}>
          <CompanyPoster {...card} />
        </div>
      </div>
      <div className={css.panel}>
        <h2 className={css.title}>分享到</h2>
        <div className={css.targets}>
          <button type="button" onClick={share}>
            <WrapperImage name="share/icon_share_fb" className={css.icon} />
            Facebook
          </button>
          <button type="button" onClick={save}>
            <WrapperImage name="share/icon_share_post" className={css.icon} />
            下載海報
          </button>
        </div>
        <button type="button" className={css.cancel} onClick={() => layer?.close()}>
          取消
        </button>
      </div>
    </>
  );
}

const CompanyPoster = ({ logo, companyName, shareLabel, posterImages, shareUrl }: CompanyCard) => (
  <>
    <header className={css.header}>
      <WrapperImage name="logo/logo_white" className={css.logo} />
      <WrapperImage name="logo/logo_slogan" className={css.slogan} />
    </header>
    <div className={css.content}>
      <DesignImageNetwork
        src={logo}
        className={css.companyLogo}
        placeholder={<WrapperImage name="placeholder/bg_company_logo" size="100%" />}
        isEager
      />
      <div className={css.company}>
        <h3 className={`${css.name} line1`}>{companyName}</h3>
        {shareLabel && <p className={css.label}>{shareLabel}</p>}
        <div className={css.pictures}>
          {posterImages.slice(0, 4).map((src, i) => (
            <DesignImageNetwork key={i} src={src} className={css.picture} background="#e6e6e6" isEager />
          ))}
        </div>
      </div>
    </div>
    <PosterFoot link={shareUrl} />
  </>
);
