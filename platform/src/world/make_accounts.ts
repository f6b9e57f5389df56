/*
 * Makes the personal side of the world: boards, renovation profiles, notifications, suggestions
 * and tips for the home owner and the designer whose ids come from make_community. The makers
 * refer to works, pictures and companies by id, so that content must exist first. Times are
 * counted back from the given now. Random draws happen in makeBoards alone; the rest is fixed or
 * follows from a row's position.
 */
import { day, hour } from '../core/durations';
import type { SeededRandom } from '../pictures/seeded_random';
import { to } from './links';
import { designerId, ownerId } from './make_community';
import type {
  Board,
  BoardItem,
  DecorationProfile,
  HelpTip,
  Notice,
  Notification,
  Suggestion,
  World,
} from './world_types';

type Content = Pick<World, 'works' | 'articles' | 'videos' | 'companies' | 'themes' | 'pictures'>;

export function makeBoards(random: SeededRandom, content: Content, now: number): Board[] {
  let itemId = 0;
  // Numbers run on across boards, because itemId is shared and the boards are built in order. The
  // id line must come before createdAt, which reads the raised counter: item 1 is 5 hours old,
  // item 2 is 10.
  const item = (kind: BoardItem['kind'], source: { id: number }): BoardItem => ({
    id: ++itemId,
    kind,
    sourceId: source.id,
    createdAt: now - itemId * 5 * hour,
  });
  // A higher id means a younger board: board 1 is 81 days old, board 6 is 36. The counts asked for
  // below come to 62 items, the oldest 310 hours back, so items are younger than their board. An
  // id above 10 would give a date in the future.
  const board = (
    id: number,
    name: string,
    ownedBy: number,
    items: BoardItem[],
    collaboratorIds: number[] = [],
  ): Board => ({
    id,
    ownerId: ownedBy,
    name,
    items,
    isCollaborative: collaboratorIds.length > 0,
    collaboratorIds,
    profileId: id === 1 ? 1 : 0,
    createdAt: now - (90 - id * 9) * day,
  });
  const ofStyle = (styleId: number, count: number) =>
    random
      .some(
        content.pictures.filter((picture) => picture.styleId === styleId),
        count,
      )
      .map((picture) => item('img', picture));
  // Reads themes[0] and companies[8], so the content needs a theme and at least nine companies.
  return [
    board(
      1,
      '我們的新家',
      ownerId,
      [
        ...random.some(content.works, 9).map((work) => item('work', work)),
        ...ofStyle(2, 8),
        ...random.some(content.articles, 3).map((article) => item('article', article)),
        ...random.some(content.videos, 2).map((video) => item('video', video)),
        item('topic', content.themes[0]),
        item('company', content.companies[0]),
        item('company', content.companies[8]),
      ],
      [1003],
    ),
    board(
      2,
      '廚房靈感',
      ownerId,
      random
        .some(
          content.pictures.filter((picture) => picture.spaceId === 3),
          14,
        )
        .map((picture) => item('img', picture)),
    ),
    board(3, '爸媽房', ownerId, ofStyle(3, 5)),
    board(4, '還沒分類', ownerId, []),
    board(5, '裝修小組', 1003, ofStyle(4, 12), [ownerId]),
    board(
      6,
      '提案參考',
      designerId,
      random.some(content.works, 6).map((work) => item('work', work)),
    ),
  ];
}

/**
 * A function and not a constant, so each call returns fresh objects. Profile id 1 is the one that
 * board 1 names in its profileId.
 */
export const makeProfiles = (): DecorationProfile[] => [
  {
    id: 1,
    ownerKey: String(ownerId),
    regionId: 1,
    roomId: 3,
    hallId: 2,
    bathId: 2,
    kindId: 1,
    styleId: 2,
    spaceId: 2,
    size: 32,
    budget: 220,
    nickname: '小澄',
    contact: '0912345678',
    forwardingNumber: '02-7700-0123 轉 10011',
    planTime: '',
    callTimes: [2, 3],
    detail: '希望有一張可以坐八個人的大餐桌。',
  },
  {
    id: 2,
    ownerKey: String(ownerId),
    regionId: 14,
    roomId: 2,
    hallId: 1,
    bathId: 1,
    kindId: 3,
    styleId: 3,
    spaceId: 6,
    size: 24,
    budget: 130,
    nickname: '小澄',
    contact: '0912345678',
    forwardingNumber: '02-7700-0123 轉 10012',
    planTime: '',
    callTimes: [],
    detail: '爸媽台南的老家，浴室要加扶手。',
  },
];

