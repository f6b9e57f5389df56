/*
 * Draws a popup as a card and ties its controls to closing or to following its link. One whose
 * component is "image" becomes a picture that is itself the button; the others become a
 * `TextCard`. Both kinds share the same `close` and `jump`, so a tap is reported in the same way
 * whichever card is drawn.
 */
import { useLayer } from '@atrio/toolkit';
import { WrapperImage, watchAppearance } from '@atrio/widgets';
import { useEffect, useRef, useState } from 'react';
import { appJump } from '../actions/app_jump_manager';
import { shellServices } from '../actions/shell_services';
import type { PopupItemModel } from './popup_model';
import css from './popup_widget.module.css';
import { TextCard } from './text_card';

/** The card of a popup: a picture that can be tapped, or texts with buttons. */
export function PopupWidget({ popup }: { popup: PopupItemModel }) {
  const { component, title, content, img_url, button, is_closed } = popup;
  const layer = useLayer();
  const card = useRef<HTMLDivElement>(null);
  // The arrow function returns what `watchAppearance` returns, so React runs that as the cleanup.
  // The card's div is drawn in either case, so the ref is set when the effect runs.
  useEffect(() => watchAppearance(card.current!, () => shellServices.saveBehavior(popup.exposure)), [popup]);

  const close = () => layer?.close();
  const jump = () => {
    close();
    shellServices.saveBehavior(popup.click);
    appJump(popup.appJumpModel);
  };
  // "confirm" only changes the look: a button of another type than "cancel" jumps as well. One or
  // two are passed on, none gives undefined, and three or more give an empty list.
  const buttons = button.map(({ text, type }) => ({
    text,
    isMain: type === 'confirm',
    onClick: type === 'cancel' ? close : jump,
  }));
  const hasPicture = component === 'component' && img_url && (title || content);

  return (
    <div ref={card} className={css.card}>
      {component === 'image' ? (
        <PictureCard popup={popup} close={close} jump={jump} />
      ) : (
        <TextCard
          title={title}
          content={content}
          buttons={buttons.length > 2 ? [] : buttons.length ? buttons : undefined}
          onClose={is_closed ? close : undefined}
        >
          {hasPicture && <img src={img_url} alt="" />}
        </TextCard>
      )}
    </div>
  );
}

type PictureCardProps = { popup: PopupItemModel; close: () => void; jump: () => void };

function PictureCard({ popup: { img_url, title, is_closed }, close, jump }: PictureCardProps) {
  // After a failed load the name stands in for the picture, and the button still jumps.
  const [isBroken, setIsBroken] = useState(false);
  const name = title || '查看詳情';
  return (
    <>
      <button type="button" className={css.picture} onClick={jump}>
        {isBroken ? <span>{name}</span> : <img src={img_url} alt={name} onError={() => setIsBroken(true)} />}
      </button>
      {is_closed === 1 && (
        <button type="button" className={css.closeBelow} aria-label="關閉" onClick={close}>
          <WrapperImage name="common/icon_close_round_2_q" size="100%" />
        </button>
      )}
    </>
  );
}
