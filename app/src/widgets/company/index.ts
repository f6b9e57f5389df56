export { AwardItem } from './award_item';
export { CommentItem } from './comment_item';
export { CompanyDynamicItem } from './company_dynamic_item';
export { CompanyListView } from './company_list_view';
export { UnboxItem } from './unbox_item';
export { WorkListItem } from './work_list_item';
