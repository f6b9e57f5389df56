/*
 * Draws the user's chats as swipeable rows, fed by the controller it is given. A tap goes straight
 * to that controller, while a swipe has to pass a question first. No state is kept here: the rows
 * show what the list's items hold, and the outcome of a deletion is left to the controller.
 */
import { DateManager } from '@atrio/basics';
import type { ContactConversation } from '@atrio/larkpost_sdk';
import { AvatarBones, ask, ScrollingList, Skeleton } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { placeholderText } from '../../im/message_content';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import type { ChatListController } from './chat_list_controller';
import css from './chat_list_view.module.css';
import { SwipeRow } from './swipe_row';

/**
 * `refresh` and `loadMore` are handed on as bare functions, so they have to work without `chats`
 * as their receiver.
 */
type ListProps = { chats: ChatListController };

/** The user's chats; a row that is swiped to the left offers to delete it. */
export const ChatList = ({ chats }: ListProps) => (
  <ScrollingList
    list={chats.list}
    onRefresh={chats.refresh}
    onLoad={chats.loadMore}
    scrollerClassName={css.list}
    skeleton={<ChatsSkeleton />}
    emptyText="暫無訊息"
  >
    {(item) => (
      <SwipeRow hint="左滑刪除" onSwipe={() => void askAndDelete(chats, item)}>
        <Row item={item} onTap={() => void chats.onListItemClick(item)} />
      </SwipeRow>
    )}
  </ScrollingList>
);

/**
 * The event is added before the question, so it counts swipes that end in a "no" as well.
 */
async function askAndDelete(chats: ChatListController, item: ContactConversation): Promise<void> {
  FirebaseEvent.add('XL_XXTAB_DHKPZHSC');
  const isSure = await ask({
    content: '確定刪除？',
    btnHeight: 80,
    yes: '確定',
    no: '取消',
    noColor: '#000',
    isYesFirst: true,
  });
  if (isSure) await chats.delete(item);
}

/**
 * The count is compared with 0 because a bare 0 before `&&` would be drawn as text. With 0 there
 * is no bubble, 99 shows as 99, and 100 as "99+".
 */
const Row = observer(({ item, onTap }: { item: ContactConversation; onTap: () => void }) => (
  <button type="button" className={css.row} onClick={onTap}>
    <CompanyLogo
      url={item.avatar}
      size={96}
      placeholder={userInfoManager.role === 'Designer' ? undefined : 'icon/icon_avatar'}
    />
    <span className={css.texts}>
      <span className={css.line}>
        <strong className="line1">{item.nickname}</strong>
        <time>{DateManager.timeTransform('MM月dd日 HH:mm', { dateStr: item.lastTime })}</time>
      </span>
      <span className={css.line}>
        <span className="line1 ink3">{placeholderText(item.type, item.content)}</span>
        {item.newMsgCount > 0 && <small>{item.newMsgCount > 99 ? '99+' : item.newMsgCount}</small>}
      </span>
    </span>
  </button>
));

/**
 * Shares the row's class and logo size of 96, so that little moves when the chats replace it.
 */
const ChatsSkeleton = () => (
  <Skeleton count={9}>
    <div className={css.row}>
      <AvatarBones size={96} lines={[200, 440]} />
    </div>
  </Skeleton>
);
