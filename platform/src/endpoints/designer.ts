// The home of a designer: how the company does, and what the platform has to say.

import type { Call } from '../core/call';
import { day } from '../core/durations';
import { get, post } from '../core/endpoint';
import { find } from '../core/find';
import { ownCompany } from '../core/own_company';
import { checks } from '../replies/company';
import { jump } from '../replies/jump';
import { addNote } from '../stand_in/recorder';
import { to } from '../world/links';

export const designerEndpoints = [
  get('api/company/home', (call) => {
    const { world } = call;
    const company = ownCompany(call);
    // Works and consultations both carry a companyId, so one test serves for both counts.
    const own = ({ companyId }: { companyId: number }) => companyId === company.id;
    return {
      company: {
        id: `${company.id}`,
        name: company.name,
        logo: company.logo,
        works_count_txt: `作品 ${world.works.filter(own).length}`,
        clue_count_txt: `線索 ${world.consultations.filter(own).length}`,
        ...checks(company),
      },
      notices: world.notices,
      help_tips: world.helpTips.map((tip) => ({
        id: `${tip.id}`,
        title: tip.title,
        is_read: tip.isRead,
        type: 1,
        type_cn: tip.category,
        type_color: tip.color,
        type_background_color: tip.background,
        open_app_params: jump(tip.link),
      })),
      statistics_instructions_url: '/notice/414',
      bussiness_open_page: {
        name: '曝光方案',
        is_show: true,
        open_app_params: jump(to.page('/notice/415')),
      },
    };
  }),

  get('api/company/home_statistics', (call) => figures(call)),

  post('api/company/send_statistics', (call) => {
    const { run, member } = call;
    const days = daysOf(call);
    // The note holds the same figures that home_statistics returns for this period, so both change
    // together when figures changes.
    addNote(run, 'mail', 'statistics', { to: member.email, days, figures: figures(call) });
    run.say(`近${days}日數據 → ${member.email}`);
    return { message: '發送成功' };
  }),

  post('api/company/read_help_tips', (call) => {
    ownCompany(call);
    find(call.world.helpTips, call.fields.int('id')).isRead = true;
  }),
];

/**
 * Whatever is not exactly 14 falls back to 7 days, so the period is one of these two.
 */
const daysOf = ({ fields }: Call) => (fields.text('time_type') === '14' ? 14 : 7);

/** Of the last days, with the change from as many days before. */
function figures(call: Call) {
  // Only the clues are counted by date, for this period and the one before. Visits and collections
  // are shares of running totals, and the rates beside the visits are fixed texts chosen by the
  // period.
  const { world, run } = call;
  const company = ownCompany(call);
  const days = daysOf(call);
  // The end belongs to the period and the start doesn't, so two periods in a row share no
  // consultation. With 7 days, one made exactly 7 days ago counts in the earlier period.
  const cluesUntil = (end: number) =>
    world.consultations.filter(
      ({ companyId, createdAt }) =>
        companyId === company.id && createdAt <= end && createdAt > end - days * day,
    ).length;
  const clues = cluesUntil(run.now());
  const works = world.works.filter(({ companyId }) => companyId === company.id);
  // Spreads a total evenly over 365 days: 3650 views give 70 for 7 days and 140 for 14.
  const inPeriod = (total: number) => Math.round((total * days) / 365);
  return {
    clue_count: `${clues}`,
    clue_count_rate: change(clues, cluesUntil(run.now() - days * day)),
    company_visit_count: `${inPeriod(company.viewCount)}`,
    company_visit_count_rate: days === 7 ? '+12%' : '+8%',
    works_visit_count: `${inPeriod(works.reduce((sum, { viewCount }) => sum + viewCount, 0))}`,
    works_visit_count_rate: days === 7 ? '-3%' : '+5%',
    collect_count: `${inPeriod(company.collectCount)}`,
    collect_count_rate: '',
  };
}

/** Empty where nothing has changed, or there was nothing to compare with. */
function change(now: number, before: number): string {
  // A before of 0 stays 0 and skips the division. From 4 to 6 gives +50%, from 4 to 3 gives -25%;
  // the minus comes with the number itself. A change that rounds to 0, such as 1000 to 1004, also
  // gives the empty text.
  const percent = before && Math.round(((now - before) / before) * 100);
  return percent ? `${percent > 0 ? '+' : ''}${percent}%` : '';
}
