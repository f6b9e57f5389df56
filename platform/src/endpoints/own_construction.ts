// What a designer publishes from the building sites of the company.

import { refuse } from '../core/api_error';
import type { Call } from '../core/call';
import { get, post, put, remove } from '../core/endpoint';
import { find } from '../core/find';
import { newId } from '../core/new_id';
import { ownCompany } from '../core/own_company';
import { uploads } from '../core/uploads';
import { constructionCase } from '../replies/construction_case';
import { progressPost } from '../replies/progress_post';
import { dayAndTime } from '../replies/taiwan_time';
import type { ConstructionCase, OptionListName, Photo, ProgressPost } from '../world';

/**
 * Nine are accepted, a tenth is refused.
 */
const mostPhotos = 9;
/** The editors look at each post before home owners see it. */
const reviewTime = 3000;

const statuses = {
  rejected: { status: '-1', status_cn: '審核未通過' },
  reviewing: { status: '0', status_cn: '審核中' },
  published: { status: '1', status_cn: '已發佈' },
};

/**
 * Each handler goes through `ownCompany`, directly or by way of `ownPosts` and `ownCases`. That
 * keeps home owners out, and makes posts and sites of other companies impossible to find rather
 * than forbidden.
 */
export const ownConstructionEndpoints = [
  get('v1/construction_progresses', (call) => ({
    data: ownPosts(call).map((item) => ({
      id: `${item.id}`,
      created_at: dayAndTime(item.publishedAt),
      ...statuses[item.status],
      content: progressPost(call.world, item),
    })),
  })),

  post('v1/construction_progresses', (call) => {
    const { run, world } = call;
    // Read before anything is stored: a refused field throws here and leaves no half-made post.
    const content = readPost(call);
    const now = run.now();
    const item: ProgressPost = {
      ...content,
      id: newId(run),
      companyId: ownCompany(call).id,
      status: 'reviewing',
      publishedAt: now,
      editedAt: now,
    };
    // The newest stands first, and the list is sent in this order.
    world.posts.unshift(item);
    review(item);
    return { id: `${item.id}` };
  }),

  put('v1/construction_progresses/:progress', (call) => {
    const item = ownPost(call);
    // `readPost` has finished before `Object.assign` writes, so a refused change leaves the post
    // as it was. The id, company and `publishedAt` stay; the post goes back to review.
    Object.assign(item, readPost(call), { status: 'reviewing', editedAt: call.run.now() });
    review(item);
    return { id: `${item.id}` };
  }),

  remove('v1/construction_progresses/:progress', (call) => {
    const item = ownPost(call);
    // Compares the object itself, which `ownPost` took from this same list.
    call.world.posts = call.world.posts.filter((other) => other !== item);
  }),

  get('v1/construction_cases', (call) => ({
    data: ownCases(call).map((site) => constructionCase(call.world, site)),
  })),

  post('v1/construction_cases', (call) => {
    const { run, world, fields } = call;
    // Any refusal throws while the object is being built, so the site isn't stored. A size of
    // '28.5' becomes 28.5; an empty one gives 0 and 'abc' gives NaN, and both are refused. The
    // budget may be missing and is then 0.
    const site: ConstructionCase = {
      id: newId(run),
      companyId: ownCompany(call).id,
      name: fields.text('name').trim() || refuse('請輸入案場名稱'),
      regionId: chosen(call, 'region'),
      roomId: chosen(call, 'room'),
      hallId: chosen(call, 'hall'),
      bathId: chosen(call, 'bath'),
      size: Number(fields.text('size')) || refuse('請輸入正確的房屋坪數'),
      budget: Number(fields.text('budget')) || 0,
      createdAt: run.now(),
    };
    world.cases.unshift(site);
    return constructionCase(world, site);
  }),
];

function ownPosts(call: Call): ProgressPost[] {
  const { id } = ownCompany(call);
  return call.world.posts.filter(({ companyId }) => companyId === id);
}

const ownPost = (call: Call) => find(ownPosts(call), call.id('progress'), '這則動態已經不在了');

function ownCases(call: Call): ConstructionCase[] {
  const { id } = ownCompany(call);
  return call.world.cases.filter(({ companyId }) => companyId === id);
}

/**
 * The name of the list is also the name of the form field: 'room' reads the field `room` and looks
 * it up in `options.room`.
 */
function chosen({ world, fields }: Call, list: OptionListName): number {
  return find(world.options[list], fields.int(list), '請選擇裝修地區和房屋格局').id;
}

/**
 * Checks in the order of the form and stops at the first problem. It only reads, so callers can
 * rely on nothing having changed when it throws.
 */
function readPost(call: Call): Pick<ProgressPost, 'content' | 'caseId' | 'stageId' | 'photos'> {
  const { world, fields } = call;
  const content = fields.text('content') || refuse('請輸入分享內容');
  const caseId = find(ownCases(call), fields.int('case_id'), '請選擇施工案場').id;
  const stageId = find(
    world.options.construction_stage,
    fields.int('construction_stage'),
    '請選擇施工階段',
  ).id;
  const photos = fields.groups('images').map((image) => ownPhoto(call, image.int('image_id')));
  if (!photos.length) refuse('請選擇分享圖片');
  if (photos.length > mostPhotos) refuse(`最多 ${mostPhotos} 張圖片`);
  return { content, caseId, stageId, photos };
}

/** One that the designer has just sent, or that stands in a post already. */
function ownPhoto(call: Call, id: number): Photo {
  // An upload counts only for the member who sent it. Otherwise the id must belong to a photo in
  // one of the company's posts, which lets an edited post keep its pictures whoever uploaded them.
  const sent = uploads(call.run).get(id);
  if (sent?.uploadedBy === call.member.id) {
    return { id, url: `/uploads/${id}`, width: sent.width, height: sent.height };
  }
  return find(
    ownPosts(call).flatMap(({ photos }) => photos),
    id,
    '圖片已失效，請重新上傳',
  );
}

/**
 * Changes the object that stands in `world.posts`, so it must be passed the stored post and not a
 * copy. `unref` keeps a waiting review from holding the process open.
 */
function review(item: ProgressPost): void {
  setTimeout(() => {
    item.status = 'published';
  }, reviewTime).unref();
}
