// What the platform's own API does for the chat: the way in, sending, and what can be sent.

import { ApiError, notFound } from '../core/api_error';
import type { Call } from '../core/call';
import { get, post, remove } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { keptWorks } from '../replies/board';
import { companyCard } from '../replies/company_card';
import { homeFacts } from '../replies/home_facts';
import { image } from '../replies/image';
import { jump } from '../replies/jump';
import { profileCard } from '../replies/profile_card';
import { work } from '../replies/work';
import type { Company, Work, World } from '../world';
import { to } from '../world/links';
import { findChat, openChat } from './conversations';
import { moveVisitorChats, passOwner } from './im_service';
import { callerUid, companyBehind, givePass, personBehind, profileBehind } from './people';
import { deliver, sendMessage } from './send_message';

/**
 * Handlers return plain data or throw an `ApiError`. Those that show works or a person's details
 * go through `ownWorks` or `chatPartner`, which throw before anything is read for the answer.
 */
export const chatEndpoints = [
  post('api/im/userRegister', (call) => ({ data: { token: givePass(call) } })),

  get('api/im/welcome/v2', ({ world }) => ({
    decoration_card_tip: '設計師會以轉接號碼聯絡您，不會看到您的真實號碼',
    data: world.chatPhrases,
  })),

  post('api/im/conversationsSync', (call) => moveVisitorChats(call, `${call.member.id}`)),

  post('hyperf/im/send/message', (call) => {
    const { run, fields } = call;
    const [target, type, content] = ['target_uid', 'type', 'content'].map((name) => fields.text(name));
    return { code: 200, data: sendMessage(run, passOwner(call), target, type, content) };
  }),

  post('api/im/conversations', ({ run, world, member, fields }) => {
    const target = fields.text('target_uid');
    // For anyone but a home owner, or for a target without a company behind it, nothing is opened
    // and no error is given.
    if (member.role === 'owner' && companyBehind(world, target)) openChat(run, `${member.id}`, target);
  }),

  // History keeps everything, so nothing waits for a phone that was off.
  remove('api/im/offline_messages', ({ member }) => void member),

  // A company greets whoever is about to write to it. The call names both ends: neither is taken on trust.
  post('api/im/autoReply', (call) => {
    const { run, world, fields, user, device } = call;
    const from = fields.text('from_user_id');
    const company = companyBehind(world, from);
    const caller = callerUid(call);
    // The target has to be the caller's own id, or the device's name when nobody is signed in. An
    // empty caller is refused, whatever the fields say.
    const isOwnCall = caller !== '' && fields.text('target_uid') === (user ? `${user.id}` : device);
    // The editorial company may greet first; any other needs a chat that already exists with this
    // caller.
    const hasWritten = findChat(world, caller, from) !== undefined;
    if (!company || !isOwnCall || !(company.isEditorial || hasWritten))
      throw new ApiError(403, '無法發送訊息');
    const text = greeting(company);
    // The greeting's text is its own mark: if the chat already holds it, the call ends quietly, so
    // asking twice sends one greeting. Should a company's name change, the text differs and would
    // be sent once more.
    const isGreeted = findChat(world, caller, from)?.messages.some(({ content }) => content.content === text);
    if (isGreeted) return;
    // Sent in the company's name, unlike `sendMessage` above, which writes for the owner of the
    // pass.
    deliver(run, { from, to: caller, type: 'Msg:Txt', content: { content: text, extra: 'systemAtrio' } });
  }),

  get('api/companies/:companyID/card', ({ world, parameters }) => {
    const { companyID } = parameters;
    // The value may be a company's id or the uid of someone behind it. The id is tried first and
    // wins if both would fit.
    const byID = [world.editorial, ...world.companies].find(({ id }) => `${id}` === companyID);
    return companyCard(world, byID ?? companyBehind(world, companyID) ?? notFound('找不到這家公司'));
  }),

  // Works to send: a designer's own ones, and those that the home owner on the other side has kept.
  get('api/company/:companyID/hotWorks', (call) => {
    const works = ownWorks(call, call.parameters.companyID);
    const hot = works.toSorted((one, other) => other.viewCount - one.viewCount);
    // A `number` of 0 gives four works, as does a missing one if it is read as 0.
    return { data: hot.slice(0, call.fields.int('number') || 4).map(workTile(call.world)) };
  }),

  get('api/company/:companyID/works', (call) =>
    pageOf(call, ownWorks(call, call.parameters.companyID), workTile(call.world)),
  ),

  get('api/im/works', (call) => {
    const name = call.fields.text('name').trim().toLowerCase();
    // Made into tiles before the search, because style, size and region are words only in the
    // label. An empty name matches every tile, and `pageOf` has nothing left to convert.
    const tiles = ownWorks(call, call.fields.text('company')).map(workTile(call.world));
    const found = tiles.filter(({ title, label }) => `${title} ${label}`.toLowerCase().includes(name));
    return pageOf(call, found, (tile) => tile);
  }),

  get('api/im/collectWorks', (call) => ({
    data: keptWorks(call.world, chatPartner(call)).map(workTile(call.world)),
  })),

  get('api/profileMessage', (call) => {
    const { world } = call;
    const uid = chatPartner(call);
    const profile = profileBehind(world, uid);
    // Without a profile the nickname is the only thing told.
    if (!profile) return { content: { name: personBehind(world, uid).nickname } };
    // `budget` comes after the spread so that it replaces any the card has: 200 becomes 200萬.
    return { content: { ...profileCard(world, profile), budget: `${profile.budget}萬` } };
  }),

  get('api/collects', (call) => {
    const { world, member } = call;
    return pageOf(call, keptWorks(world, `${member.id}`), (item) => ({
      type: 'work',
      work: work(world, item),
    }));
  }),
];

/**
 * `api/im/autoReply` recognises an earlier greeting by this exact text, so it must come out the
 * same each time for the same company.
 */
const greeting = ({ isEditorial, name }: Company) =>
  isEditorial
    ? '您好，這裡是 Atrio 編輯部。對專題裡的家有任何疑問，或想找類似風格的設計師，都可以告訴我們。'
    : `您好，這裡是${name}。已收到您的裝修訊息，設計師會儘快回覆您。`;

/** Only for those who work there. */
function ownWorks({ world, member }: Call, companyID: string): Work[] {
  // The first check matters for members without a company: as text, a missing id would equal a
  // path that says "undefined".
  if (!member.companyId || `${member.companyId}` !== companyID)
    throw new ApiError(403, '無法查看這家公司的作品');
  return world.works.filter(({ companyId }) => companyId === member.companyId);
}

/** Whom a designer asks about: only whoever has written to that designer's company. */
function chatPartner({ world, member, fields }: Call): string {
  const uid = fields.text('user_id');
  // The chat is looked up from the designer's side. Home owners fail at the role, before any
  // lookup.
  const hasChat = member.role === 'designer' && findChat(world, `${member.id}`, uid);
  if (!hasChat) throw new ApiError(403, '無法查看對方的資料');
  return uid;
}

/**
 * Takes the world first, so that the result can be handed straight to `map` or `pageOf`.
 */
const workTile = (world: World) => (item: Work) => {
  const { style_cn, size_cn, region_cn } = homeFacts(world, item);
  return {
    id: `${item.id}`,
    title: item.name,
    label: `#${style_cn}、${size_cn}、${region_cn}`,
    image: image(item.cover),
    open_app_params: jump(to.work(item.id)),
  };
};
