/*
 * Draws the viewer from its controller: swipes, taps and long presses in the browser go back to
 * it, and its index and bars then redraw the page. Of the two bars over the picture, the upper one
 * closes, downloads and shares, and the lower one leads to the company and the work or keeps the
 * picture. A long press opens a sheet that offers to save it.
 */
import { BasePage } from '@atrio/toolkit';
import { ImageBrowser, showSheet } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { FadingBar, PictureBar, sharePicture } from '../../widgets/pictures';
import { ImageSaveDialog } from './image_save_dialog';
import { PictureViewerController } from './picture_viewer_controller';
import css from './picture_viewer_page.module.css';

/** Pictures from a board or a history over the whole screen. */
export const PictureViewerPage = BasePage({
  name: 'PictureViewerPage',
  title: () => '圖片',
  backgroundColor: 'transparent',
  binding: () => new PictureViewerController(),
  // Draws nothing without a picture, as on a page that is about to close itself; Foot relies on
  // that.
  body: (viewer) =>
    viewer.picture && (
      <ImageBrowser
        images={viewer.pictures.map(({ watermarkUrl }) => watermarkUrl)}
        index={viewer.index}
        onPageChanged={viewer.onPageChanged}
        onTap={viewer.onPageTap}
        onLongPress={() => offerToSave(viewer)}
        onClose={() => viewer.pop()}
      >
        <FadingBar at="top" isShown={viewer.hasBars}>
          <PictureBar
            onClose={viewer.onCloseIconTap}
            onDownload={viewer.onDownloadIconTap}
            onShare={() => share(viewer)}
          />
        </FadingBar>
        <FadingBar at="bottom" isShown={viewer.hasBars}>
          <Foot viewer={viewer} />
        </FadingBar>
      </ImageBrowser>
    ),
});

/**
 * An observer of its own, so that a change in what it reads from MobX can redraw the foot alone.
 */
const Foot = observer(({ viewer }: { viewer: PictureViewerController }) => {
  const { company, isCollect } = viewer.picture!;
  return (
    <div className={css.foot}>
      <button type="button" className={css.company} onClick={viewer.onCompanyTap}>
        <CompanyLogo url={company.logoUrl} size={64} />
        <span>{company.name}</span>
      </button>
      <div className={css.buttons}>
        <button type="button" className={css.work} onClick={viewer.onWorksBtnTap}>
          查看完整作品
        </button>
        <button type="button" className={css.keep} onClick={viewer.onSaveBtnTap}>
          {isCollect ? '已保存' : '保存到靈感集'}
        </button>
      </div>
    </div>
  );
});

/**
 * The model is read at the tap, so it is that of the picture then shown.
 */
const share = ({ shareModel }: PictureViewerController) =>
  sharePicture(shareModel, FirebaseEventV2.imageViewInteractive);

/**
 * The handler can be taken out of the controller because it is an arrow function and keeps its
 * this.
 */
function offerToSave({ onSaveToPhone }: PictureViewerController) {
  FirebaseEvent.add('KT_CA');
  showSheet(<ImageSaveDialog onSave={onSaveToPhone} onCancel={() => FirebaseEvent.add('KT_CA_QXDJ')} />);
}
