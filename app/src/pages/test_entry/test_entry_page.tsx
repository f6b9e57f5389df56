/*
 * Lists rows that each push one named page, some with fixed sample arguments, so that a page can
 * be opened without walking through the app to reach it.
 */
import { BaseController, BasePage } from '@atrio/toolkit';
import { NavBar } from '@atrio/widgets';
import { SettingRow } from '../../widgets/common';

/** Opens pages directly. */
export const TestEntryPage = BasePage({
  name: 'TestEntryPage',
  // The rows need nothing beyond the push that the base controller brings, so no controller of its
  // own is made.
  binding: () => new BaseController(),
  appBar: () => <NavBar title="測試入口" />,
  body: (page) => (
    <>
      <SettingRow title="視頻播放" onTap={() => page.push('TestVideoPlayPage')} />
      <SettingRow title="公司詳情" onTap={() => page.push('CompanyDetailsPage', { companyID: '10152' })} />
      <SettingRow title="搜索結果頁" onTap={() => page.push('SearchPage', { searchKeyword: '' })} />
      <SettingRow title="榜單頁" onTap={() => page.push('RankingCompanyPage')} />
      <SettingRow title="精选设计公司頁" onTap={() => page.push('PrimeCompanyPage')} />
      <SettingRow title="公司列表" onTap={() => page.push('CompanyListPage')} />
      <SettingRow title="搜索" onTap={() => page.push('SearchPage')} />
    </>
  ),
});
