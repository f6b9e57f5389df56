/*
 * Fills the top of a company's page with pictures, films, YouTube films or a default picture. The
 * first background item chooses the branch for the whole list. The pictures run in a shared
 * carousel that reports the index in view; their parent keeps it in state and passes it back to
 * the covers, so that only the current one moves.
 */
import {
  FractionRectPaginationBuilder,
  Swiper,
  useCssVariables,
  WrapperCachedNetworkImage,
  WrapperImage,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import type { CompanyBackgroundModel } from '../../models/company_details_model';
import type { CompanyDetailsController } from './company_details_controller';
import { hasServiceGuarantee } from './company_details_texts';
import css from './company_header.module.css';
import { HeaderFilms } from './header_films';
import { HeaderYoutube } from './header_youtube';

/** Pictures or films of the company; the first one decides which. */
export const CompanyHeader = observer(({ company }: { company: CompanyDetailsController }) => {
  // Behind the bars nothing needs to move.
  const root = useCssVariables(() => ({ '--zoom': company.areTabsClear ? 'paused' : 'running' }));
  const { newBackground } = company.info;
  const [first] = newBackground;
  // Items without a videoId are left out here, and if none remains the two YouTube cases show the
  // default picture instead of an empty carousel.
  const youtubeItems = newBackground.filter(({ videoId }) => videoId);
  const header = (): ReactNode => {
    // Origin and type are joined into one key: 'system' and 'image' give 'system-image'. An empty
    // list leaves first undefined, which the guard passes on to the default case instead of
    // throwing.
    switch (first && `${first.backgroundFrom}-${first.type}`) {
      case 'system-image':
        return <HeaderPictures items={newBackground} company={company} />;
      case 'local-video':
        return <HeaderFilms items={newBackground} />;
      case 'system-video':
      case 'link-video':
        return youtubeItems.length ? <HeaderYoutube items={youtubeItems} /> : <DefaultHeader />;
      default:
        return <DefaultHeader />;
    }
  };
  // React would write a false data attribute out as "false", which a selector for its mere
  // presence still matches. Undefined leaves the attribute off.
  return (
    <div ref={root} className={css.header} data-guaranteed={hasServiceGuarantee(company.info) || undefined}>
      {header()}
    </div>
  );
});

const DefaultHeader = () => (
  <WrapperImage name="company/company_detail_top_default" size="100%" className={css.zoom} />
);

/** Stands until the company is known. */
export const HeaderSkeleton = () => (
  <div className={css.header}>
    <DefaultHeader />
  </div>
);

type HeaderPicturesProps = { items: readonly CompanyBackgroundModel[]; company: CompanyDetailsController };

function HeaderPictures({ items, company }: HeaderPicturesProps) {
  // Starts at 0, so the first cover already moves before the carousel has reported a change.
  const [index, setIndex] = useState(0);
  return (
    <HeaderSwiper itemCount={items.length} delay={5000} onIndexChanged={setIndex}>
      {(place) => (
        <button
          type="button"
          className={css.slide}
          aria-label={`圖片 ${place + 1}`}
          onClick={() => company.open(items[place].appJumpModel, '圖片點擊')}
        >
          <HeaderCover url={items[place].coverImg.url} isCurrent={place === index} />
        </button>
      )}
    </HeaderSwiper>
  );
}

/** Comes slowly nearer, and goes back, while it is the one in view. */
export const HeaderCover = ({ url, isCurrent }: { url: string; isCurrent: boolean }) => (
  <WrapperCachedNetworkImage
    url={url}
    isEager
    className={css.zoom}
    style={{ animationPlayState: isCurrent ? undefined : 'paused' }}
  />
);

/**
 * The carousel keeps no index for its parent: whoever needs to know the current slide must store
 * what onIndexChanged reports. While isResting is true, autoplay is off.
 */
type HeaderSwiperProps = {
  itemCount: number;
  /** Milliseconds that each stands. */
  delay: number;
  isResting?: boolean;
  onIndexChanged: (index: number) => void;
  children: (index: number) => ReactNode;
};

/** The carousel of all three kinds of header, with its counter. */
export const HeaderSwiper = ({
  itemCount,
  delay,
  isResting = false,
  onIndexChanged,
  children,
}: HeaderSwiperProps) => (
  <Swiper
    itemCount={itemCount}
    itemBuilder={children}
    autoplay={!isResting}
    autoplayDelay={delay}
    onIndexChanged={onIndexChanged}
    label="公司照片與影片"
    pagination={(config) => <FractionRectPaginationBuilder {...config} className={css.counter} />}
  />
);
