// What the signed-in user has written about companies.

import { get, remove } from '../core/endpoint';
import { find } from '../core/find';
import { pageOf } from '../core/paging';
import { company, companyOf } from '../replies/company';
import { image } from '../replies/image';
import { dayAndTime } from '../replies/taiwan_time';

export const ownReviewEndpoints = [
  get('hyperf/service_comments/user', (call) => {
    const { member, world } = call;
    // Newest first. `filter` and `toSorted` make new arrays, so the order of `world.reviews`
    // itself stays untouched.
    const own = world.reviews
      .filter(({ userId }) => userId === member.id)
      .toSorted((one, other) => other.publishedAt - one.publishedAt);
    // All these reviews are the member's own, so the author's name and picture come straight from
    // `member`, with no lookup by `userId`.
    return pageOf(call, own, (item) => ({
      id: item.id,
      content: item.content,
      rating: `${item.total}`,
      status_cn: item.status,
      has_contract: item.hasContract ? 1 : 0,
      is_recommend: item.isRecommend ? 1 : 0,
      created_at: dayAndTime(item.publishedAt),
      user: { nickname: member.nickname, avatar: member.avatar },
      company: company(world, companyOf(world, item.companyId)),
      images: item.photos.map(image),
    }));
  }),

  remove('hyperf/service_comments/:commentId', (call) => {
    const { member, world } = call;
    const own = world.reviews.filter(({ userId }) => userId === member.id);
    // Searches only the member's own reviews: somebody else's id gets the same 404 as one already
    // deleted, and nothing is removed.
    const review = find(own, call.id('commentId'), '這則評價已經不在了');
    world.reviews = world.reviews.filter((item) => item !== review);
  }),
];
