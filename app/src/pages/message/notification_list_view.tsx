import { observer } from 'mobx-react-lite';
import { userInfoManager } from '../../user';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { CardsSkeleton, CentreList } from './centre_list';
import css from './notification_list_view.module.css';
import type { NotificationItem, Notifications } from './notifications';

type ListProps = { notifications: Notifications };

/** What the platform has to say about the user's consultations, day by day. */
export const NotificationList = ({ notifications }: ListProps) => (
  <CentreList
    list={notifications.list}
    className={css.list}
    skeleton={<CardsSkeleton />}
    emptyText="暫無通知"
  >
    {(item) => <Row item={item} notifications={notifications} />}
  </CentreList>
);

const Row = observer(({ item, notifications }: ListProps & { item: NotificationItem }) => {
  const act = () => notifications.onAction(item);
  return (
    <>
      {notifications.firstOfDays.has(item) && <h2 className={css.day}>{item.day}</h2>}
      <article className={css.card} data-role={userInfoManager.role}>
        <span className={css.logo}>
          <CompanyLogo url={item.logo} size={96} />
        </span>
        <h3>{item.subject}</h3>
        <time>{item.createdAt}</time>
        <Content item={item} onCall={act} />
        {item.button && (
          <button
            type="button"
            className={css.button}
            data-warns={item.template === 'emptynumber' || undefined}
            onClick={act}
          >
            {item.button}
          </button>
        )}
      </article>
    </>
  );
});

/** A home owner can call the number in the text. */
const Content = observer(({ item, onCall }: { item: NotificationItem; onCall: () => void }) => {
  const parts = userInfoManager.role === 'Designer' ? undefined : item.aroundNumber;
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
