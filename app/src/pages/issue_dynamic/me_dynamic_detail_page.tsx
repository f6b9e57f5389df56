/*
 * Shows one post, taken from the controller, under a bar whose button opens the controller's menu
 * for editing and deleting. The page itself keeps no state, and the post is drawn by the shared
 * company widget in its me_detail form.
 */
import { BasePage, u } from '@atrio/toolkit';
import { NavBar } from '@atrio/widgets';
import { IconDots } from '@tabler/icons-react';
import { ConstructionDynamicItemWidget } from '../../widgets/company';
import { MeDynamicDetailController } from './me_dynamic_detail_controller';
import css from './me_dynamic_detail_page.module.css';

/** One of the designer's own posts, to be changed or deleted. */
export const MeDynamicDetailPage = BasePage({
  name: 'MeDynamicDetailPage',
  binding: () => new MeDynamicDetailController(),
  appBar: (page) => (
    <NavBar
      title="動態詳情"
      actions={
        <button type="button" aria-label="更多" className={css.more} onClick={page.onMoreTap}>
          <IconDots size={u(40)} />
        </button>
      }
    />
  ),
  body: ({ post }) => <ConstructionDynamicItemWidget post={post.content} pageType="me_detail" />,
});
