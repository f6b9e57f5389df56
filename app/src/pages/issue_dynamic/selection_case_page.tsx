import { BasePage, PageStateEmpty, u } from '@atrio/toolkit';
import { Bone, ListView, NavBar, Skeleton, WrapperEasyRefresh, WrapperImage } from '@atrio/widgets';
import { SelectionCaseController } from './selection_case_controller';
import css from './selection_case_page.module.css';

/** The homes that the company is building, one of which a post is about. */
export const SelectionCasePage = BasePage({
  name: 'SelectionCasePage',
  backgroundColor: 'var(--ground)',
  binding: () => new SelectionCaseController(),
  appBar: () => <NavBar title="選擇案場" />,
  body: ({ cases, onAddNewCaseTap, onSelectCaseTap }) => (
    <WrapperEasyRefresh list={cases}>
      <div className={css.page}>
        <button type="button" className={css.add} onClick={onAddNewCaseTap}>
          <WrapperImage name="collection_image_create" size={u(28)} />
          新增案場
        </button>
        <ListView
          list={cases}
          rowGap={u(32)}
          skeleton={
            <Skeleton count={4} gap={32}>
              <div className={css.case}>
                <Bone width={240} height={36} />
                <Bone height={32} top={16} />
              </div>
            </Skeleton>
          }
          empty={<PageStateEmpty text="還沒有案場，請先創建" retry={() => void cases.refresh()} />}
          noticeClassName={css.notice}
        >
          {(site) => (
            <button type="button" className={css.case} onClick={() => onSelectCaseTap(site)}>
              {site.name}
              <span className="ink3">{site.showLabs}</span>
            </button>
          )}
        </ListView>
      </div>
    </WrapperEasyRefresh>
  ),
});
