/*
 * Checks that a sparse or absent company record still gives a usable bean, with empty strings,
 * empty lists and false standing in for missing fields.
 */
import { expect, it } from 'vitest';
import { CompanyInfoBean } from './company_info_bean';

it('reads the older record of a company, however little of it is there', () => {
  const company = new CompanyInfoBean({
    address: [{ full_address: '台北市' }, {}],
    service_time: { start_day: '週一' },
  });
  expect(company).toMatchObject({
    addresses: ['台北市', ''],
    serviceTimeStr: '週一至 -',
    contact: '',
    isContactShown: false,
  });
  expect(new CompanyInfoBean(undefined)).toMatchObject({ addresses: [], serviceTimeStr: '' });
});
