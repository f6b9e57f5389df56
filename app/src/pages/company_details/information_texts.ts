import type { CompanyDetailInfoModel } from '../../models/company_details_model';
import type { KindItem } from '../../models/company_model';
import { designCostText, regionText } from './company_details_texts';

/** One fact about a company: a text, or a list of short ones. */
export type Fact = [title: string, content: string | readonly string[]];

export const costFacts = (info: CompanyDetailInfoModel): Fact[] => [
  ['整屋預算', info.costCn],
  ['設計收費', designCostText(info)],
  ['局部預算', info.partCostCn],
  ['施工監管', info.constructionCost],
  ['丈量收費', info.measureCostCn],
  ['施工估價', constructionCostText(info.constructionValCn)],
];

export const serviceFacts = (info: CompanyDetailInfoModel): Fact[] => [
  ['保修提供', info.warrantyPeriodCn],
  ['擅長風格', info.styleCn.join('、')],
  ['接案區域', regionText(info)],
  ['服務特色', info.servicePointsCn],
];

export const companyFacts = (info: CompanyDetailInfoModel): Fact[] => [
  ['公司名稱', info.companyFullName],
  ['統一編號', info.companyNo],
  ['成立時間', info.foundTime === '0' ? '' : info.foundTime],
  ['公司規模', info.companySizeCn],
  ['服務時間', `${info.serviceTimeCn}`],
];

/** Two prices a line; where they don't fit, each still stays whole. */
const constructionCostText = (values: readonly KindItem[]): string =>
  values
    .filter(({ price }) => price)
    .map(({ kind, price }, index) => {
      const entry = `${kind}${price}萬/坪起`;
      return (index && index % 2 === 0 ? '\n' : '') + [...entry].join(wordJoiner);
    })
    .join('、');

/** Between two characters, it keeps them on one line. */
const wordJoiner = '\u2060';
