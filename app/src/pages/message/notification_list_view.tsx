/*
 * Shows the notifications as cards, with a day heading on the first card of each day. Each row
 * hands its taps back to Notifications.onAction, which decides what happens. The user's role
 * shapes the row as well: it marks the button for styling and settles whether a number in the text
 * can be tapped.
 */
import { ScrollingList } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { userInfoManager } from '../../user';
import { DayCard, DayCardsSkeleton } from './day_card';
import css from './notification_list_view.module.css';
import type { NotificationItem, Notifications } from './notifications';

type ListProps = { notifications: Notifications };

/** What the platform has to say about the user's consultations, day by day. */
export const NotificationList = ({ notifications }: ListProps) => (
  <ScrollingList
    list={notifications.list}
    scrollerClassName={css.list}
    skeleton={<DayCardsSkeleton />}
    emptyText="暫無通知"
  >
    {(item) => <Row item={item} notifications={notifications} />}
  </ScrollingList>
);

/**
 * Observes because firstOfDays and the role can change after the row is drawn; older items that
 * load may take the day heading away from this one.
 */
const Row = observer(({ item, notifications }: ListProps & { item: NotificationItem }) => {
  // Shared by the button and the number, so both lead to the same action for the item.
  const act = () => notifications.onAction(item);
  // The set holds the item objects themselves, so membership is by identity; other cards of the
  // same day get no heading.
  return (
    <DayCard day={notifications.firstOfDays.has(item) ? item.day : undefined} logo={item.logo}>
      <div className={css.notification}>
        <h3>{item.subject}</h3>
        <time>{item.createdAt}</time>
        <Content item={item} onCall={act} />
        {item.button && (
          <button
            type="button"
            className={css.button}
            data-role={userInfoManager.role}
            data-warns={item.template === 'emptynumber' || undefined}
            onClick={act}
          >
            {item.button}
          </button>
        )}
      </div>
    </DayCard>
  );
});

/** A home owner can call the number in the text. */
const Content = observer(({ item, onCall }: { item: NotificationItem; onCall: () => void }) => {
  const parts = userInfoManager.role === 'Designer' ? undefined : item.aroundNumber;
  // Designers, other templates and numbers that can't be placed in the text get the plain content.
  // Otherwise "Call 0212 now" becomes "Call ", a button with 0212, and " now".
  if (!parts) return <p>{item.content}</p>;
  return (
    <p>
      {parts[0]}
      <button type="button" className={css.number} onClick={onCall}>
        {item.fullNumber}
      </button>
      {parts[1]}
    </p>
  );
});
