// The home that a board is for: one of the user's decoration profiles.
import { showSheet, WrapperImage } from '@atrio/widgets';
import { useLayoutEffect, useRef, useState } from 'react';
import type { DecorationItem } from '../../models/decoration_data';
import { SheetHead } from '../../widgets/boards';
import css from './board_profile.module.css';

/**
 * Both callbacks get the card that is selected at that moment. The dialog doesn't close itself, so
 * that is left to whoever passes them.
 */
type LinkProps = {
  /** The first one, without it. */
  picked?: DecorationItem;
  /** At least one. */
  profiles: readonly DecorationItem[];
  onEdit: (profile: DecorationItem) => void;
  onLink: (profile: DecorationItem) => void;
};

export function InspirationLinkDecorationDialog({ picked, profiles, onEdit, onLink }: LinkProps) {
  // Looked up by id, because `picked` may be a different object for the same home. The state has
  // to hold an element of `profiles` itself, since the cards below are compared by identity. An
  // unknown or absent `picked` falls back to the first card, which is why the list may not be
  // empty.
  const [selected, select] = useState(profiles.find(({ id }) => id === picked?.id) ?? profiles[0]);
  const list = useRef<HTMLDivElement>(null);
  // A layout effect runs before the browser paints, so the list doesn't visibly jump. With no
  // dependencies it runs on mounting, and a later tap on a card leaves the scroll position alone.
  useLayoutEffect(() => scrollToPicked(list.current!), []);
  return (
    <div className={css.sheet}>
      <SheetHead title="裝修檔案" />
      <div ref={list} className={css.list}>
        {profiles.map((item) => (
          <button key={item.id} type="button" aria-pressed={item === selected} onClick={() => select(item)}>
            <ProfileCard profile={item} />
          </button>
        ))}
      </div>
      <div className={css.bar}>
        <button type="button" onClick={() => onEdit(selected)}>
          編輯
        </button>
        <button type="button" className={css.link} onClick={() => onLink(selected)}>
          關聯
        </button>
      </div>
    </div>
  );
}

/** Moves the list alone: `scrollIntoView` would pull along the sheet, which is still on its way up. */
function scrollToPicked(list: HTMLElement): void {
  // There is a pressed card to find because the initial selection comes out of `profiles`.
  const { offsetTop, offsetHeight } = list.querySelector<HTMLElement>('[aria-pressed=true]')!;
  // Puts the card in the middle. With the card at 900, the list at 60, a list height of 400 and a
  // card height of 100 this gives 900 - 60 - 150 = 690, which leaves 150 above and below the card.
  // Near either end the browser limits the value to what can be scrolled. Both offsets must count
  // from the same ancestor, so giving the list its own positioning would break the sum.
  list.scrollTop = offsetTop - list.offsetTop - (list.clientHeight - offsetHeight) / 2;
}

/**
 * The view without choice: one card in the same sheet, with neither selection nor buttons.
 */
export const showProfile = (profile: DecorationItem) =>
  showSheet(<InspirationViewDecorationDialog profile={profile} />);

const InspirationViewDecorationDialog = ({ profile }: { profile: DecorationItem }) => (
  <div className={css.sheet}>
    <SheetHead title="裝修檔案" />
    <div className={css.list}>
      <ProfileCard profile={profile} />
    </div>
  </div>
);

function ProfileCard({ profile }: { profile: DecorationItem }) {
  const { regionCn, kindCn, roomCn, hallCn, bathCn, budgetValue, size } = profile;
  return (
    <span className={css.card}>
      <span className={css.facts}>
        <span>{regionCn}</span>
        <span>{kindCn}</span>
        <span>{roomCn + hallCn + bathCn}</span>
      </span>
      <span className={css.facts}>
        <span>{budgetValue}萬預算</span>
        <span>{size}坪</span>
      </span>
      <WrapperImage name="user/decoration_archives" className={css.picture} />
    </span>
  );
}