export function makeNotifications(content: Content, now: number): Notification[] {
  // Template, subject, text and button. The placeholders are filled in below by a plain replace,
  // which handles the first occurrence only, so use each one once per text.
  const rows: [Notification['template'], string, string, string][] = [
    [
      'owner_no_answer',
      '設計公司找不到你',
      '{company}剛才撥打你的電話沒有接通，你可以回撥{number}。',
      '回撥電話',
    ],
    ['system', '你的諮詢已送達', '{company}已收到你的裝修需求，通常會在一個工作天內聯絡。', ''],
    [
      'noreply',
      '還在等回覆嗎？',
      '{company}尚未回覆你的諮詢，要不要看看其他相似風格的公司？',
      '看看其他公司',
    ],
    ['notinterest', '諮詢已結束', '{company}目前案量已滿，暫時無法承接，感謝你的詢問。', '找其他公司'],
    ['emptynumber', '電話號碼可能有誤', '{company}回報你的電話是空號，請更新聯絡方式。', '更新資料'],
    ['system', '歡迎加入', '從收藏第一張喜歡的照片開始，慢慢拼出你的家。', ''],
  ];
  return Array.from({ length: 14 }, (_, index): Notification => {
    // Positions 4 and 9 go to the designer; the other twelve take rows[index % 6] and go to the
    // owner. The fifth row, passed over at position 4, therefore shows at position 10.
    const isForDesigner = index % 5 === 4;
    const [template, subject, text, button] = isForDesigner
      ? ([
          'sms_collect',
          '新的裝修需求',
          '有一位屋主在你的服務地區送出諮詢，儘快聯絡成功率更高。',
          '回覆技巧',
        ] as const)
      : rows[index % rows.length];
    // Steps of 3 do not meet the same company twice in 14 turns, as 3 and 20 share no factor:
    // position 6 gives 18, position 7 gives 1. The last turn reaches 19, so there must be at least
    // 20 companies.
    const company = content.companies[(index * 3) % 20];
    const fullNumber = template === 'owner_no_answer' ? `02-7700-0123轉${10_000 + company.id}` : '';
    // The newest has the highest id: id 14 is 2.4 hours old, id 13 is 1.4 days.
    return {
      id: 14 - index,
      userId: isForDesigner ? designerId : ownerId,
      companyId: company.id,
      template,
      subject,
      content: text.replace('{company}', company.name).replace('{number}', fullNumber),
      button,
      link: isForDesigner ? to.page('/notice/411') : { pageType: 0 },
      fullNumber,
      createdAt: now - Math.floor((index * 1.3 + 0.1) * day),
    };
  });
}

/**
 * Newest first, with ids falling to match. The unanswered one counts as read, so a search for
 * unread replies finds just the two that have a reply.
 */
export const makeSuggestions = (now: number): Suggestion[] => [
  {
    id: 3,
    userId: ownerId,
    content: '希望可以依照坪數排序作品。',
    reply: '',
    isReplyRead: true,
    createdAt: now - 2 * day,
  },
  {
    id: 2,
    userId: ownerId,
    content: '靈感集能不能和家人一起編輯？',
    reply: '可以的！打開靈感集右上角的「分享/協作」，添加家人的帳號就能一起編輯。',
    isReplyRead: false,
    createdAt: now - 9 * day,
  },
  {
    id: 1,
    userId: designerId,
    content: '動態可以一次上傳更多照片嗎？',
    reply: '目前一則最多九張，我們會把你的建議帶給產品團隊。',
    isReplyRead: false,
    createdAt: now - 16 * day,
  },
];

export const notices: Notice[] = [
  { id: 1, title: '施工動態新增「完工驗收」階段，歡迎更新', url: '/notice/401' },
  { id: 2, title: '連假期間客服時間調整公告', url: '/notice/402' },
];

export const makeHelpTips = (): HelpTip[] => [
  {
    id: 1,
    title: '一小時內回覆，成交機會<b>高三倍</b>',
    isRead: false,
    category: '經營技巧',
    color: 0xa0652f,
    background: 0xfbf0e2,
    link: to.page('/notice/411'),
  },
  {
    id: 2,
    title: '封面照片選<b>白天的客廳</b>，點閱多四成',
    isRead: false,
    category: '作品',
    color: 0x4e7a5c,
    background: 0xe8f2ea,
    link: to.page('/notice/412'),
  },
  {
    id: 3,
    title: '每週一則施工動態，讓屋主<b>更放心</b>',
    isRead: true,
    category: '施工動態',
    color: 0x4a6a8c,
    background: 0xe6eef6,
    link: to.page('/notice/413'),
  },
];
