/*
 * Shows one chat picture over the whole screen, with buttons to close, save and share it. The
 * address comes with the page's arguments, and all three uses take it from the controller. The
 * chat pushes this page as not opaque, and with the transparent background it can shine through.
 */
import { permissions } from '@atrio/plugins';
import { BaseController, BasePage, ToastManager } from '@atrio/toolkit';
import { CloseButton, ImageBrowser, showSheet, WrapperImage } from '@atrio/widgets';
import { savePicture } from '../../actions/save_picture';
import { ShareDialog } from '../../widgets/share';
import css from './chat_image_view_page.module.css';

class ChatImageViewController extends BaseController<'ChatImageViewPage'> {
  readonly url = this.args.chat_image_view_url;

  readonly onDownloadClick = async (): Promise<void> => {
    // Permission is asked at each tap, before anything is saved. A refusal ends in the toast.
    if (await permissions.request('photos')) await savePicture(this.url);
    else ToastManager.show('保存失敗，請檢查相關權限');
  };

  readonly onShareClick = (): void => {
    // Shares the picture's address as a link, not the picture itself.
    showSheet(<ShareDialog model={{ link: this.url }} />, { radius: 10 });
  };
}

/** A picture of a chat over the whole screen. */
export const ChatImageViewPage = BasePage({
  name: 'ChatImageViewPage',
  title: () => '圖片',
  backgroundColor: 'transparent',
  binding: () => new ChatImageViewController(),
  // The browser takes a list, so the single picture is wrapped in one. Its own onClose leads to
  // the same pop as leaving the page.
  body: (view) => (
    <ImageBrowser images={[view.url]} maxScale={4} onClose={() => view.pop()}>
      <div className={css.bar}>
        <CloseButton size="20px" color="#fff" />
        <button type="button" aria-label="下載" onClick={view.onDownloadClick}>
          <WrapperImage name="icon/icon_download" size="20px" color="#fff" />
        </button>
        <button type="button" aria-label="分享" onClick={view.onShareClick}>
          <WrapperImage name="icon/icon_share" size="20px" color="#fff" />
        </button>
      </div>
    </ImageBrowser>
  ),
});
