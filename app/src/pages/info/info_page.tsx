/*
 * Shows the user's data as a column of rows. Rows with a tap handler can be changed, the member ID
 * and the mobile number cannot. The three text rows pass a key to `onFieldTap`, and these keys are
 * the same ones that the edit page switches on, so they must be renamed together.
 */
import { BasePage } from '@atrio/toolkit';
import { NavBar, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import type { ReactNode } from 'react';
import { InfoController } from './info_controller';
import css from './info_page.module.css';

/** The signed-in user's own data. */
export const InfoPage = BasePage({
  name: 'InfoPage',
  binding: () => new InfoController(),
  appBar: (page) => <NavBar title="個人資料" onBackTap={page.onBackTap} />,
  body: (page) => {
    const { user } = page;
    return (
      <>
        <InfoRow title="頭像" onTap={page.onAvatarTap}>
          <Avatar url={user.avatar} />
        </InfoRow>
        <InfoRow title="暱稱" onTap={() => page.onFieldTap('nickname')}>
          {user.nickname}
        </InfoRow>
        <InfoRow title="會員ID">{user.id}</InfoRow>
        <InfoRow title="地區" onTap={() => page.onFieldTap('address')}>
          {user.regionName}
        </InfoRow>
        <InfoRow title="行動電話">{user.mobile}</InfoRow>
        <InfoRow title="個性簽名" onTap={() => page.onFieldTap('signature')}>
          {user.signature}
        </InfoRow>
      </>
    );
  },
});

type InfoRowProps = {
  title: string;
  /** Without it the value stays as it is. */
  onTap?: () => void;
  children: ReactNode;
};

/**
 * `onTap` decides two things at once: the arrow, and whether the row is a real button or a plain
 * `div`. A row without it therefore takes no focus and promises no tap.
 */
const InfoRow = ({ title, onTap, children }: InfoRowProps) => {
  const content = (
    <>
      {title}
      <span className={css.value}>{children}</span>
      {onTap && <WrapperImage name="icon/icon_arrow_right" size="14px" color="var(--ink3)" />}
    </>
  );
  return onTap ? (
    <button type="button" className={css.row} onClick={onTap}>
      {content}
    </button>
  ) : (
    <div className={css.row}>{content}</div>
  );
};

/**
 * The same default picture covers both the time until the avatar is there and an avatar that can't
 * be loaded.
 */
const Avatar = ({ url }: { url: string }) => {
  const nobody = <WrapperImage name="user_avatar_default" size="100%" />;
  return (
    <WrapperCachedNetworkImage url={url} className={css.avatar} placeholder={nobody} errorWidget={nobody} />
  );
};
