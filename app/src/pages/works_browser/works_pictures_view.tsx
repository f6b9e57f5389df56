/*
 * Lays a work's pictures out over the screen, with the title, the rooms and the actions in bars
 * above and below them. The view keeps no state of its own: it observes the WorksPictures, and
 * taps and swipes go back to the handlers of that object, whose changes draw the view anew.
 * Without a picture there is no long press, download, share or keep button.
 */
import { ImageBrowser, showSheet, WrapperTabBar } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { FadingBar, PictureBar, sharePicture } from '../../widgets/pictures';
import { SaveDialog } from './save_dialog';
import type { WorksPictures } from './works_pictures';
import css from './works_pictures_view.module.css';

type WorksPicturesViewProps = {
  pictures: WorksPictures;
  onClose: () => void;
  /** Another work is in view: only the picture that would come first is needed. */
  isAside?: boolean;
  /** A picture is dragged off the screen; none where such drags lead to another work. */
  onDragAway?: () => void;
};

/** The pictures of a work over the whole screen, with its rooms above them. */
export const WorksPicturesView = observer((props: WorksPicturesViewProps) => {
  const { pictures, onClose, onDragAway, isAside } = props;
  const { hasBars, rooms, picture } = pictures;
  return (
    <ImageBrowser
      images={pictures.images}
      index={pictures.index}
      ahead={isAside ? 0 : 2}
      onPageChanged={pictures.onPageChanged}
      onTap={pictures.onPageTap}
      onLongPress={picture && (() => offerToSave(pictures))}
      onClose={onDragAway}
    >
      <FadingBar at="top" isShown={hasBars}>
        <PictureBar
          title={pictures.title}
          onClose={onClose}
          onDownload={picture && pictures.onDownloadIconTap}
          onShare={picture && (() => share(pictures))}
        />
        {rooms.length > 0 && (
          <WrapperTabBar
            tabs={rooms}
            index={pictures.roomIndex}
            onTap={pictures.onTabBarTap}
            isScrollable
            labelStyle={{ color: '#fff' }}
            unselectedLabelStyle={{ color: 'rgb(255 255 255 / 80%)' }}
            className={css.rooms}
          />
        )}
      </FadingBar>
      {picture && (
        <FadingBar at="bottom" isShown={hasBars}>
          <button type="button" className={css.keep} onClick={pictures.onSaveBtnTap}>
            {picture.isCollect ? '已保存' : '保存到靈感集'}
          </button>
        </FadingBar>
      )}
    </ImageBrowser>
  );
});

/**
 * The model is read at the tap, so the link belongs to the picture that is in view then.
 */
const share = ({ shareModel }: WorksPictures) =>
  sharePicture(shareModel, FirebaseEventV2.worksViewInteractive);

/**
 * A long press can log AT_HD twice: once for opening the sheet, and once more, with a method of
 * its own, for what the user chooses in it.
 */
function offerToSave(pictures: WorksPictures) {
  FirebaseEvent.add('AT_HD', { parameters: { method: '長按保存' } });
  showSheet(
    <SaveDialog
      onSaveToPhone={pictures.onSaveToPhone}
      onSaveToBoard={pictures.onSaveToBoard}
      onShare={() => {
        // The two ways of saving log their method in their own handlers. Sharing does it here,
        // because share also serves the button in the top bar, which is no choice from this sheet.
        FirebaseEvent.add('AT_HD', { parameters: { method: '分享' } });
        share(pictures);
      }}
    />,
  );
}
