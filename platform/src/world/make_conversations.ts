// What home owners and companies say to each other: requests for a quotation, and chats.

import { day, hour, minute } from '../core/durations';
import type { SeededRandom } from '../pictures/seeded_random';
import { designerId, ownerId } from './make_community';
import { plannedRooms, styles } from './option_lists';
import type { Chat, ChatMessage, Consultation, User, World } from './world_types';

type Content = Pick<World, 'works' | 'companies'>;

const requests = [
  '想做開放式廚房，但是怕油煙，想聽聽設計師的建議。',
  '預售屋明年交屋，想先討論客變。',
  '老公寓三十年，浴室會漏水，請先幫忙看屋況。',
  '家裡有兩隻貓，希望有跳台和好清的地板。',
  '只需要更換廚房與地板，預算有限。',
  '喜歡你們的作品，希望做成類似的感覺。',
  '下個月會回台灣，可以先線上討論嗎？',
  '',
];

const toldByPhone = { household: '夫妻與一個孩子', needs: '全室裝修、系統櫃', line: 'home_tw168' };

/** What company 1 has received, and what the home owner has sent; newest first. */
export function makeConsultations(
  random: SeededRandom,
  users: User[],
  content: Content,
  now: number,
): Consultation[] {
  // The first owner stands for the home owner herself and the rest for everybody else. At least
  // two owners are needed, because the modulo below divides by the number of the others.
  const senders = users.filter((user) => user.role === 'owner');
  // Company 1 must have at least one work, since every second request it receives names one of
  // these.
  const ownWorks = content.works.filter((work) => work.companyId === 1);
  const states = ['no_follow_up', 'no_follow_up', 'following_up', 'following_up', 'ignore'] as const;
  return Array.from({ length: 34 }, (_, index): Consultation => {
    // Indexes 2, 8, 14, 20, 26 and 32 are the home owner's own requests. They go to companies 7,
    // 5, 3, 1, 19 and 17, so one of them also lands with company 1.
    const isOwn = index % 6 === 2;
    const sender = isOwn ? senders[0] : senders[1 + ((index * 7) % (senders.length - 1))];
    const companyId = isOwn ? 1 + ((index * 3) % 20) : 1;
    const size = random.int(14, 60);
    const status = states[index % states.length];
    const planned = new Date(now + random.int(20, 300) * day);
    // Ids run down from 34 while `createdAt` goes back 0.7 days a step, from 0.2 days ago to 23.3,
    // so the list is newest first without sorting. The first four are unread. `dealStatus` has to
    // agree with `status`: '1' for no follow-up, '6' for ignored and one of '2' to '5' in between;
    // these are ids from `dealStatuses` in `discoveryWords`.
    return {
      id: 34 - index,
      senderKey: String(sender.id),
      companyId,
      workId: companyId === 1 && index % 2 === 0 ? random.pick(ownWorks).id : 0,
      name: sender.nickname.slice(0, 8),
      contact: sender.mobile,
      content: requests[index % requests.length],
      regionId: sender.regionId,
      ...plannedRooms(size),
      kindId: random.pick([1, 2, 3]),
      size,
      budget: size * random.int(5, 11),
      planTime: `${planned.getFullYear()}-${String(planned.getMonth() + 1).padStart(2, '0')}`,
      callTimes: random.some([1, 2, 3, 4], random.int(0, 3)).sort(),
      ...(index % 3 === 1 ? toldByPhone : { household: '', needs: '', line: '' }),
      status,
      dealStatus:
        status === 'no_follow_up' ? '1' : status === 'ignore' ? '6' : random.pick(['2', '3', '4', '5']),
      isRead: index > 3,
      createdAt: now - Math.floor((index * 0.7 + 0.2) * day),
    };
  });
}

/**
 * Speakers take turns line by line. The owner opens each dialogue except the fourth, which
 * `makeChats` recognises by its opening words, so changing those words would swap the two sides.
 */
