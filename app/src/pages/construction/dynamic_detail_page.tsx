/*
 * Shows the course of one building site as a list of steps under a card of the site. The
 * controller's `waitsFor` supplies the posts, and the timeline skeleton is what the page shows
 * while loading.
 */
import { BasePage } from '@atrio/toolkit';
import { WrapperAppBar } from '@atrio/widgets';
import type { DynamicContentModel } from '../../models/dynamic_content_model';
import { ConstructionDynamicImgShowWidget, SelectionCaseShowWidget } from '../../widgets/company';
import { TimelineSkeleton } from './construction_skeleton';
import { DynamicDetailController } from './dynamic_detail_controller';
import css from './dynamic_detail_page.module.css';

/** How the building of one home goes on, the latest news first. */
export const DynamicDetailPage = BasePage({
  name: 'DynamicDetailPage',
  binding: () => new DynamicDetailController(),
  backgroundColor: 'var(--ground)',
  appBar: () => <WrapperAppBar title="動態詳情" />,
  loading: () => <TimelineSkeleton />,
  // Without a record the posts count as an empty list. The site's card is drawn from the first
  // post, so with no posts it is left out and the invitation stands alone.
  body: ({ waitsFor: { record: posts = [] } }) => (
    <div className={css.page}>
      {posts.length > 0 && <SelectionCaseShowWidget site={posts[0].constructionCase} />}
      <ol className={css.steps} data-has-line={posts.length > 0}>
        <li>
          <h2>未完待更新</h2>
          <p className={css.invitation}>記得收藏該設計公司，看看設計師下一步做什麼吧</p>
        </li>
        {posts.map((post, index) => (
          <Step key={index} post={post} />
        ))}
      </ol>
    </div>
  ),
});

/**
 * One post: its stage, text, pictures and time of update.
 */
const Step = ({ post }: { post: DynamicContentModel }) => (
  <li className={css.step}>
    <h2>{post.constructionStageCn}</h2>
    <p className={css.content}>{post.content}</p>
    <ConstructionDynamicImgShowWidget images={post.imgList} heroTagPrefix="company_dynamic_detail" />
    <time>{post.showTime}更新</time>
  </li>
);
