import { u } from '@atrio/toolkit';
import { Bone, ListView, type RefreshNotifier, Skeleton } from '@atrio/widgets';
import type { ReactNode } from 'react';
import type { ItemCompanyModel } from '../../models/item_company_model';
import css from './company_list_view.module.css';

type CompanyListViewProps = {
  list: RefreshNotifier<ItemCompanyModel>;
  /** Most of a company has come into view. */
  onAppear: (company: ItemCompanyModel) => void;
  empty?: ReactNode;
  children: (company: ItemCompanyModel, index: number) => ReactNode;
};

/** The cards of a list of companies, one below the other, and what stands there while there are none. */
export const CompanyListView = (props: CompanyListViewProps) => (
  <ListView
    {...props}
    share={0.8}
    rowGap={u(20)}
    skeleton={<CompanyListSkeleton />}
    className={css.rows}
    noticeClassName={css.notice}
  />
);

const CompanyListSkeleton = () => (
  <div className={css.skeleton}>
    <Skeleton count={4} gap={20}>
      <div className={css.card}>
        <Bone width={224} height={256} />
        <div className={css.lines}>
          <Bone width={150} height={20} />
          <Bone width={300} height={20} top={16} />
          <Bone width={250} height={20} top={16} />
          <div className={css.bottom}>
            <Bone width={300} height={20} />
            <Bone width={250} height={20} top={16} />
          </div>
        </div>
      </div>
    </Skeleton>
  </div>
);
