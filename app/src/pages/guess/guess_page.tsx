/*
 * Lays out the recommended works as a scrolling list of cards under a title bar. BasePage gets the
 * controller from binding and hands it to the body, which passes it on to each card. A card's
 * appearance, its tap and its collect button each end in a handler of GuessController, so the
 * components here keep no state of their own.
 */
import { BasePage, u } from '@atrio/toolkit';
import {
  Bone,
  NavBar,
  ScrollingList,
  Skeleton,
  WrapperCachedNetworkImage,
  WrapperImage,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ImageModel } from '../../models/image_model';
import { GuessController } from './guess_controller';
import css from './guess_page.module.css';
import type { GuessWorksItem } from './guess_works_item';

/** Works that the platform picked from what the user has looked at. */
export const GuessPage = BasePage({
  name: 'GuessPage',
  binding: () => new GuessController(),
  backgroundColor: 'var(--ground)',
  appBar: () => <NavBar title="猜您喜歡" />,
  // The heading is left out of an empty or failed list, where it would announce works that aren't
  // there.
  body: (guess) => (
    <ScrollingList
      list={guess.list}
      onRefresh={false}
      rowGap={u(24)}
      onAppear={guess.onListItemAppear}
      className={css.list}
      skeleton={<GuessSkeleton />}
      header={
        guess.list.status !== 'empty' &&
        guess.list.status !== 'error' && <p className={css.heading}>根據您的瀏覽歷史為您推薦：</p>
      }
    >
      {(item) => <GuessCard guess={guess} item={item} />}
    </ScrollingList>
  ),
});

type CardProps = { guess: GuessController; item: GuessWorksItem };

/**
 * The button around the name has no handler of its own. Its click, from the keyboard too, bubbles
 * up to the article, which opens the work once; a second handler on the button would open it
 * twice.
 */
const GuessCard = ({ guess, item }: CardProps) => (
  // biome-ignore lint/a11y: the name is the button; taps beside it and on the pictures count as well
  <article className={css.card} onClick={() => guess.onListItemTap(item)}>
    <div className={css.top}>
      <button type="button" className={css.texts}>
        <b className="line2">{item.name}</b>
        <span>{[item.styleCn, item.sizeCn, item.patternCn, item.regionCn].join(' - ')}</span>
      </button>
      <CollectPill guess={guess} item={item} />
    </div>
    <ItemImage images={item.images} />
  </article>
);

/**
 * An observer of its own, so a change of isCollect redraws the pill without the rest of the card.
 */
const CollectPill = observer(({ guess, item }: CardProps) => (
  <button
    type="button"
    className={css.collect}
    aria-pressed={item.isCollect}
    onClick={(event) => {
      // The pill lies inside the clickable article: without this, collecting a work would also log
      // a click and open it.
      event.stopPropagation();
      void guess.onCollectTap(item);
    }}
  >
    <WrapperImage
      name={item.isCollect ? 'icon/icon_collect_white_fill' : 'icon/icon_collect_grey'}
      size={16}
      color={item.isCollect ? '#fff' : '#b6b6b6'}
    />
    收藏
  </button>
));

/**
 * Keyed by the picture's id, so the ids must differ within one work.
 */
const ItemImage = ({ images }: { images: readonly ImageModel[] }) => (
  <div className={css.pictures}>
    {images.map(({ id, url }) => (
      <WrapperCachedNetworkImage key={id} url={url} className={css.picture} />
    ))}
  </div>
);

/**
 * Borrows the classes of the real card, so a change to their spacing moves the placeholders along
 * with it.
 */
const GuessSkeleton = () => (
  <div className={css.list}>
    <Skeleton count={4} gap={24}>
      <div className={css.card}>
        <div className={css.top}>
          <span className={css.texts}>
            <Bone width={200} height={24} />
            <Bone width={400} height={24} />
          </span>
          <Bone width={130} height={60} radius={40} />
        </div>
        <div className={css.pictures}>
          <Bone width={275} height={206} radius={8} />
          <Bone width={275} height={206} radius={8} />
        </div>
      </div>
    </Skeleton>
  </div>
);
