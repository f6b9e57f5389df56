/*
 * Draws the header as a box of fixed height with more content than fits in it: an upper part from
 * the top banner down to the small company banner, and the large company block after it. The
 * height comes from `maxHeaderHeight` and changes only with `hasTopBanner`, about 727 units
 * without a top banner and 1017 with one. What is shown comes from HomeHeader, and taps and
 * appearances go back to its handlers. The ref gives the outer element to the caller, whose scroll
 * handling can then move the blocks without drawing them again.
 */
import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage, watchAppearance } from '@atrio/widgets';
import { IconChevronRight } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type ReactNode, type Ref, useEffect, useRef } from 'react';
import { entrances, type HomeHeader } from './home_header';
import { cherryPickSmallBox, maxHeaderHeight } from './home_header_shape';
import css from './home_header_view.module.css';
import { ItemTopBanner } from './item_top_banner';

type HeaderProps = { header: HomeHeader };

/** Its blocks move by the variables that `followScroll` sets. */
export const HomeHeaderView = observer(({ header, ref }: HeaderProps & { ref: Ref<HTMLDivElement> }) => (
  <div ref={ref} className={css.header} style={{ height: u(maxHeaderHeight(header.hasTopBanner)) }}>
    <div className={css.upper}>
      {header.hasTopBanner && (
        <div className={css.banner}>
          {header.topBanner ? (
            <ItemTopBanner
              model={header.topBanner}
              onTap={header.onTopBannerTap}
              onAppear={header.onTopBannerAppear}
            />
          ) : (
            <i className={css.loading} />
          )}
        </div>
      )}
      <Appearing className={css.entrances} onAppear={header.onEntranceAppear}>
        {entrances.map(({ title, icon }, index) => (
          <button key={title} type="button" onClick={() => header.onEntranceIconTap(index)}>
            <WrapperImage name={`home/${icon}`} size={u(80)} />
            {title}
          </button>
        ))}
      </Appearing>
      <HomeTitle title="裝修攻略" subtitle="全部裝修攻略" onTap={header.onStrategyMoreTap} />
      <StrategyStrip header={header} />
      <button
        type="button"
        className={css.small}
        style={{ height: u(cherryPickSmallBox) }}
        aria-label="Atrio 優選公司"
        onClick={header.onCherryPickTap}
      >
        <WrapperImage name="home/home_cherry_pick0" loading="lazy" />
      </button>
    </div>
    <Appearing className={css.big} onAppear={header.onCherryPickAppear}>
      <HomeTitle title="Atrio室內設計" subtitle="全部優選公司" onTap={header.onCherryPickTap}>
        <WrapperImage name="home/home_icon_cherry_pick" width={u(92)} height={u(40)} />
      </HomeTitle>
      <div className={css.pictures}>
        {['安心服務', '真實口碑'].map((title, index) => (
          <button
            key={title}
            type="button"
            aria-label={title}
            onClick={() => header.onCherryPickItemTap(index)}
          >
            <WrapperImage name={`home/home_cherry_pick${index + 1}`} loading="lazy" />
          </button>
        ))}
      </div>
    </Appearing>
  </div>
));

/**
 * `onAppear` should be the same function from one render to the next, like the fields of
 * HomeHeader. An arrow written in place would end the watch and begin a new one with each drawing.
 */
type AppearingProps = { className: string; onAppear: () => void; children: ReactNode };

/** Tells each time a block has come wholly into view. */
function Appearing({ className, onAppear, children }: AppearingProps) {
  const root = useRef<HTMLDivElement>(null);
  // The element is there by the time an effect runs, since the div is always drawn, which makes
  // the `!` hold. What `watchAppearance` returns is handed to React as the cleanup, so the watch
  // ends with the component or when `onAppear` changes.
  useEffect(() => watchAppearance(root.current!, onAppear), [onAppear]);
  return (
    <div ref={root} className={className}>
      {children}
    </div>
  );
}

/**
 * The children stand between the title and the subtitle. The whole row is one button, so they must
 * not hold buttons of their own.
 */
type HomeTitleProps = { title: string; subtitle: string; onTap: () => void; children?: ReactNode };

/** The title of a block; a tap anywhere on it shows all that belongs there. */
const HomeTitle = ({ title, subtitle, onTap, children }: HomeTitleProps) => (
  <button type="button" className={css.title} onClick={onTap}>
    <b>{title}</b>
    {children}
    <span className={css.more}>
      {subtitle}
      <IconChevronRight size={16} />
    </span>
  </button>
);

/**
 * Given out by position and begun again after the last: the fourth group has index 3, and 3 % 3 is
 * 0, so it gets the first colour. The strip shows three empty cards while the list of groups is
 * empty, and a group without entries still gets its card, with an empty picture address and no
 * second line of text.
 */
const strategyColors = ['#ccc18b', '#b0c1c0', '#98a791'];

/** A card for each group of the decoration guide, with the first of its entries. */
const StrategyStrip = observer(({ header }: HeaderProps) => (
  <div className={css.strategy}>
    {!header.strategyList.length && [0, 1, 2].map((index) => <i key={index} className={css.loading} />)}
    {header.strategyList.map(({ id, name, children: [child] }, index) => (
      <button
        key={id}
        type="button"
        style={{ background: strategyColors[index % strategyColors.length] }}
        onClick={() => header.onStrategyItemTap(child, index)}
      >
        <span className="fs14">{name}</span>
        <span className="fs12 fw5 line1">{child?.name}</span>
        <WrapperCachedNetworkImage
          className={css.picture}
          url={child?.banners[0]?.cover_img ?? ''}
          aspectRatio={1.3}
        />
      </button>
    ))}
  </div>
));
