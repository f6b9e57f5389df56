import { DateManager } from '@atrio/basics';
import { SpManager } from '@atrio/cache';

/** The tips that invite to a chat or a quotation, each shown once a day for the same works or company. */
export const imBubble = {
  containWorks: (id: string) => wasShownToday('WorksImTips', id),
  containCompany: (id: string) => wasShownToday('CompanyImTips', id),
  containCompanyQuote: wasQuotedToday,
};

/** Answers false only the first time, after which the tip counts as shown. */
function wasShownToday(tip: 'WorksImTips' | 'CompanyImTips', id: string): boolean {
  const today = DateManager.currentTime('yyyy-MM-dd');
  const isOfToday = SpManager.getString(`${tip}Date`) === today;
  const ids = isOfToday ? SpManager.getString(tip).split(',') : [];
  if (ids.includes(id)) return true;
  SpManager.setString(tip, [...ids, id].join(','));
  SpManager.setString(`${tip}Date`, today);
  return false;
}

const quoted = new Set<string>();

/** The same, but after a restart it is offered again. */
function wasQuotedToday(id: string): boolean {
  const offer = `${DateManager.currentTime('yyyy-MM-dd')} ${id}`;
  const wasOffered = quoted.has(offer);
  quoted.add(offer);
  return wasOffered;
}
