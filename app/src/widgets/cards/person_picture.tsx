import { observer } from 'mobx-react-lite';
import { userInfoManager } from '../../user';
import { CompanyLogo, type LogoProps } from './company_logo';

/** Somebody's picture in a circle; a drawn head for those without one. */
export const PersonPicture = (props: LogoProps) => <CompanyLogo {...props} placeholder="icon/icon_avatar" />;

/** Whom one chats with: designers write with people, people with companies. */
export const PeerPicture = observer((props: LogoProps) =>
  userInfoManager.role === 'Designer' ? <PersonPicture {...props} /> : <CompanyLogo {...props} />,
);
