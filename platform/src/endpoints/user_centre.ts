/*
 * Gives members their profile with its numbers, keeps their consent to the terms and lists the
 * companies they have collected. The numbers and the company list both start from boardsOf, whose
 * boards are flattened into one list of items.
 */
import { roleOf } from '../accounts/accounts';
import { get, post } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { boardsOf } from '../replies/board';
import { company, companyOf } from '../replies/company';
import { takesPushes } from '../stand_in/push_service';
import type { Kind } from '../world';

export const userCentreEndpoints = [
  get('v1/app_usercenter_index', (call) => {
    const { member, world } = call;
    const boards = boardsOf(world, member);
    const collected = boards.flatMap((board) => board.items);
    // Counts one kind among the items of all boards. collect_num covers items of whatever kind, so
    // it need not equal the sum of these counts.
    const count = (kind: Kind) => collected.filter((item) => item.kind === kind).length;
    return {
      data: {
        user_id: member.id,
        avatar: member.avatar,
        uname: member.nickname,
        signature: member.signature,
        role: roleOf(member),
        reg_type: member.registeredBy,
        is_open_push: takesPushes(call) ? 1 : 0,
        album_num: boards.length,
        browse_num: member.visits.length,
        collect_num: collected.length,
        article_collect_num: count('article'),
        topic_collect_num: count('topic'),
        video_collect_num: count('video'),
        company_collect_num: count('company'),
        work_collect_num: count('work'),
      },
    };
  }),

  // Whether the user still has to agree to the changed terms.
  get('api/user/popboxs', ({ member }) => ({ data: { is_show: !member.hasAgreedToTerms } })),

  post('api/user/popboxs', ({ member, fields }) => {
    // Without the flag nothing changes: consent given earlier isn't withdrawn here.
    if (fields.flag('is_agree')) member.hasAgreedToTerms = true;
  }),

  get('v1/collect_company_list', (call) => {
    const { member, world } = call;
    const items = boardsOf(world, member).flatMap((board) => board.items);
    // A company on several boards is listed once, at its first place: 5, 8, 5 becomes 5, 8.
    const ids = new Set(items.flatMap(({ kind, sourceId }) => (kind === 'company' ? [sourceId] : [])));
    return pageOf(call, [...ids], (id) => company(world, companyOf(world, id)));
  }),
];
