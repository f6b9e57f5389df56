/*
 * Lays out the message centre as a tab bar above a locked pager. Both halves receive the same
 * controller: a tap in the bar goes to onTabBarItemClick, which changes the observed index, and
 * the pager follows it. The badges read unreadCounts by tab position, so they redraw as the counts
 * change.
 */
import { BasePage } from '@atrio/toolkit';
import { NavBar, RoundTabIndicator, SnapPager, WrapperTabBar } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { ChatList } from './chat_list_view';
import { CommentList } from './comment_list_view';
import { ConsultList } from './consult_list_view';
import { MessageMainController, messageTabs } from './message_main_controller';
import css from './message_main_page.module.css';
import { NotificationList } from './notification_list_view';
import { PushList } from './push_list_view';

type CentreProps = { centre: MessageMainController };

/** All that others and the platform tell the user, in five lists. */
export const MessageMainPage = BasePage({
  name: 'MessageMainPage',
  title: () => '消息',
  binding: () => new MessageMainController(),
  backgroundColor: 'var(--ground)',
  appBar: (centre) => <NavBar middle={<Tabs centre={centre} />} />,
  body: (centre) => <Lists centre={centre} />,
});

/**
 * An observer, because index and unreadCounts are read while it renders; without that a tap or a
 * new count would leave the bar as it was.
 */
const Tabs = observer(({ centre }: CentreProps) => (
  <WrapperTabBar
    className={css.tabs}
    tabs={messageTabs.map((title, index) => (
      <span key={title} className={css.tab}>
        {title}
        <Badge count={centre.unreadCounts[index]} />
      </span>
    ))}
    index={centre.index}
    onTap={centre.onTabBarItemClick}
    isScrollable
    labelPadding={0}
    labelWidth={110}
    labelStyle={{ size: 32, weight: 500 }}
    unselectedLabelStyle={{ color: 'var(--ink)' }}
    indicator={<RoundTabIndicator width={44} height={6} radius={16} />}
  />
));

/**
 * A count of 0 draws nothing, 7 draws 7, and 120 is cut to 99 to keep the badge narrow.
 */
const Badge = ({ count }: { count: number }) =>
  count > 0 ? <small className={css.badge}>{Math.min(count, 99)}</small> : null;

/**
 * The children stand in the order of messageTabs, since index picks among them by position. The
 * pager reports page changes to a function that ignores them, so the tab bar's onTap is what moves
 * index here.
 */
const Lists = observer(({ centre }: CentreProps) => (
  <SnapPager className={css.lists} index={centre.index} onPageChange={() => undefined} isLocked isLazy>
    <CommentList comments={centre.comments} />
    <PushList pushes={centre.pushes} />
    <ChatList chats={centre.chats} />
    <ConsultList consults={centre.consults} />
    <NotificationList notifications={centre.notifications} />
  </SnapPager>
));
