/*
 * Draws the guide's header: the title, and a button for each banner once bannerList is filled. The
 * ref must end up on the header element, since linkLists measures its height and slides its
 * parent.
 */
import { PageTitle } from '@atrio/toolkit';
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import type { StrategyController } from './strategy_controller';
import css from './strategy_top_banner.module.css';

/**
 * Given out by position, starting over at the end: the fourth banner, index 3, gets the first
 * colour again.
 */
const bannerColors = ['#a89b89', '#93a18b', '#c7a181'];

type TopBannerProps = { strategy: StrategyController; ref: Ref<HTMLElement> };

export const TopBanner = observer(({ strategy, ref }: TopBannerProps) => (
  <header ref={ref} className={css.header}>
    <PageTitle>實用裝修攻略：跟著裝潢不踩雷</PageTitle>
    <div className={css.banners}>
      {strategy.bannerList.map((banner, index) => (
        <button
          key={banner.id}
          type="button"
          className={css.banner}
          style={{ background: bannerColors[index % bannerColors.length] }}
          onClick={() => strategy.onBannerTap(banner)}
        >
          <WrapperCachedNetworkImage url={banner.coverImg} className={css.picture} isEager />
          <b>{banner.title}</b>
          <span>{banner.text}</span>
        </button>
      ))}
    </div>
  </header>
));
