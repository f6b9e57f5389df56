import { u } from '@atrio/toolkit';
import { MarqueeSwiper, WrapperImage } from '@atrio/widgets';
import { IconCaretDownFilled } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import css from './home_app_bar.module.css';
import type { HomeController } from './home_controller';

/** Region, search, customer service and messages. */
export const HomeAppBar = observer(({ home }: { home: HomeController }) => (
  <div className={css.bar}>
    <button type="button" className={css.region} onClick={home.onAddressTap}>
      {home.showRegionName}
      <IconCaretDownFilled size={14} />
    </button>
    <div className={css.search}>
      <WrapperImage name="search/search_icon" size={u(36)} />
      <MarqueeSwiper
        className={css.words}
        texts={home.searchWords.list}
        onChanged={home.searchWords.onRoll}
      />
      <button type="button" aria-label="搜索" onClick={home.onSearchTap} />
    </div>
    <button type="button" className={css.service} aria-label="客服" onClick={home.onServiceTap}>
      <WrapperImage name="home/home_icon_service" size={u(44)} />
    </button>
    <button
      type="button"
      className={css.messages}
      aria-label={`消息 ${home.showUnreadMsgNum}`.trim()}
      onClick={home.onMessageTap}
    >
      <WrapperImage name="home/home_icon_msg" size={u(44)} />
      {home.showUnreadMsgNum && <span className={css.badge}>{home.showUnreadMsgNum}</span>}
    </button>
  </div>
));