const dialogues: string[][] = [
  [
    '你好，我看到你們的作品很喜歡，想請問三十二坪大概要多少預算？',
    '您好！新成屋三房的話，工程大約兩百到兩百六十萬，要看櫃體和材質。方便傳平面圖嗎？',
    '好的，我找一下。另外我們想要大餐桌。',
    '沒問題，餐桌就是這個家的中心。我先畫兩個版本，週四給您看。',
    '太好了，謝謝！',
  ],
  [
    '請問可以只做廚房嗎？',
    '可以的，局部裝修我們也接，工期大約三週。',
    '需要先付丈量費嗎？',
    '台北市區免費丈量，您看週六下午方便嗎？',
  ],
  ['老家漏水有點嚴重，可以先來看嗎？', '可以，請先不要補漆，讓我們看得到水痕的範圍。'],
  ['您好，上次提到的磁磚到貨了，這週都可以來看樣品。', '好，我週五晚上過去。'],
  [
    '想問一下你們有沒有做寵物友善的設計？',
    '有喔，我自己就養三隻貓，跳台可以直接做進書牆裡。',
    '哈哈那就是你們了',
  ],
];

/** What the home owner told company 1 about the first of her homes. */
const firstProfileCard = {
  'customize:type': 'info',
  name: '小澄',
  budget: 220,
  size: 32,
  city: '台北市',
  pattern: '新成屋3房2廳2衛',
  remark: '希望有一張可以坐八個人的大餐桌。',
  tel: '02-7700-0123 轉 10011',
  plat_time: '',
  call_time: '2,3',
};

/** The home owner talks with some companies; company 1 also with other home owners. */
export function makeChats(users: User[], content: Content, now: number): Chat[] {
  // Counts through all chats, so a message id is unique across them and not just within one.
  let messageId = 0;
  const companies = content.companies.filter((company) => company.hasChat && !company.isEditorial);
  const others = users.filter((user) => user.role === 'owner' && user.id !== ownerId);
  const pairs: [owner: number, company: number][] = [
    ...companies.slice(0, 6).map((company): [number, number] => [ownerId, company.userId]),
    ...others.slice(0, 7).map((user): [number, number] => [user.id, designerId]),
  ];
  return pairs.map(([owner, company], index): Chat => {
    const lines = dialogues[index % dialogues.length];
    // Lines are nine minutes apart. The first chat has five, so it starts 2 hours 45 minutes ago
    // and its last line was said 2 hours 9 minutes ago. Each further chat lies another 19 hours
    // back.
    const first = now - (index * 19 + 2) * hour - lines.length * 9 * minute;
    const startsWithCompany = lines[0].startsWith('您好，上次');
    // `place` counts nine-minute steps from the first line and may be negative for what came
    // earlier. The id stays 0 until the whole chat is put together.
    const say = (
      said: Pick<ChatMessage, 'type' | 'content'>,
      isFromOwner: boolean,
      place: number,
      isRead = true,
    ): ChatMessage => ({
      id: 0,
      from: String(isFromOwner ? owner : company),
      to: String(isFromOwner ? company : owner),
      ...said,
      isRead,
      sentAt: first + place * 9 * minute,
    });
    // Even places belong to the owner unless the company starts, which flips every line. The last
    // line stays unread in chats with index 3, 6, 9 and 12; in the first chat the picture added
    // below is the unread one instead.
    const messages = lines.map((text, place) =>
      say(
        { type: 'Msg:Txt', content: { content: text, extra: '' } },
        (place % 2 === 0) !== startsWithCompany,
        place,
        index % 3 !== 0 || place < lines.length - 1 || index === 0, // there, the company has gone on
      ),
    );
    if (index === 0) {
      const work = content.works.find((item) => item.companyId === 1)!;
      const card = {
        'customize:type': 'work',
        id: `${work.id}`,
        title: work.name,
        label: `#${styles.find(({ id }) => id === work.styleId)!.name}、${work.size}坪`,
        cover: work.cover.url,
      };
      const picture = {
        img_url: work.floorPlan?.url ?? work.cover.url,
        thumbnail_url: work.cover.url,
        extra: '',
      };
      // Places -2 and -1 put the two cards 18 and 9 minutes before the first line, so the array
      // stays in order of time.
      messages.unshift(
        say({ type: 'Msg:Customize', content: card }, true, -2),
        say({ type: 'Msg:Customize', content: firstProfileCard }, true, -1),
      );
      messages.push(say({ type: 'Msg:Img', content: picture }, false, lines.length, false));
    }
    // Numbering waits until cards and picture are in place, so that ids rise in reading order: the
    // first chat takes 1 to 8 and the second begins at 9.
    for (const message of messages) message.id = ++messageId;
    return { id: index + 1, uids: [String(owner), String(company)], messages, deletedUntil: {} };
  });
}
