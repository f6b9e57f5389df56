import { BaseController, BasePage, PageTitle, u } from '@atrio/toolkit';
import { WrapperAppBar, WrapperImage } from '@atrio/widgets';
import css from './consult_result_page.module.css';

/** The consultation has been sent. It stands in the form's place, so every way back skips that. */
export const ConsultResultPage = BasePage({
  name: 'ConsultResultPage',
  binding: () => new BaseController(),
  backgroundColor: 'var(--ground)',
  appBar: () => <WrapperAppBar />,
  body: (result) => (
    <>
      <div className={css.panel}>
        <WrapperImage name="hint_success" size={u(112)} />
        <PageTitle>諮詢成功</PageTitle>
      </div>
      <button type="button" className={css.back} onClick={result.onNavigationBackClick}>
        返回
      </button>
    </>
  ),
});
