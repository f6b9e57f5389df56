/*
 * Draws one popup inside its layer and reports what becomes of it. The card's appearance sends the
 * exposure, and a tap that leads on sends the click, both through `shellServices`. `PopupWidget`
 * owns closing and jumping and hands them to the picture or the text card, which only decide what
 * triggers them.
 */
import { useLayer } from '@atrio/toolkit';
import { WrapperImage, watchAppearance } from '@atrio/widgets';
import { useEffect, useRef } from 'react';
import { appJump } from '../../common/jump/app_jump_manager';
import { shellServices } from '../shell_services';
import type { PopupItemModel } from './popup_model';
import css from './popup_widget.module.css';

/** The card of a popup: a picture that can be tapped, or texts with buttons. */
export function PopupWidget({ popup }: { popup: PopupItemModel }) {
  const layer = useLayer();
  const card = useRef<HTMLDivElement>(null);
  // Tied to the card's appearance, not to rendering, so a re-render with the same popup doesn't
  // set up a second watch.
  useEffect(() => watchAppearance(card.current!, () => shellServices.saveBehavior(popup.exposure)), [popup]);

  const close = () => layer?.close();
  // The popup goes first, and the jump comes last, after the click is handed over. Closing by
  // itself reports no click.
  const jump = () => {
    close();
    shellServices.saveBehavior(popup.click);
    appJump(popup.appJumpModel);
  };
  const parts = { popup, close, jump };
  return (
    <div ref={card} className={css.card}>
      {popup.component === 'image' ? <PictureCard {...parts} /> : <TextCard {...parts} />}
    </div>
  );
}

type CardProps = { popup: PopupItemModel; close: () => void; jump: () => void };

/**
 * The whole picture is the button. The cross below it needs `is_closed` to be exactly 1, whereas
 * the text card shows its cross unless the value is 0.
 */
function PictureCard({ popup: { img_url, title, is_closed }, close, jump }: CardProps) {
  return (
    <>
      <button type="button" className={css.picture} onClick={jump}>
        <img src={img_url} alt={title || '查看詳情'} />
      </button>
      {is_closed === 1 && (
        <button type="button" className={css.closeBelow} aria-label="關閉" onClick={close}>
          <WrapperImage name="common/icon_close_round_2_q" size="100%" />
        </button>
      )}
    </>
  );
}

/**
 * A button of type 'cancel' only closes; one of any other type closes, reports the click and
 * jumps.
 */
function TextCard({ popup, close, jump }: CardProps) {
  const { title, content, component, img_url, button, is_closed } = popup;
  // The picture only accompanies words: with an `img_url` but neither title nor content it is left
  // out. The result may be an empty text instead of false, which React draws as nothing.
  const hasPicture = component === 'component' && img_url && (title || content);
  return (
    <div className={css.texts}>
      {title && <h2>{title}</h2>}
      {content && <p>{content}</p>}
      {hasPicture && <img src={img_url} alt="" />}
      {button.length > 0 && (
        <div className={css.buttons}>
          {button.length <= 2 &&
            button.map(({ text, type }) => (
              <button
                key={text}
                type="button"
                data-confirm={type === 'confirm' || undefined}
                onClick={type === 'cancel' ? close : jump}
              >
                {text}
              </button>
            ))}
        </div>
      )}
      {is_closed !== 0 && (
        <button type="button" className={css.closeCorner} aria-label="關閉" onClick={close}>
          <WrapperImage name="icon/icon_close" size="100%" />
        </button>
      )}
    </div>
  );
}
