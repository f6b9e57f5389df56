/*
 * Shows a list of image addresses with a bar to close, download and share. The controller drops
 * empty addresses and keeps the index in view; the browser reports each turn to it, and the bar
 * acts on the picture at that index.
 */
import { BaseController, BasePage } from '@atrio/toolkit';
import { ImageBrowser, showSheet } from '@atrio/widgets';
import { observable } from 'mobx';
import { savePicture } from '../../actions/save_picture';
import { FadingBar, PictureBar } from '../../widgets/pictures';
import { ShareDialog } from '../../widgets/share';

class PlainPicturesController extends BaseController<'ImageBrowserWithDefaultBar'> {
  readonly images = this.args.imageUrls.filter(Boolean);
  @observable accessor index = this.args.imagePageViewIndex ?? 0;

  override onReady(): void {
    // When no address is left there is nothing to show, so the page leaves again by itself.
    if (!this.images.length) this.close();
  }

  onPageChanged = (index: number): void => {
    this.index = index;
  };

  close = (): void => this.pop();
  /**
   * Looks up the index at the tap, as sharing does, so both take the picture in view and not the
   * one opened first.
   */
  save = () => savePicture(this.images[this.index]);
}

/** Pictures of which nothing is known but their addresses, over the whole screen. */
export const ImageBrowserWithDefaultBar = BasePage({
  name: 'ImageBrowserWithDefaultBar',
  title: () => '圖片',
  backgroundColor: 'transparent',
  binding: () => new PlainPicturesController(),
  body: (pictures) => (
    <ImageBrowser
      images={pictures.images}
      index={pictures.index}
      onPageChanged={pictures.onPageChanged}
      onClose={pictures.close}
    >
      <FadingBar at="top" isShown>
        <PictureBar
          onClose={pictures.close}
          onDownload={pictures.save}
          onShare={() => showSheet(<ShareDialog model={{ link: pictures.images[pictures.index] }} />)}
        />
      </FadingBar>
    </ImageBrowser>
  ),
});
