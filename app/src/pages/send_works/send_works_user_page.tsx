/*
 * Shows the user's collected works in two columns, lets some be ticked and closes with them. The
 * controller owns both the ticks and the paged list, ten works to a page. A tap on a tile goes to
 * `PickedWorks`, from which the tiles read back whether they are selected. Refreshing starts the
 * choice over, and sending needs at least one tick.
 */
import { BaseController, BasePage, PageStateEmpty, ToastManager, u } from '@atrio/toolkit';
import { RefreshNotifier, ScrollingList, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { WorksItem } from '../../widgets/cards/works_item';
import { PickedWorks } from './picked_works';
import { SendMessageSkeleton } from './send_message_skeleton';
import css from './send_works.module.css';
import { CollectionWorksItem } from './works_bean';

class SendWorksUserController extends BaseController {
  /**
   * Ticks are kept by `id`, which for these items is the id of the work inside. Two entries for
   * the same work would therefore share one tick.
   */
  readonly picked = new PickedWorks<CollectionWorksItem>();
  readonly list = new RefreshNotifier<CollectionWorksItem>({
    path: 'api/collects',
    params: { type: 'work' },
    pageSize: 10,
    item: CollectionWorksItem,
  });

  override onBackPress(): boolean {
    FirebaseEvent.add('TJ_FH');
    return true;
  }

  readonly refreshList = async (): Promise<void> => {
    // The ticks go before the reload, so no work can be sent that the new list may no longer hold.
    // They stay gone even if the reload fails.
    this.picked.clear();
    await this.list.refresh();
  };

  readonly onListItemClick = (item: CollectionWorksItem): void => {
    // Unticking, or a tick beyond the limit, gives false and counts nothing.
    if (this.picked.toggle(item)) FirebaseEvent.add('TJ_XZ');
  };

  readonly onSendBtnClick = (): void => {
    // Without a choice the page stays open and no event is counted.
    if (!this.picked.list.length) return ToastManager.show('請選擇要發送的作品');
    this.pop(this.picked.list);
    FirebaseEvent.add('TJ_FS');
  };
}

/** Lets a home owner pick collected works to send; closes with them. */
export const SendWorksUserPage = BasePage({
  name: 'SendWorksUserPage',
  binding: () => new SendWorksUserController(),
  backgroundColor: 'var(--ground)',
  appBar: (page) => (
    <WrapperAppBar
      title="案例收藏"
      leading={
        <button type="button" className={css.back} aria-label="返回" onClick={page.onNavigationBackClick}>
          <WrapperImage name="icon/icon_arrow_left" size={u(36)} />
        </button>
      }
      actions={
        <button type="button" className={css.send} onClick={page.onSendBtnClick}>
          發送
        </button>
      }
    />
  ),
  // `refreshList` is handed over along with the list because a plain refresh of the list would
  // leave the ticks standing.
  body: (page) => (
    <ScrollingList
      list={page.list}
      onRefresh={page.refreshList}
      scrollerClassName={css.list}
      columns={2}
      gap="8px"
      rowGap="10px"
      skeleton={<SendMessageSkeleton />}
      empty={<PageStateEmpty text="暫無收藏數據" />}
    >
      {(item) => (
        <WorksItem
          cover={item.work.image.url}
          title={item.work.title}
          label={item.label}
          isSelected={page.picked.has(item)}
          onTap={() => page.onListItemClick(item)}
        />
      )}
    </ScrollingList>
  ),
});
