/*
 * Draws one consultation as a card whose head opens and closes the details. Whether it is open is
 * kept in the controller by id, not in the component, so a row that is drawn anew stays as it was.
 * The role decides what the details offer: a designer can call and mark, a home owner sees what
 * was sent. Marking goes out through `onMark`, so that the list around the card can look after its
 * scrolling.
 */
import { ToastManager, u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { addLineFriend } from '../../actions/add_line_friend';
import { appJump } from '../../actions/app_jump_manager';
import type { ConsultListController } from './consult_list_controller';
import css from './consult_list_item.module.css';
import type { ConsultMsgItemModel } from './consult_messages';
import { DayCard } from './day_card';

type ItemProps = {
  /**
   * Has to be the very object from `consults.list`: `firstOfDays` is a set of objects, and a copy
   * would lose the date above it.
   */
  item: ConsultMsgItemModel;
  /**
   * The controller behind the whole list, as the day headings and the open rows can't be told from
   * one item.
   */
  consults: ConsultListController;
  /** `card` is all that stands of it in the list. */
  onMark: (item: ConsultMsgItemModel, card: Element) => void;
};

/** A consultation; a tap on its head opens the rest. */
export const ConsultListItem = observer(({ item, consults, onMark }: ItemProps) => {
  const isExpanded = consults.isExpanded(item);
  // An invalid consultation keeps its button enabled, so that a tap can tell why it doesn't open;
  // it merely lacks the arrow. The badge goes by `hasBadge`, so a title that came without that
  // flag isn't shown.
  return (
    <DayCard
      day={consults.firstOfDays.has(item) ? item.day : undefined}
      logo={item.logo}
      badge={item.hasBadge ? item.badge : undefined}
    >
      <button
        type="button"
        className={css.head}
        data-valid={item.isValid}
        aria-expanded={isExpanded}
        onClick={() => (item.isValid ? consults.onExtendClick(item) : ToastManager.show('私訊超時已失效'))}
      >
        <span className={`${css.name} line2`}>
          {item.name} <b>{item.budget}</b>
        </span>
        <span className={css.time}>
          {item.createdAt}
          <span className={css.status} data-status={item.status}>
            {item.statusCn}
          </span>
        </span>
        {item.isValid && (
          <WrapperImage
            name={isExpanded ? 'icon/icon_arrow_up' : 'icon/icon_arrow_down'}
            size={u(28)}
            color="var(--ink3)"
            className={css.arrow}
          />
        )}
      </button>
      {isExpanded && <Details item={item} consults={consults} onMark={onMark} />}
    </DayCard>
  );
});

/**
 * Mounted while the consultation is open. The button for marking finds its card with
 * `closest('article')`, which relies on `DayCard` having an `article` as its root; with another
 * element there, `onMark` would get null.
 */
const Details = observer(({ item, consults, onMark }: ItemProps) => {
  const { isDesigner } = consults;
  // `Fact` drops out when its children are falsy: an empty list of call times joins to "" and
  // leaves no label. That can't work for several children, which arrive as an array and count as
  // something even when all are empty. Hence the style with the kept works, and the LINE ID, have
  // conditions of their own around them.
  return (
    <div className={css.details}>
      {!isDesigner && <h3>我發送的裝修私訊</h3>}
      <Fact label="所在城市">{item.address}</Fact>
      <Fact label="面積格局">{`${item.realSize} ${item.sizeType} ${item.houseType}`}</Fact>
      <Fact label="屋況預算">{`${item.kind} ${item.perBudget}`}</Fact>
      <Fact label="常住">{item.liveMember}</Fact>
      <Fact label="裝修需求">{item.needs}</Fact>
      <Fact label="交屋信息">{`${item.deliverShow}\n${item.planTimeCn}`}</Fact>
      <Fact label="補充訊息">{item.content}</Fact>
      {(item.likeStyle || item.senderWorks.length > 0) && (
        <Fact label="業主喜好">
          {item.likeStyle}
          {item.senderWorks.length > 0 && <KeptWorks item={item} />}
        </Fact>
      )}
      <Fact label="方便通話">{item.callTimeList.join('\n')}</Fact>
      {item.senderLine && (
        <button type="button" className={css.tap} onClick={() => void addLineFriend(item.senderLine)}>
          <Fact label="LINE ID">
            {item.senderLine} <small>複製</small>
          </Fact>
        </button>
      )}
      <button
        type="button"
        className={css.tap}
        disabled={!isDesigner}
        onClick={() => consults.onCallNumberClick(item)}
      >
        <Fact label="手機號碼">
          {item.number}{' '}
          {isDesigner && <WrapperImage name="icon/icon_telephone" size={u(28)} color="var(--brand)" />}
        </Fact>
      </button>
      {isDesigner && (
        <footer>
          <button
            type="button"
            className={css.mark}
            onClick={({ currentTarget }) => onMark(item, currentTarget.closest('article')!)}
          >
            {item.dealStatusCn}
            <WrapperImage name="icon/icon_arrow_down" size={u(24)} />
          </button>
        </footer>
      )}
    </div>
  );
});

/** Left out when there is nothing to tell. */
const Fact = ({ label, children }: { label: string; children: ReactNode }) =>
  children ? (
    <span className={css.fact}>
      <span>{label}</span>
      <span>{children}</span>
    </span>
  ) : null;

/**
 * The hint is drawn even above an empty list, so the caller checks the length first. A picture has
 * no text, which is why the buttons are labelled with the work's id.
 */
const KeptWorks = ({ item }: Pick<ItemProps, 'item'>) => (
  <>
    <span className={css.hint}>最近收集以下作品（供您參考）</span>
    <span className={css.works}>
      {item.senderWorks.map((work) => (
        <button
          key={work.id}
          type="button"
          aria-label={`作品 ${work.id}`}
          onClick={() => appJump(work.openAppParams)}
        >
          <WrapperCachedNetworkImage url={work.image} background="var(--line)" />
        </button>
      ))}
    </span>
  </>
);
