/*
 * Turns a work's element from the article's HTML into a card that jumps to that work when tapped.
 * Pictures, count and tip are read from the element's children on each drawing, the target from
 * its href only at the tap.
 */
import { strict } from '@atrio/network';
import { mediaAddress, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { appJump } from '../../actions/app_jump_manager';
import { AppJumpModel } from '../../models/app_jump_model';
import css from './article_work_card.module.css';

/** A work in the middle of a text: its pictures in a row, and how many more there are. */
export function ArticleWorkCard({ card }: { card: Element }) {
  // Empty addresses are dropped before the drawing, so the count lands on the last picture that is
  // really shown. With no picture left, the count isn't drawn either.
  const images = [...card.querySelectorAll(':scope > .work-img-arr > * > .work-img')]
    .map(mediaAddress)
    .filter(Boolean);
  // The last .num wins; without one this is undefined and React draws nothing for it.
  const count = [...card.querySelectorAll(':scope > .work-img-arr > * > .num')].at(-1)?.textContent;
  const tip = card.querySelector(':scope > .tip-view')?.textContent;
  return (
    <button type="button" className={css.card} onClick={() => appJump(targetOf(card))}>
      <span className={css.images}>
        {images.map((url, index) => (
          <span key={index} className={css.image}>
            <WrapperCachedNetworkImage url={url} />
            {index === images.length - 1 && (
              <span className={css.more}>
                {count}
                <i>
                  <WrapperImage name="icon/icon_arrow_right" size="100%" color="#fff" />
                </i>
              </span>
            )}
          </span>
        ))}
      </span>
      <small>{tip}</small>
    </button>
  );
}

function targetOf(card: Element): AppJumpModel {
  // Takes what lies between the first "?" and a "#": "a?page_type=3&page_id=7#b" gives
  // "page_type=3&page_id=7". Without an href or a query the parameters are simply empty, and
  // page_id becomes ''.
  const query = new URLSearchParams(/\?([^#]*)/.exec(card.getAttribute('href') ?? '')?.[1]);
  return AppJumpModel.to(strict.int(query.get('page_type')), { page_id: query.get('page_id') ?? '' });
}
