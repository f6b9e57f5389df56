/*
 * Draws one card: the work's pictures, the tabs of its rooms, its labels and its buttons. Gestures
 * go to the page's controller, which changes the card or acts on the work, and the observers draw
 * what has changed. A swipe and a tap on a room both end in `card.page`; image, index and room are
 * derived from it, so the browser and the tabs can't drift apart.
 */
import { numberFormat } from '@atrio/basics';
import { u } from '@atrio/toolkit';
import { ButtonsTabBar, ImageBrowser, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { CSSProperties } from 'react';
import type { WorksDetailItem } from '../../models/works_detail_item';
import type { PictureCard } from './picture_card';
import css from './picture_card_view.module.css';
import type { PictureDetailController } from './picture_detail_controller';

type CardProps = { page: PictureDetailController; card: PictureCard };

/** A work seen from one of its pictures: the others beside it, its rooms, and what one can do with it. */
export const PictureCardView = observer(({ page, card }: CardProps) => {
  const { work } = card.picture;
  // True for the cards after the one in view. Further down `|| undefined` leaves the attribute out
  // for the others, as React would write false as the text "false", and a selector for the bare
  // attribute would still match.
  const isBelow = page.cards.indexOf(card) > page.index;
  // A missing or zero aspect ratio becomes 1, so the stylesheet gets a usable number in any case.
  // Only the card in view gives its browser an `ahead` of 2; the other cards give 0.
  return (
    <article className={css.card} aria-label={work.name} data-below={isBelow || undefined}>
      <div className={css.frame}>
        <div className={css.pictures} style={{ '--ratio': card.image.aspectRatio || 1 } as CSSProperties}>
          <ImageBrowser
            images={card.images}
            index={card.page}
            onPageChanged={(index) => page.onImagePageChanged(card, index)}
            ahead={page.card === card ? 2 : 0}
            background="transparent"
          />
        </div>
      </div>
      <div className={css.foot}>
        <Rooms page={page} card={card} />
        <div className={css.info}>
          <h2 className="line2">{work.name}</h2>
          <div className={css.labels}>
            {labelText(work).map((label) => (
              <span key={label}>{label}</span>
            ))}
            <button type="button" onClick={page.onMoreWorksTap}>
              更多作品
              <WrapperImage name="icon/icon_arrow_right" size={u(20)} color="var(--ink3)" />
            </button>
          </div>
          <Buttons page={page} work={work} />
        </div>
      </div>
    </article>
  );
});

/**
 * Fields that the work leaves empty drop out, so no blank label is drawn, and the rest keep this
 * order.
 */
const labelText = ({ regionCn, styleCn, sizeCn, roomCn, budgetCn }: WorksDetailItem) =>
  [regionCn, styleCn, sizeCn, roomCn, budgetCn].filter(Boolean);

/** The chosen one tells how many pictures it has, and which of them is in view. */
const Rooms = observer(({ page, card }: CardProps) => {
  const rooms = card.picture.work.sortSpaceList;
  // Without rooms there is nothing for roomIndex to point at, so the whole bar is left out.
  if (!rooms.length) return null;
  return (
    <ButtonsTabBar
      className={css.rooms}
      tabs={rooms.map(({ name, fromIndex, toIndex }, index) => {
        if (index !== card.roomIndex) return <span key={name}>{name}</span>;
        // Both ends belong to the room, hence the one more: from 0 to 1 are 2 pictures.
        const count = toIndex - fromIndex + 1;
        // Runs from 0 at the room's first picture to 1 at its last. In a room from 2 to 5 with
        // picture 3 in view it is (3 - 2) / (4 - 1), a third. A room of one picture would divide
        // by 0; with the 1 it gives 0 / 1 = 0.
        const at = (card.index - fromIndex) / Math.max(count - 1, 1);
        return (
          <span key={name} className={css.chosen} style={{ '--count': count, '--at': at } as CSSProperties}>
            {name} · {count}
          </span>
        );
      })}
      index={card.roomIndex}
      onTap={(room) => page.onTabBarTap(card, room)}
      height={52}
      padding={16}
      selectedDecoration={{ background: 'rgb(0 0 0 / 60%)', border: '1px solid rgb(255 255 255 / 30%)' }}
      unselectedDecoration={{
        background: 'rgb(0 0 0 / 30%)',
        color: '#fff',
        border: '1px solid rgb(255 255 255 / 30%)',
      }}
    />
  );
});

type CountButtonProps = {
  icons: { on: string; off: string };
  word: string;
  count: number;
  isOn: boolean;
  onTap: () => void;
};

/** Few are none: so little says more against a work than for it. */
const CountButton = ({ icons, word, count, isOn, onTap }: CountButtonProps) => {
  // With 5 the text stays empty and the word is shown instead; from 6 on the formatted number is
  // shown. The aria-label keeps the word in both cases, since a number alone wouldn't tell what
  // the button does, and trim takes off the space that an empty text leaves.
  const text = count > 5 ? numberFormat(count) : '';
  return (
    <button type="button" aria-label={`${word} ${text}`.trim()} aria-pressed={isOn} onClick={onTap}>
      <WrapperImage name={isOn ? icons.on : icons.off} color={isOn ? '#ff9800' : 'var(--ink)'} size={u(48)} />
      {text || word}
    </button>
  );
};

/**
 * The handlers are given no work: they act on the card at `page.index`, so `work` only decides
 * what is shown here. Counts and marks are read inside an observer of their own, so a change to
 * them need not draw the pictures again.
 */
const Buttons = observer(({ page, work }: { page: PictureDetailController; work: WorksDetailItem }) => (
  <div className={css.buttons}>
    <button type="button" onClick={page.onDownloadTap}>
      <WrapperImage name="icon/icon_download" size={u(48)} />
      下載
    </button>
    <CountButton
      icons={{ on: 'icon/icon_praise_red', off: 'icon/icon_praise_grey' }}
      word="點讚"
      count={work.favorCount}
      isOn={work.isFavor}
      onTap={page.onPraiseTap}
    />
    <CountButton
      icons={{ on: 'icon/icon_star', off: 'icon/icon_star_outline' }}
      word="收藏"
      count={work.collectCount}
      isOn={work.isCollect}
      onTap={page.onCollectTap}
    />
    <button type="button" className={css.quotation} onClick={page.onQuotedPriceTap}>
      同款報價
    </button>
  </div>
));
