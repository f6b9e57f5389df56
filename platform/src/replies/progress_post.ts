/*
 * Joins a post with its building site and its company, both looked up in the world by the ids on
 * the post. The company appears twice, as flat fields and as a service with logo and jump. Times
 * are written out in Taiwan time, and the publishing time fills two fields.
 */
import { optionName, type ProgressPost, type World } from '../world';
import { to } from '../world/links';
import { companyOf } from './company';
import { constructionCase } from './construction_case';
import { ratio } from './image';
import { jump } from './jump';
import { dayAndTime } from './taiwan_time';

/** News from a building site, with the home that is being built and the company that builds it. */
export function progressPost(world: World, post: ProgressPost) {
  const company = companyOf(world, post.companyId);
  // A post has to belong to a case in the world: the exclamation mark only quiets the type check,
  // and reading the site's id would throw without one.
  const site = world.cases.find(({ id }) => id === post.caseId)!;
  return {
    id: `${post.id}`,
    case_id: `${site.id}`,
    company_id: `${company.id}`,
    company_name: company.name,
    content: post.content,
    created_at: dayAndTime(post.publishedAt),
    publish_time: dayAndTime(post.publishedAt),
    latest_edit_time: dayAndTime(post.editedAt),
    construction_stage: `${post.stageId}`,
    construction_stage_cn: optionName(world.options.construction_stage, post.stageId),
    construction_case: constructionCase(world, site),
    images: post.photos.map((photo) => ({ id: photo.id, url: photo.url, aspect_ratio: ratio(photo) })),
    service: {
      id: `${company.id}`,
      name: company.name,
      logo_url: company.logo,
      is_self_editorial_department: company.isEditorial,
      open_app_params: jump(to.company(company.id)),
    },
  };
}
