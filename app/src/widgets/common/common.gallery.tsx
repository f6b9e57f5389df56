import type { Gallery } from '../../gallery/gallery';
import { CopySelection } from './copy_selection';
import { LeftIconButton } from './left_icon_button';

export const gallery: Gallery = {
  title: 'Common',
  demos: {
    LeftIconButton: () => (
      <div style={{ padding: 16 }}>
        <LeftIconButton imageName="icon_eye" text="1,024" />
        <LeftIconButton imageName="icon_like" text="87" />
        <LeftIconButton
          imageName="icon_love_press"
          path="comment/"
          text="點贊"
          iconWidth={18}
          className="ink2"
        />
      </div>
    ),
    'CopySelection: hold the name down': () => (
      <div style={{ padding: '40px 16px 16px' }}>
        <CopySelection text="木日空間設計">
          <b className="fs16">木日空間設計</b>
        </CopySelection>
      </div>
    ),
  },
};
