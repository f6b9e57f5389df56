/*
 * Shows a sheet in which a home owner leafs through decoration profiles, one to a page, and acts
 * on the one in view. It holds no profile data of its own: the items come in with the props, and a
 * tap hands the item back through onEdit or onSend. The current page number is the one piece of
 * state, shared by the pager that changes it and the dots that mark it.
 */
import { type Layer, u } from '@atrio/toolkit';
import { CloseButton, SnapPager, showSheet, WrapperImage } from '@atrio/widgets';
import { useState } from 'react';
import type { DecorationItem } from '../../models/decoration_data';
import css from './chat_decoration_card.module.css';

type CardProps = {
  items: readonly DecorationItem[];
  /**
   * Also serves profiles without a phone number, whose one button asks for the number through this
   * callback.
   */
  onEdit: (item: DecorationItem) => void;
  /**
   * Offered only for an item with a phoneForward, so the receiver gets no profile without one from
   * here.
   */
  onSend: (item: DecorationItem) => void;
};

/** A sheet with the home owner's profiles, to look through, change and send. */
export const showDecorationCard = (card: CardProps): Layer<void> =>
  showSheet(<ChatDecorationCard {...card} />, { name: 'ChatDecorationCard', radius: 20 });

function ChatDecorationCard({ items, onEdit, onSend }: CardProps) {
  // Counts from 0 and follows the pager: a swipe to the second profile calls setIndex with 1, and
  // the second dot is marked.
  const [index, setIndex] = useState(0);
  return (
    <div className={css.sheet}>
      <header className={css.bar}>
        <h2>裝修訊息</h2>
        <CloseButton size={u(26)} color="var(--ink3)" />
      </header>
      <SnapPager className={css.pager} index={index} onPageChange={setIndex}>
        {items.map((item) => (
          <section key={item.id} className={css.page}>
            <Profile item={item} />
            <div className={css.buttons}>
              {item.phoneForward ? (
                <>
                  <button type="button" className={css.edit} onClick={() => onEdit(item)}>
                    修改訊息
                  </button>
                  <button type="button" className={css.send} onClick={() => onSend(item)}>
                    發送
                  </button>
                </>
              ) : (
                <button type="button" className={css.send} onClick={() => onEdit(item)}>
                  填寫行動電話
                </button>
              )}
            </div>
          </section>
        ))}
      </SnapPager>
      <div className={css.dots} aria-hidden="true">
        {items.map((item, place) => (
          <i key={item.id} data-current={place === index || undefined} />
        ))}
      </div>
    </div>
  );
}

/**
 * The budget is shown in units of ten thousand: a budgetValue of 80 with a size of 24 reads "80萬預算
 * | 24坪". Where phoneForward is missing, its label stands alone.
 */
const Profile = ({ item }: { item: DecorationItem }) => (
  <div className={css.profile}>
    <WrapperImage name="user/decoration_archives" className={css.drawing} />
    <strong>
      {item.budgetValue}萬預算&nbsp; |&nbsp; {item.size}坪
    </strong>
    <p>
      {item.regionCn}｜{item.kindCn}｜{item.roomCn}
      {item.hallCn}
      {item.bathCn}
    </p>
    <p>手機號：{item.phoneForward}</p>
    <p>
      *設計師可能通過電話解答您的疑惑
      <br />
      但Atrio將隱藏您真實號碼，保護您的個人隱私
    </p>
  </div>
);
