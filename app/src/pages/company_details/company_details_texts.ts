// What the company page says, worked out from the company's record.

import { clamp, thousandsSeparator } from '@atrio/basics';
import type {
  CompanyDesignersModel,
  CompanyDetailBean,
  CompanyDetailInfoModel,
} from '../../models/company_details_model';

/** Empty for a company that doesn't tell its fee. */
export function designCostText({ designCost }: CompanyDetailInfoModel): string {
  if (designCost === -1) return '不提供設計服務';
  if (designCost === 0) return '面議';
  return designCost > 0 ? `${thousandsSeparator(designCost)}元/坪` : '';
}

export const regionText = ({ constructionRegionCn, serviceRegionCn }: CompanyDetailInfoModel): string =>
  [...new Set([...constructionRegionCn, ...serviceRegionCn])].join('、');

/** The whole way from the first talk to the last payment is settled. */
export const hasServiceGuarantee = ({ newServiceProcessCn, stagePaymentCn }: CompanyDetailInfoModel) =>
  newServiceProcessCn.length >= 5 && stagePaymentCn.length >= 4;

export function designerText({ position, workExp }: CompanyDesignersModel): string {
  if (workExp < 1) return position;
  return `${position} ${position && '|'} 從業${workExp}年`;
}

/** The line under the company's name on its poster. */
export function shareLabel(info: CompanyDetailInfoModel): string {
  const { styleCn, warrantyPeriodCn, costCn } = info;
  const styles = styleCn.length ? `擅長${styleCn.join('、')}` : '';
  const told = [styles, designCostText(info), warrantyPeriodCn, costCn];
  return told.filter((text) => text && text !== '0').join(' | ');
}

export const hasTeam = ({ conceptRemark, facebook, line, website, designers }: CompanyDetailInfoModel) =>
  [conceptRemark, facebook, line, website].some(Boolean) || designers.length > 0;

/** The tabs over the page: one for each group of sections that has something to show. */
export function sectionTitles({ tabs, data }: CompanyDetailBean): string[] {
  const groups: [title: string, isThere: boolean][] = [
    ['基礎資訊', true],
    ['作品', tabs.length + data.videos.length > 0],
    ['評價', data.articleComments.length > 0],
    ['開箱', data.unboxingArticles.length > 0],
    ['團隊', hasTeam(data) || data.honorsTimeline.length > 0],
    ['動態', data.constructionProgresses.length > 0],
  ];
  return groups.filter(([, isThere]) => isThere).map(([title]) => title);
}

/**
 * How much of the bars over the page can be seen once so much of the header, which is 4:3, has passed. They come
 * from the middle of a 16:9 picture on. All lengths here are shares of the screen's width.
 */
export function barsShownAt(passed: number): number {
  const start = 9 / 32;
  return clamp((passed * (3 / 4) - start) / (start - 60 / 750), 0, 1);
}
