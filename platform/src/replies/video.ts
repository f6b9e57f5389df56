/*
 * Builds the summary reply for one video, with id and counts as text. The company comes from the
 * world, looked up by the video's companyId.
 */
import type { Video, World } from '../world';
import { to } from '../world/links';
import { company, companyOf } from './company';
import { image } from './image';
import { jump } from './jump';

export function video(world: World, item: Video) {
  // videoDetail spreads this record into its own reply, so a key added or renamed here changes
  // that one too.
  return {
    id: `${item.id}`,
    title: item.title,
    label_arr: item.labels,
    favor_count: `${item.favorCount}`,
    collect_count: `${item.collectCount}`,
    watch_count: `${item.watchCount}`,
    image: image(item.cover),
    company: company(world, companyOf(world, item.companyId)),
    open_app_params: jump(to.video(item)),
  };
}
