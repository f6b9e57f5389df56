/*
 * Checks the company's texts by building a record from raw fields and looking up the finished
 * facts by their titles.
 */
import { expect, it } from 'vitest';
import { CompanyDetailInfoModel } from '../../models/company_details_model';
import { companyFacts, costFacts } from './information_texts';

it('writes two prices a line, without those that are not known', () => {
  const prices = { 新成屋: '6-9', 預售屋: '', 老屋翻新: '8', 透天別墅: '9', 辦公空間: '5', 商業空間: '7' };
  const construction_val_cn = Object.entries(prices).map(([kind, price]) => ({ kind, price }));
  const facts = Object.fromEntries(costFacts(new CompanyDetailInfoModel({ construction_val_cn })));
  // The invisible joiners are taken out before comparing. The kind without a price falls out
  // before the counting, so 老屋翻新 is second and the first break comes before 透天別墅.
  expect(facts.施工估價.toString().replaceAll('\u2060', '')).toBe(
    '新成屋6-9萬/坪起、老屋翻新8萬/坪起、\n透天別墅9萬/坪起、辦公空間5萬/坪起、\n商業空間7萬/坪起',
  );
});

it('makes up nothing of a year and hours that are not known', () => {
  const facts = Object.fromEntries(companyFacts(new CompanyDetailInfoModel({ found_time: 0 })));
  expect([facts.成立時間, facts.服務時間]).toEqual(['', '-']);
});
