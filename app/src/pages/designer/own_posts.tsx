import { PageStateEmpty } from '@atrio/ostra_mvc';
import { DesignImageNetwork, ListView } from '@atrio/widgets';
import type { DynamicMeItemModel } from '../../models/dynamic_me_item_model';
import { ConstructionSkeleton } from '../../widgets/company';
import type { DesignerController } from './designer_controller';
import css from './own_posts.module.css';

/** The company's own posts, with how far their review has come. */
export const OwnPosts = ({ designer }: { designer: DesignerController }) => (
  <ListView
    list={designer.posts}
    skeleton={<ConstructionSkeleton />}
    empty={<PageStateEmpty text="暫無動態" retry={() => void designer.posts.refresh()} />}
    onRetry={designer.onRefresh}
    noticeClassName={css.notice}
  >
    {(post) => <MeDynamicItem post={post} onTap={() => designer.onDynamicItemTap(post)} />}
  </ListView>
);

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
