import { DateManager } from '@atrio/basics';
import { SpManager } from '@atrio/cache';

/** The tips that invite to a chat or a quotation, each shown once a day for the same works or company. */
export const imBubble = {
  containWorks: (id: string) => wasShownToday('WorksImTips', id),
  containCompany: (id: string) => wasShownToday('CompanyImTips', id),
  containCompanyQuote: (id: string) => wasShownToday('CompanyQuote', id),
};

/** Answers false only the first time, after which the tip counts as shown. */
function wasShownToday(tip: 'WorksImTips' | 'CompanyImTips' | 'CompanyQuote', id: string): boolean {
  const today = DateManager.currentTime('yyyy-MM-dd');
  const isOfToday = SpManager.getString(`${tip}Date`) === today;
  const ids = isOfToday ? SpManager.getString(tip).split(',') : [];
  if (ids.includes(id)) return true;
  SpManager.setString(tip, [...ids, id].join(','));
  SpManager.setString(`${tip}Date`, today);
  return false;
}
