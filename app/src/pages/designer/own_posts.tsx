/*
 * Shows the company's posts through a ListView, giving it the skeleton, the empty notice and the
 * row to draw. The two ways to load again differ: the empty notice refreshes the posts alone,
 * while onRetry calls the controller's onRefresh.
 */
import { PageStateEmpty } from '@atrio/toolkit';
import { Bone, DesignImageNetwork, ListView, Skeleton } from '@atrio/widgets';
import type { DynamicMeItemModel } from '../../models/dynamic_me_item_model';
import type { DesignerController } from './designer_controller';
import css from './own_posts.module.css';

/** The company's own posts, with how far their review has come. */
export const OwnPosts = ({ designer }: { designer: DesignerController }) => (
  <ListView
    list={designer.posts}
    skeleton={<PostSkeleton />}
    empty={<PageStateEmpty text="暫無動態" retry={() => void designer.posts.refresh()} />}
    onRetry={designer.onRefresh}
    noticeClassName={css.notice}
  >
    {(post) => <MeDynamicItem post={post} onTap={() => designer.onDynamicItemTap(post)} />}
  </ListView>
);

/**
 * Uses the same post and texts classes as the real row, so a change to that layout reaches both.
 */
const PostSkeleton = () => (
  <Skeleton count={4}>
    <div className={css.post}>
      <Bone width={160} height={160} radius={10} />
      <div className={css.texts}>
        <Bone width={300} height={28} />
        <Bone height={28} top={20} />
        <Bone height={28} top={12} />
      </div>
    </div>
  </Skeleton>
);

/**
 * A label lies over the photo for the statuses '0' and '-1' only, and '-1' also sets data-refused
 * for the styles. The comparison is between strings: a status of '1' shows no label, and a numeric
 * 0 would show none either.
 */
const MeDynamicItem = ({ post, onTap }: { post: DynamicMeItemModel; onTap: () => void }) => (
  <button type="button" className={css.post} onClick={onTap}>
    <span className={css.photo}>
      <DesignImageNetwork src={post.showImageUrl} background="var(--ground)" />
      {['0', '-1'].includes(post.status) && (
        <span className={css.status} data-refused={post.status === '-1' || undefined}>
          {post.statusCn}
        </span>
      )}
    </span>
    <span className={css.texts}>
      <span className="line1">{post.showNameAndStage}</span>
      <span className={`line2 ${css.content}`}>{post.content.content}</span>
      <time>{post.content.showTime}</time>
    </span>
  </button>
);
