import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { userInfoManager } from '../../user';
import css from './company_logo.module.css';

type PictureProps = {
  url: string;
  /** In design units. */
  size: number;
  hasRing?: boolean;
};

/** A company's logo in a circle; a house for companies without one. */
export const CompanyLogo = (props: PictureProps) => draw(props, 'placeholder/bg_company_logo');

/** Somebody's picture in a circle; a drawn head for those without one. */
export const PersonPicture = (props: PictureProps) => draw(props, 'icon/icon_avatar');

/** Whom one chats with: designers write with people, people with companies. */
export const PeerPicture = (props: PictureProps) =>
  userInfoManager.role === 'Designer' ? PersonPicture(props) : CompanyLogo(props);

function draw({ url, size, hasRing }: PictureProps, nothing: string) {
  const placeholder = <WrapperImage name={nothing} size="100%" />;
  return (
    <WrapperCachedNetworkImage
      url={url}
      className={hasRing ? css.ringed : css.logo}
      style={{ width: u(size), height: u(size) }}
      background="#f6f6f6"
      placeholder={url ? undefined : placeholder}
      errorWidget={placeholder}
    />
  );
}
