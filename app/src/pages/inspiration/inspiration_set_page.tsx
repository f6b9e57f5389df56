/*
 * Lists the user's boards as cards, with a button in the bar for bringing over older favourites
 * and a floating one for a new board. Loading and all actions belong to the controller; the page
 * only passes its handlers down. Each card has two targets, the share button and a `CardTap` that
 * opens the board.
 */
import { BasePage, u } from '@atrio/toolkit';
import { Bone, DesignImageNetwork, NavBar, ScrollingList, Skeleton } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { InspirationSetItem } from '../../models/inspiration_set_item';
import { CardTap } from '../../widgets/cards/card_tap';
import { InspirationSetController } from './inspiration_set_controller';
import css from './inspiration_set_page.module.css';

/** The tab with the user's boards. */
export const InspirationSetPage = BasePage({
  name: 'InspirationSetPage',
  backgroundColor: 'var(--ground)',
  binding: () => new InspirationSetController(),
  appBar: (boards) => (
    <NavBar
      title="靈感集"
      actions={
        <button type="button" className={css.sync} onClick={boards.onSyncAlbumBtnTap}>
          同步歷史收藏
        </button>
      }
    />
  ),
  // The handlers can be taken off the controller like this only because they are arrow fields; an
  // ordinary method would lose `this`.
  body: ({ list, onListItemTap, onListItemShareTap, onCreateTap }) => (
    <ScrollingList
      list={list}
      rowGap={u(48)}
      className={css.list}
      skeleton={<InspirationSetSkeleton />}
      floats={
        <button type="button" className={css.create} onClick={onCreateTap}>
          新建靈感集
        </button>
      }
    >
      {(item) => (
        <InspirationSetItemWidget item={item} onTap={onListItemTap} onShareTap={onListItemShareTap} />
      )}
    </ScrollingList>
  ),
});

type ItemProps = {
  item: InspirationSetItem;
  /**
   * Gets the record itself and not its id, because the detail page writes its changes into the
   * record it is opened with.
   */
  onTap: (item: InspirationSetItem) => void;
  onShareTap: (item: InspirationSetItem) => void;
};

const InspirationSetItemWidget = observer(({ item, onTap, onShareTap }: ItemProps) => {
  // A state of 0 means that collaboration is off; any other value shows the mark. The image keys
  // below join index and id, so an id of 5 that occurs twice gives '0 5' and '1 5' and the keys
  // don't collide.
  const { name, albumItemsCount, collaborativeState, latestImages } = item;
  return (
    <article className={css.board}>
      <div className={css.description}>
        <div>
          <h2 className="line1">{name}</h2>
          {collaborativeState !== 0 && <span className={css.shared}>協作</span>}
          <p>共{albumItemsCount}個靈感</p>
        </div>
        <button type="button" className={css.share} onClick={() => onShareTap(item)}>
          分享
        </button>
      </div>
      {latestImages.length > 0 && (
        <div className={css.images}>
          {latestImages.map(({ id, url }, index) => (
            <DesignImageNetwork
              key={`${index} ${id}`}
              src={url}
              aspectRatio={4 / 3}
              background="var(--line)"
            />
          ))}
        </div>
      )}
      <CardTap label={name} onTap={() => onTap(item)} />
    </article>
  );
});

/**
 * Built with the classes of the real card and the list's row gap of 48, so that little shifts when
 * the boards arrive. A change to the card's layout needs to be repeated here.
 */
const InspirationSetSkeleton = () => (
  <div className={css.list}>
    <Skeleton count={4} gap={48}>
      <div className={css.board}>
        <div className={css.description}>
          <div>
            <Bone width={250} height={24} />
            <Bone width={150} height={24} top={20} />
          </div>
          <Bone width={120} height={52} radius={26} />
        </div>
        <div className={css.images}>
          <Bone aspectRatio={4 / 3} radius={4} />
          <Bone aspectRatio={4 / 3} radius={4} />
          <Bone aspectRatio={4 / 3} radius={4} />
        </div>
      </div>
    </Skeleton>
  </div>
);
