import { isEmail, isMobile } from '../accounts/accounts';
import { refuse } from '../core/api_error';
import { get, post } from '../core/endpoint';
import { find } from '../core/find';
import { newId } from '../core/new_id';
import { pageOf } from '../core/paging';
import { perRun } from '../core/run';
import { day } from '../replies/taiwan_time';

/** What visitors have sent, by their device. */
const fromVisitors = perRun(() => new Set<string>());

export const suggestionEndpoints = [
  // Visitors may have one too; it is nobody's afterwards.
  post('api/suggestions', ({ run, world, user, deviceKey, fields }) => {
    const content = fields.text('content');
    const contact = fields.text('contact');
    if (!content.trim()) refuse('請輸入反饋內容');
    if (content.length > 200) refuse('反饋內容不能超過 200 個字');
    if (!isMobile(contact) && !isEmail(contact)) refuse('請輸入正確的聯繫方式');
    const key = `${deviceKey} ${content}`;
    const thanks = { message: '感謝你的反饋' };
    // An answer can get lost, and visitors can't look for what they have sent: the same words are the same suggestion.
    if (!user && fromVisitors(run).has(key)) return thanks;
    if (!user) fromVisitors(run).add(key);
    world.suggestions.unshift({
      id: newId(run),
      userId: user?.id ?? 0,
      content,
      reply: '',
      isReplyRead: false,
      createdAt: run.now(),
    });
    return thanks;
  }),

  get('api/suggestions/list', (call) => {
    const { user, world } = call;
    const own = world.suggestions.filter(({ userId }) => userId === user?.id);
    return pageOf(call, own, (item) => ({
      id: `${item.id}`,
      content: item.content,
      post_date: day(item.createdAt),
      reply: item.reply,
      reply_read_status: item.isReplyRead,
    }));
  }),

  post('api/suggestions/read', ({ member, world, fields }) => {
    const own = world.suggestions.filter(({ userId }) => userId === member.id);
    find(own, fields.int('id')).isReplyRead = true;
  }),
];
