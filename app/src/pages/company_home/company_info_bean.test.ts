import { expect, it } from 'vitest';
import { CompanyInfoBean } from './company_info_bean';

it('reads the older record of a company, however little of it is there', () => {
  const company = new CompanyInfoBean({
    address: [{ full_address: '台北市' }, {}],
    medals: [{ id: 3, h_name: '年度設計獎' }, null],
    industry_prize_cn: '金點獎',
    service_time: { start_day: '週一' },
    designers: [{ avatar: 'a.webp', d_name: '林設計師' }],
    is_open_message: 0,
  });
  expect(company).toMatchObject({
    addresses: ['台北市', ''],
    medals: [
      { id: 3, name: '年度設計獎' },
      { id: 0, name: '金點獎' },
    ],
    serviceTimeStr: '週一至 -',
    designers: [{ imageUrl: 'a.webp', title: '林設計師' }],
    contact: '',
    isContactShown: false,
    isOpenPhone: true,
    isOpenMessage: false,
  });
  expect(new CompanyInfoBean(undefined)).toMatchObject({ medals: [], addresses: [], serviceTimeStr: '' });
});
